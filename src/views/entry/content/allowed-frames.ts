import { settings } from '../../../core/base/settings'

/** Players whose frames may stand in articles. */
export const AllowedFramePrefixes = [
  'https://www.youtube.com/embed/',
  'https://www.youtube-nocookie.com/embed/',
  'https://open.spotify.com/embed/',
  'https://www.dailymotion.com/embed/video/',
]

/** A frame that is loaded later has its address beside the one that it shows until then: both must pass. */
export function isAllowedFrame(frame: HTMLIFrameElement): boolean {
  const addresses = ['src', 'data-src'].flatMap((name) => frame.getAttribute(name)?.trim() || [])
  const players = addresses.filter((address) => address !== 'about:blank')
  return players.length > 0 && players.every(isPlayer)
}

function isPlayer(address: string): boolean {
  try {
    // As the browser reads it, or ".." would lead to any other page of the player's site.
    const { href } = new URL(address)
    return [...AllowedFramePrefixes, ...settings.playerFrames].some((prefix) => href.startsWith(prefix))
  } catch {
    return false
  }
}
