import { TwitterDomain, XDomain } from '../address/outside-services'
import { forceHttps } from '../address/secure-url'
import { isOnSite } from '../address/web-address'
import { listImages } from '../content/article-images'
import { isExcludedVisual } from '../content/excluded-visuals'
import { collectVisuals, isCandidate, listGreatThumbnails } from './collect-visuals'
import { EntryKeywords } from './entry-keywords'
import type { EntryMetadata } from './entry-metadata'
import type { EntryVisual } from './entry-visual'
import { getProxyUrl } from './image-proxy'
import { isLinkBlog } from './publishers'
import type { EntryInfo } from './read-entry'
import { findVideoId, getYouTubeVisual } from './video-visual'

interface FoundVisuals {
  all: EntryVisual[]
  /** The pictures that could represent the article, largest first. */
  candidates: EntryVisual[]
}

/** The pictures of an article. They are only collected when they are needed for the first time. */
export class EntryVisuals extends EntryKeywords {
  private visuals?: FoundVisuals

  constructor(info: EntryInfo, metadata: EntryMetadata) {
    super(info, metadata)
    const { isLinkedinFeed, isTwitterFeed } = metadata
    const { visual } = info
    const isPortrait = isTwitterFeed && visual?.url?.includes('twimg.com/profile_images')
    if (visual?.url && visual.url !== 'none' && !isPortrait) {
      const edgeCacheUrl = visual.edgeCacheUrl && forceHttps(visual.edgeCacheUrl)
      metadata.featuredVisual = { ...visual, edgeCacheUrl }
    } else if (visual || isLinkedinFeed) {
      metadata.noVisual = true
    }
  }

  /** Largest first. Don't change the list, which belongs to the entry. */
  listContentVisuals(): EntryVisual[] {
    return this.getVisuals().candidates
  }

  getFeaturedVisual(): EntryVisual | undefined {
    this.getVisuals()
    return this.metadata.featuredVisual
  }

  /** The address of the picture that represents the article. */
  suggestVisual(): string | undefined {
    return this.getFeaturedVisual()?.url ?? this.listContentVisuals()[0]?.url
  }

  /** All pictures by address, including those that can't represent the article. */
  mapContentVisuals(): Map<string, EntryVisual> {
    return new Map(this.getVisuals().all.map((visual) => [visual.url ?? '', visual]))
  }

  countInlinedVisuals(): number {
    if (this.feedId?.includes('flickr.com')) return 0
    const isInlined = ({ enclosure, external, thumbnail }: EntryVisual) =>
      !enclosure && !external && !thumbnail
    return this.listContentVisuals().filter(isInlined).length
  }

  /** Whether the content shows pictures or frames. */
  includesInlinedMedia(): boolean {
    return this.countInlinedVisuals() > 0 || this.getOriginal().includes('<iframe')
  }

  /** The address of the picture for sharing the article. */
  getExternalImageURL(): string | undefined {
    const visual = this.getExternalVisual()
    return visual?.proxy ?? visual?.url
  }

  getExternalVisual(): EntryVisual | undefined {
    const visual = this.pickExternalVisual()
    const { devicePixelRatio, shouldProxyImages } = this.metadata
    if (!visual?.url || !shouldProxyImages) return visual
    return { ...visual, proxy: getProxyUrl(visual.url, devicePixelRatio) }
  }

  private pickExternalVisual(): EntryVisual | undefined {
    const page = this.getBestAlternateLink()
    if (isLinkBlog(this.feedId) || isOnSite(page, TwitterDomain, XDomain)) return undefined
    const featured = this.getFeaturedVisual()
    if (featured && !isOnSite(page, 'dilbert.com')) return featured
    const image = this.getEnclosure('image')
    return this.metadata.greatThumbnail ?? (image && { ...image, url: image.href })
  }

  /** The original content, which the reading view shows even if titles and summaries are translated. */
  private getOriginal(): string {
    return this.getContent({ showTranslation: false })
  }

  private getVisuals(): FoundVisuals {
    this.visuals ??= this.findVisuals()
    return this.visuals
  }

  private findVisuals(): FoundVisuals {
    const { metadata } = this
    const content = this.getOriginal()
    const thumbnails = listGreatThumbnails(this.jsonInfo)
    const enclosure = this.getEnclosure('image')
    const video = getYouTubeVisual(metadata.youtube ?? findVideoId(content))
    const all = collectVisuals({ images: listImages(content), thumbnails, enclosure, video })
    const candidates = all.filter(isCandidate)

    const chosen = metadata.featuredVisual
    metadata.featuredVisual = candidates.findLast(({ featured }) => featured) ?? chosen
    metadata.firstVisual = candidates[0]
    // Only pictures in their original size have no width.
    metadata.greatThumbnail = thumbnails.find(({ width }) => !width)

    candidates.sort((one, other) => (other.surface ?? 0) - (one.surface ?? 0))
    if (chosen) includeChosen(chosen, { all, candidates })
    return { all, candidates }
  }
}

/** The cloud has often chosen a picture from the content, and knows its size. */
function includeChosen({ height, url = '', width }: EntryVisual, { all, candidates }: FoundVisuals) {
  if (isExcludedVisual(url)) return
  const same = all.find((visual) => visual.url === url)
  if (same) {
    Object.assign(same, { width: width || same.width, height: height || same.height, sized: true })
  } else {
    const visual = { url, width, height, external: true }
    all.unshift(visual)
    candidates.unshift(visual)
  }
}
