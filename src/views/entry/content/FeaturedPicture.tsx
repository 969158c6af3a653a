/*
 * Draws the lead image of an article, or nothing when the visual has no url.
 */
import { forceHttps } from '../../../model/address/secure-url'
import type { EntryVisual } from '../../../model/entry/entry-visual'

/** Stands for an article that has no picture of its own. */
export function FeaturedPicture({ visual }: { visual: EntryVisual }) {
  // A cached or proxied address alone is not enough, as data-original needs the url. The src
  // prefers edgeCacheUrl, then proxy, then url.
  if (!visual.url) return null
  return (
    <div className="ArticleBody__featured">
      <img
        alt=""
        data-pre-sourced="yes"
        data-sourced="yes"
        data-external="yes"
        data-original={visual.url}
        src={forceHttps(visual.edgeCacheUrl ?? visual.proxy ?? visual.url)}
        width={visual.width}
        height={visual.height}
      />
    </div>
  )
}
