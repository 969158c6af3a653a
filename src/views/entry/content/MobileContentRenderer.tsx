import type { JSONEntry } from '../../../model/entry/entry'
import { PreparedText } from './PreparedText'
import { takeArticle } from './prepare-article'

interface MobileContentRendererProps {
  entry: JSONEntry
  shouldHighlightAllMitreAttacks: boolean
}

/** The text of an article and what is attached to it. */
export function MobileContentRenderer({ entry, shouldHighlightAllMitreAttacks }: MobileContentRendererProps) {
  const audio = entry.getEnclosure('audio')
  const video = entry.getEnclosure('video')
  return (
    <>
      <PreparedText prepare={() => takeArticle(entry, shouldHighlightAllMitreAttacks)} />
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
