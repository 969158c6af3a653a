import { useState } from 'react'
import { createPortal } from 'react-dom'
import type { JSONEntry } from '../../../model/entry/entry'
import { takeArticle } from './prepare-article'

interface MobileContentRendererProps {
  entry: JSONEntry
  shouldHighlightAllMitreAttacks: boolean
}

/**
 * The text of an article and what is attached to it. React doesn't draw the text, because other code changes its nodes
 * afterwards; so it is never updated, and each article needs a `key` of its own.
 */
export function MobileContentRenderer({ entry, shouldHighlightAllMitreAttacks }: MobileContentRendererProps) {
  const [{ text, insets }] = useState(() => takeArticle(entry, shouldHighlightAllMitreAttacks))
  const audio = entry.getEnclosure('audio')
  const video = entry.getEnclosure('video')
  return (
    <>
      <div ref={(element) => element?.append(text)} />
      {insets.map(({ place, content }, number) => createPortal(content, place, String(number)))}
      {audio && (
        // biome-ignore lint/a11y/useMediaCaption: publishers give none
        <video
          src={audio.href}
          controls
          playsInline
          preload="none"
          className="MobileContentRenderer__sound"
        />
      )}
      {video && (
        // biome-ignore lint/a11y/useMediaCaption: publishers give none
        <video src={video.href} controls playsInline preload="none" />
      )}
    </>
  )
}
