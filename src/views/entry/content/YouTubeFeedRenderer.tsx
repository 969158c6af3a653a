import { settings } from '../../../core/base/settings'
import type { JSONEntry } from '../../../model/entry/entry'
import { FilmFrame } from './FilmFrame'

/** The player of an article from a YouTube feed. */
export function YouTubeFeedRenderer({ entry }: { entry: JSONEntry }) {
  return <FilmFrame src={`${settings.youTubePlayer}${entry.metadata.youtube}`} title="Video" />
}
