import { settings } from '../../core/base/settings'
import { buildQueryString } from '../address/query-string'
import { ProductWebOrigin } from '../stream/stream-id'

/**
 * Embeds a post, whose address begins with "at://". The frame reports its height together with the id that it gets
 * here. Returns nothing when the frame can't show the post.
 */
export function createBlueskyEmbed(postUri: string, colorMode?: 'dark'): HTMLElement | undefined {
  if (!settings.postEmbedOrigin) return undefined
  const id = String(Math.random()).slice(2)
  const query = buildQueryString({ id, ref_url: `${ProductWebOrigin}/`, colorMode })
  const address = new URL(`${settings.postEmbedOrigin}/embed/${postUri.slice('at://'.length)}?${query}`)
  // An address from an article may contain "..", which would lead to any other page of the network.
  if (!address.pathname.startsWith('/embed/')) return undefined
  const frame = document.createElement('iframe')
  frame.src = address.href
  frame.dataset.blueskyId = id
  frame.setAttribute('scrolling', 'no')
  Object.assign(frame.style, { width: '100%', border: 'none', display: 'block', flexGrow: '1' })

  const block = document.createElement('div')
  block.className = 'bluesky-embed'
  Object.assign(block.style, { maxWidth: '600px', width: '100%', margin: '10px 0', display: 'flex' })
  block.append(frame)
  return block
}
