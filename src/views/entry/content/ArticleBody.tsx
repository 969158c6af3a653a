import { type RefObject, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { forceHttps } from '../../../model/address/secure-url'
import type { JSONEntry } from '../../../model/entry/entry'
import { isYouTubeFeed } from '../../../model/library/youtube'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import type { PageManager } from '../../../navigation/page-manager'
import { classNames } from '../../../ui/kit/base/class-names'
import { Loading } from '../../../ui/kit/display/Loading'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import { useIsSeen } from '../../../ui/motion/use-is-seen'
import './ArticleBody.css'
import { HighlightMarkers } from '../annotations/HighlightMarkers'
import { HighlightController } from '../annotations/highlight-controller'
import { ArticleMedia } from './article-media'
import { followLinks } from './follow-links'
import { MobileContentRenderer } from './MobileContentRenderer'
import { openTappedImages } from './open-tapped-images'
import { isLong } from './prepare-article'
import { drawTweets } from './social-posts'
import { YouTubeFeedRenderer } from './YouTubeFeedRenderer'

interface ArticleBodyProps {
  entry: JSONEntry
  pageManager: PageManager
  /** The element with the text, for whoever asks what is selected. */
  ref?: RefObject<HTMLDivElement | null>
  shouldHighlightAllMitreAttacks?: boolean
}

/** The reader has begun to read, in px. */
const READING = 40
const PAGE_OPENING_TIME = 400

/**
 * What a publisher wrote, with all that happens to it: pictures, links, highlights. Nothing else touches it, and another
 * article needs another key. It stands on a page that is padded by `getFullEntryPadding`, and reaches to both edges.
 */
export function ArticleBody({
  entry,
  pageManager,
  ref,
  shouldHighlightAllMitreAttacks = false,
}: ArticleBodyProps) {
  const ownRef = useRef<HTMLDivElement>(null)
  const bodyRef = ref ?? ownRef
  const isReady = useIsReady(entry)
  useMedia(bodyRef, entry, pageManager, isReady)
  const highlights = useHighlights(bodyRef, entry, isReady)
  const { isNewsletter, isWellFormattedNewsletter, youtube } = entry.metadata
  const block = isNewsletter ? 'MobileFullEntry__newsletter-body' : 'MobileFullEntry__body'
  return (
    <div
      ref={bodyRef}
      id={`MobileFullEntry-${entry.id}`}
      className={classNames(
        'entryBody content',
        block,
        isWellFormattedNewsletter && `${block}--well-formatted theme--day`,
        isProductAnnouncementUrl(entry.feedId) && 'entryBody--tandro-blog',
      )}
      // The original is shown, also where the title is translated.
      dir={entry.isContentRTL({ showOriginalToggleOn: true }) ? 'rtl' : undefined}
      lang={entry.jsonInfo.language}
    >
      {!isReady && <Loading />}
      {isReady && <FeaturedVisual entry={entry} />}
      {isReady &&
        (isYouTubeFeed(entry.feedId) && youtube ? (
          <YouTubeFeedRenderer entry={entry} />
        ) : (
          <MobileContentRenderer
            entry={entry}
            shouldHighlightAllMitreAttacks={shouldHighlightAllMitreAttacks}
          />
        ))}
      {highlights && <HighlightMarkers controller={highlights} />}
    </div>
  )
}

/** The picture that stands for an article without any of its own. */
function FeaturedVisual({ entry }: { entry: JSONEntry }) {
  const visual = entry.includesInlinedMedia() ? undefined : entry.getExternalVisual()
  if (!visual?.url) return null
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

/** The page stands first, and what is long comes after it. */
function useIsReady(entry: JSONEntry): boolean {
  const [isReady, setIsReady] = useState(() => !isLong(entry))
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), PAGE_OPENING_TIME)
    return () => clearTimeout(timer)
  }, [])
  return isReady
}

function useMedia(
  bodyRef: RefObject<HTMLElement | null>,
  entry: JSONEntry,
  pageManager: PageManager,
  isReady: boolean,
) {
  const scroller = useContext(PageScrollElementContext)
  useLayoutEffect(() => {
    const body = bodyRef.current
    if (!body || !isReady) return
    const resize = corvane.service('resize')
    const media = new ArticleMedia(body, entry, scroller)
    media.start()
    drawTweets(body)
    const resizeObserver = { onDisplayResized: () => media.turn() }
    const scrollObserver = {
      onPageScroll(scrollTop: number) {
        if (scrollTop >= READING) media.loadAhead()
      },
    }
    resize.registerObserver(resizeObserver)
    pageManager.registerObserver(scrollObserver)
    const stops = [followLinks(body, entry, scroller), openTappedImages(body)]
    return () => {
      for (const stop of stops) stop()
      resize.unregisterObserver(resizeObserver)
      pageManager.unregisterObserver(scrollObserver)
      media.stop()
    }
  }, [bodyRef, entry, isReady, pageManager, scroller])
}

function useHighlights(bodyRef: RefObject<HTMLElement | null>, entry: JSONEntry, isReady: boolean) {
  const [highlights, setHighlights] = useState<HighlightController>()
  // The text doesn't wait for them.
  const isTextSeen = useIsSeen()
  useLayoutEffect(() => {
    const body = bodyRef.current
    if (!body || !isReady || !isTextSeen) return
    const controller = new HighlightController(entry, body)
    const tellFailure = (error: unknown) => corvane.service('toast').showError(error)
    const observer = { onSharedMenuHighlight: () => void controller.add().catch(tellFailure) }
    corvane.service('sharedMenu').registerObserver(observer)
    void controller.render()
    setHighlights(controller)
    return () => {
      corvane.service('sharedMenu').unregisterObserver(observer)
      controller.destroy()
    }
  }, [bodyRef, entry, isReady, isTextSeen])
  return highlights
}
