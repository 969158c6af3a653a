/*
 * Once the text is ready, its media, quoted posts, links and image taps are set going together,
 * before the browser paints. Cleanup undoes the listeners first and then stops the media.
 */
import { type RefObject, useContext, useLayoutEffect, useRef } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import { ArticleMedia } from './article-media'
import { followLinks } from './follow-links'
import { openTappedImages } from './open-tapped-images'
import type { Column } from './size-media'
import { drawTweets } from './social-posts'

/** Looks after the pictures, frames and links of a text. Whoever draws it tells them how far it is read. */
export function useMedia(
  bodyRef: RefObject<HTMLElement | null>,
  entry: JSONEntry,
  getColumn: () => Column,
  isReady: boolean,
) {
  const scroller = useContext(PageScrollElementContext)
  // A ref, as setting it causes no render; it is empty until the effect has run.
  const mediaRef = useRef<ArticleMedia>(undefined)
  // getColumn must stay the same function between renders, or each render would stop and restart
  // the media.
  useLayoutEffect(() => {
    const body = bodyRef.current
    if (!body || !isReady) return
    const media = new ArticleMedia(body, entry, scroller, getColumn)
    mediaRef.current = media
    media.start()
    drawTweets(body)
    const stops = [followLinks(body, entry, scroller), openTappedImages(body)]
    return () => {
      for (const stop of stops) stop()
      media.stop()
    }
  }, [bodyRef, entry, getColumn, isReady, scroller])
  return mediaRef
}
