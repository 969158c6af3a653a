import { settings } from '../../../core/base/settings'
import type { JSONEntry } from '../../../model/entry/entry'

/** The player of an article from a YouTube feed. */
export function YouTubeFeedRenderer({ entry }: { entry: JSONEntry }) {
  return (
    <iframe
      data-clean="yes"
      title="Video"
      width="647"
      height="364"
      referrerPolicy="strict-origin-when-cross-origin"
      src={`${settings.youTubePlayer}${entry.metadata.youtube}`}
      frameBorder="0"
      allow="accelerometer; autoplay; encrypted-media; gyroscope; picture-in-picture"
      allowFullScreen
    />
  )
}
