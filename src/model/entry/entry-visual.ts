import type { ArticleImage } from '../content/article-images'
import type { Visual } from './entry-json'

/** A picture of an article, from wherever it was found. */
export interface EntryVisual extends Visual, Partial<ArticleImage> {
  /** By which pictures are ranked: pixels, where the size is known. */
  surface?: number
  /** A large thumbnail. */
  great?: boolean
  thumbnail?: boolean
  enclosure?: boolean
  /** The cloud's choice, which the content does not show. */
  external?: boolean
  /** Its size is known from the cloud. */
  sized?: boolean
  /** A copy from the image service, small enough for the phone. */
  proxy?: string
  /** "youtube:" and the id of the video whose picture it is. */
  videoId?: string
}
