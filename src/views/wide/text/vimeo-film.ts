import { getHostname } from '../../../model/address/url-parts'
import type { JSONEntry } from '../../../model/entry/entry'
import { getPlayerFrame } from '../../../ui/kit/media/player-frame'

const site = 'vimeo.com'

/** The address that plays an article which is a film of Vimeo. */
export function findVimeoFilm(entry: JSONEntry): string | undefined {
  const link = entry.getAlternateLink()
  if (getHostname(entry.feedId?.replace(/^feed\//, '')) !== site) return undefined
  // Old links of channels have the number of the film behind "#". Others have the time there at which it begins.
  const [, id] = /#(\d+)$/.exec(link) ?? []
  try {
    return getPlayerFrame(id ? `https://${site}/${id}` : link, { allowFullscreen: true, playing: false })
  } catch {
    // The publisher's link is none.
    return undefined
  }
}
