import { settings } from '../../core/base/settings'
import { buildQueryString } from '../address/query-string'
import { ProductWebOrigin } from '../stream/stream-id'

/** How wide an article is at most, in pixels of the page. */
const ARTICLE_WIDTH = 647

/** A copy of the picture that is no larger than the display can show. */
export function getProxyUrl(url: string, devicePixelRatio = 1): string {
  if (!settings.imageService || url.startsWith(`${ProductWebOrigin}/blog`)) return url
  const sizes = `${Math.floor(ARTICLE_WIDTH * devicePixelRatio)}x*!0.01`
  return `${settings.imageService}/v1/resize?${buildQueryString({ url, sizes })}`
}
