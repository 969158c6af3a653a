import { useState } from 'react'
import { createPortal } from 'react-dom'
import type { JSONEntry } from '../../../model/entry/entry'
import { getArticleHtml } from './article-html'
import { takeInsets } from './article-insets'
import { levelHeadings, nameMedia } from './name-parts'
import { sanitizeArticleHtml } from './sanitize-article-html'

interface MobileContentRendererProps {
  entry: JSONEntry
  shouldHighlightAllMitreAttacks: boolean
}

/**
 * The text of an article and what is attached to it. The text is not drawn by the view framework, which could not
 * bear what happens to it afterwards; so it stays as it is, and another article needs another key.
 */
export function MobileContentRenderer({ entry, shouldHighlightAllMitreAttacks }: MobileContentRendererProps) {
  const [{ article, insets }] = useState(() => {
    const article = sanitizeArticleHtml(getArticleHtml(entry, shouldHighlightAllMitreAttacks))
    levelHeadings(article)
    nameMedia(article)
    return { article, insets: takeInsets(article, entry) }
  })
  const audio = entry.getEnclosure('audio')
  const video = entry.getEnclosure('video')
  return (
    <>
      <div ref={(element) => element?.append(article)} />
      {insets.map(({ place, content }, number) => createPortal(content, place, String(number)))}
      {audio && (
        // biome-ignore lint/a11y/useMediaCaption: publishers give none
        <video src={audio.href} controls preload="none" className="MobileContentRenderer__sound" />
      )}
      {video && (
        <div>
          <br />
          {/* biome-ignore lint/a11y/useMediaCaption: publishers give none */}
          <video src={video.href} controls preload="none" />
        </div>
      )}
    </>
  )
}
