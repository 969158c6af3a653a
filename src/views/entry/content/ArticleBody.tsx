import { type RefObject, useRef } from 'react'
import { useObserver, useServiceObserver } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { isYouTubeFeed } from '../../../model/library/youtube'
import type { PageManager } from '../../../navigation/page-manager'
import { Loading } from '../../../ui/kit/display/Loading'
import './ArticleBody.css'
import { HighlightMarkers } from '../annotations/HighlightMarkers'
import { getBodyClass } from './body-class'
import { FeaturedPicture } from './FeaturedPicture'
import { MobileContentRenderer } from './MobileContentRenderer'
import { getPhoneColumn } from './size-media'
import { useHighlights } from './use-highlights'
import { useIsReady } from './use-is-ready'
import { useMedia } from './use-media'
import { YouTubeFeedRenderer } from './YouTubeFeedRenderer'

interface ArticleBodyProps {
  entry: JSONEntry
  pageManager: PageManager
  /** The element with the text, for whoever asks what is selected. */
  ref?: RefObject<HTMLDivElement | null>
  shouldHighlightAllMitreAttacks?: boolean
}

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
  const media = useMedia(bodyRef, entry, getPhoneColumn, isReady)
  useObserver(pageManager, { onPageScroll: (scrollTop) => media.current?.follow(scrollTop) })
  useServiceObserver('resize', { onDisplayResized: () => media.current?.turn() })
  useServiceObserver('preferences', {
    onPreferenceChanged(name) {
      if (name === 'tandro_text_size' || name === 'entryFontFamily') media.current?.turn()
    },
  })
  const highlights = useHighlights(bodyRef, entry, isReady)
  useServiceObserver('sharedMenu', {
    onSharedMenuHighlight() {
      highlights?.add().catch((error) => corvane.service('toast').showError(error))
    },
  })
  const { youtube } = entry.metadata
  return (
    <div
      ref={bodyRef}
      id={`MobileFullEntry-${entry.id}`}
      className={getBodyClass(entry)}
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

function FeaturedVisual({ entry }: { entry: JSONEntry }) {
  const visual = entry.includesInlinedMedia() ? undefined : entry.getExternalVisual()
  return visual && <FeaturedPicture visual={visual} />
}
