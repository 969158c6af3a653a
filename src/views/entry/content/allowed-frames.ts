import { settings } from '../../../core/base/settings'
import { playerSandbox } from '../../../ui/kit/media/player-frame'

const videoSites = ['https://www.youtube.com/embed/', 'https://www.youtube-nocookie.com/embed/']

/** A frame that is loaded later has its address beside the one that it shows until then: both must pass. */
export function isAllowedFrame(frame: Element): boolean {
  const addresses = ['src', 'data-src'].flatMap((name) => frame.getAttribute(name)?.trim() || [])
  const players = addresses.filter((address) => address !== 'about:blank')
  return players.length > 0 && players.every(isPlayer)
}

function isPlayer(address: string): boolean {
  try {
    // As the browser reads it, or ".." would lead to any other page of the player's site.
    const { href } = new URL(address)
    return settings.allowedFramePrefixes.some((prefix) => href.startsWith(prefix))
  } catch {
    return false
  }
}

/** A frame gets its address when the reader comes near. Videos of YouTube then play without its cookies. */
export function deferFrame(frame: Element) {
  const address = frame.getAttribute('data-src') ?? frame.getAttribute('src') ?? ''
  const site = videoSites.find((site) => address.startsWith(site))
  frame.removeAttribute('src')
  frame.setAttribute('data-src', site ? address.replace(site, settings.youTubePlayer) : address)
  frame.setAttribute('referrerpolicy', 'strict-origin-when-cross-origin')
  frame.setAttribute('sandbox', playerSandbox)
}
