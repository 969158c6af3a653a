import { settings } from '../../core/base/settings'
import { buildQueryString } from '../address/query-string'
import { ProductWebOrigin } from '../stream/stream-id'

/**
 * A post by its address, which begins with "at://". Its frame tells its height by the id that it is given. Returns
 * nothing when the frame could not show the post.
 */
export function createBlueskyEmbed(postUri: string, colorMode?: 'dark'): HTMLElement | undefined {
  if (!settings.postEmbedOrigin) return undefined
  const id = String(Math.random()).slice(2)
  const query = buildQueryString({ id, ref_url: `${ProductWebOrigin}/`, colorMode })
  const address = new URL(`${settings.postEmbedOrigin}/embed/${postUri.slice('at://'.length)}?${query}`)
  // A stranger's ".." would lead to any other page of the network.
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
