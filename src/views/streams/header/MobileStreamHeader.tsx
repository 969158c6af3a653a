/*
 * Builds the header of a stream's page. On the left stands the way back or the reader's progress,
 * followed by the favorite button; on the right stand the buttons for marking as read and for
 * customizing, or what the caller hands in. Which of them appear depends on the page having a
 * parent, on the stream's info and on whether the feed counts as dead.
 */
import type { ReactNode } from 'react'
import { pageRoute } from '../../../model/address/page-route'
import type { DisplayMode } from '../../../model/display-mode'
import { isEmailFeed } from '../../../model/library/feed-kinds'
import { isChangelogFeed } from '../../../model/product-site'
import {
  isDeadFeed,
  isFavoritableStream,
  isFeedSource,
  type StreamInfo,
} from '../../../model/stream/stream-source'
import type { PageManager } from '../../../navigation/page-manager'
import type { PageContext } from '../../../services/preferences/preferences'
import { MobileHeader } from '../../../ui/mobile/header/MobileHeader'
import { MoreOptionsButton } from '../../../ui/mobile/header/MoreOptionsButton'
import { NavigationButton } from '../../../ui/mobile/header/NavigationButton'
import { PageHeaderContainer } from '../../../ui/mobile/header/PageHeaderContainer'
import { FavoriteButton } from './FavoriteButton'
import { MarkAsReadMenuButton } from './MarkAsReadMenuButton'
import { StatsButton } from './StatsButton'

interface MobileStreamHeaderProps {
  /** In place of the buttons at the right. */
  actions?: ReactNode
  displayMode: DisplayMode
  isEmpty: boolean
  isSubscribed: boolean
  /**
   * Used by the progress ring alone, so it has no effect on a page with a parent, where the back
   * button takes the ring's place.
   */
  maxEntryCount?: number
  onRefresh: () => void
  pageManager: PageManager
  pagePrefContext?: PageContext
  streamId: string
  streamInfo?: StreamInfo
  title?: string
}

export function MobileStreamHeader({
  actions,
  displayMode,
  isEmpty,
  isSubscribed,
  maxEntryCount,
  onRefresh,
  pageManager,
  pagePrefContext,
  streamId,
  streamInfo,
  title,
}: MobileStreamHeaderProps) {
  // Opens the customizing page for this stream. `isNewsletter` is worked out on the click, and is
  // false when there is no info yet. `isFeedSource` has to come before `isEmailFeed`, which takes
  // a feed.
  const customize = () => {
    const isNewsletter = Boolean(streamInfo && isFeedSource(streamInfo) && isEmailFeed(streamInfo))
    const props = { isNewsletter, label: title, pagePrefContext }
    const route = pageRoute('customizeEntity', streamId)
    void corvane.service('tabsManager').askOpenNewPage(route, { helperPage: true, props })
  }

  // `StreamContent` uses the same test to report a feed as not found, so the header doesn't offer
  // to mark such a stream as read.
  const isFound = streamInfo && !isDeadFeed(streamInfo, isEmpty)
  // Given `actions` replace both buttons at the right, and leave that side empty when the stream
  // isn't found. Without them the options button stays even then, except on changelog feeds. The
  // favorite button needs only the info, so a dead feed can still have it.
  return (
    <PageHeaderContainer pageManager={pageManager}>
      <MobileHeader
        title={title}
        onScrollBackToTop={() => void pageManager.askAnimateToTop()}
        actionsLeft={
          <>
            {pageManager.hasParentPage() ? (
              <NavigationButton
                displayMode={displayMode}
                pageManager={pageManager}
                onClick={() => void pageManager.askClose()}
              />
            ) : (
              <StatsButton maxEntryCount={maxEntryCount} pageManager={pageManager} />
            )}
            {streamInfo && isFavoritableStream(streamId, isSubscribed) && (
              <FavoriteButton streamId={streamId} />
            )}
          </>
        }
        actionsRight={
          actions ? (
            isFound && actions
          ) : (
            <>
              {isFound && (
                <MarkAsReadMenuButton streamId={streamId} pageManager={pageManager} onRefresh={onRefresh} />
              )}
              {!isChangelogFeed(streamId) && <MoreOptionsButton onClick={customize} />}
            </>
          )
        }
      />
    </PageHeaderContainer>
  )
}
