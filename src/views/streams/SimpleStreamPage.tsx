/*
 * Puts the page of a stream together from hooks and hands their results to the header and the
 * content. The order matters: preferences give the sort and layout that `useStream` needs for its
 * batch size, `useStreamRefresh` takes the loaded articles, and navigation works on what comes out
 * of the refresh. Changed preferences, a stream marked as read and the wish to see everything lead
 * back to the start, by a reset or by lifting the unread filter.
 */
import { type ReactNode, useMemo, useState } from 'react'
import { useServiceObserver } from '../../core/base/service-hooks'
import { ShortcutKeys } from '../../core/device/shortcut-keys'
import { isFeedInactive } from '../../model/library/feed-kinds'
import { isTwitterFeed } from '../../model/library/twitter'
import { getFeaturedEntryCount, getStreamBatchSize } from '../../model/stream/stream-batches'
import { classifyStreamId } from '../../model/stream/stream-id'
import { isFeedSource, type StreamInfo } from '../../model/stream/stream-source'
import { capitalize } from '../../model/text/letter-case'
import type { PageProps } from '../../navigation/page-manager'
import type { PageContext } from '../../services/preferences/preferences'
import { KeyboardShortcutsDrawer } from '../../ui/mobile/drawer/KeyboardShortcutsDrawer'
import { TwitterRetiredNotice } from '../../ui/mobile/source/TwitterRetiredNotice'
import { SwipeToClose } from '../../ui/motion/SwipeToClose'
import { MobileStreamHeader } from './header/MobileStreamHeader'
import './SimpleStreamPage.css'
import { usePageShortcut } from '../article/use-page-shortcut'
import { StreamContent } from './StreamContent'
import { listShownEntries } from './shown-entries'
import { useEntryNavigation } from './use-entry-navigation'
import { useGoneStream } from './use-gone-stream'
import { usePagePreferences } from './use-page-preferences'
import { useStream } from './use-stream'
import { useStreamPrompt } from './use-stream-prompt'
import { useStreamRefresh } from './use-stream-refresh'
import { useStreamTransitions } from './use-stream-transitions'

export interface SimpleStreamPageProps extends PageProps {
  /** Missing when there is no such stream. */
  streamInfo?: StreamInfo
  isSubscribed?: boolean
  unreadOnly?: boolean
  /** Nothing has ever come from this feed. */
  isFeedEmpty?: boolean
  pagePrefContext?: PageContext
  /** Stand in the header in place of its own buttons. */
  actions?: ReactNode
}

/** The articles of a feed, board, folder or priority. */
export function SimpleStreamPage({
  actions,
  isFeedEmpty = false,
  isSubscribed = false,
  pageInfo,
  pageManager,
  pagePrefContext,
  streamInfo,
  unreadOnly = false,
}: SimpleStreamPageProps) {
  // Falls back to an empty id so that the hooks below have a string to work with; they run on each
  // render and cannot be skipped.
  const { streamId = '' } = pageInfo
  useGoneStream(streamId, streamInfo, pageManager)
  const [hasShortcutMenu, setHasShortcutMenu] = useState(false)
  usePageShortcut(pageManager, ShortcutKeys.openShortcutMenu, () => setHasShortcutMenu(true))
  const preferences = usePagePreferences({ pageInfo, pageManager })
  const { displayMode, entrySort, layout } = preferences

  /** The reader has asked for the read articles as well. */
  const [forceShowAll, setForceShowAll] = useState(false)
  // The wish to see everything outweighs what the caller passes. It lasts until the filter
  // preference changes for this page or the page goes away.
  const isUnreadOnly = unreadOnly && !forceShowAll
  const [maxEntryCount, setMaxEntryCount] = useState<number>()
  // Without a `streamInfo` the update is skipped, as there is no stream to load from.
  const stream = useStream({
    streamId,
    entryBatchSize: getStreamBatchSize(entrySort, layout, displayMode),
    entrySort,
    featuredEntryCount: getFeaturedEntryCount(entrySort),
    skipUpdate: !streamInfo,
    unreadOnly: isUnreadOnly,
    onStreamUpdating() {
      pageManager.getNavigo().clearEntries()
      const unreadCount = corvane.service('reader').getStreamUnreadCount(streamId)
      // Keeps a count just when the unread filter is on and something is unread: 12 unread
      // articles give 12, while none, or a list that shows everything, give undefined.
      setMaxEntryCount((isUnreadOnly && unreadCount) || undefined)
    },
    scrollToTop: () => pageManager.scrollToTop(),
  })
  const { entries, featuredEntries, isEmpty, resetStream } = stream
  // From here on, navigation reads the articles from `refresh` and not from `stream`. Otherwise it
  // could step through a list that differs from the refreshed one.
  const refresh = useStreamRefresh({ entries, featuredEntries, isEmpty, pageManager, resetStream })

  // Keeps the same array until one of its inputs changes, so that opening the shortcut drawer, for
  // example, does not hand navigation a new list.
  const shownEntries = useMemo(
    () => listShownEntries(refresh.entries, { isSubscribed, streamId }),
    [refresh.entries, isSubscribed, streamId],
  )
  const prompt = useStreamPrompt({ displayMode, layout, streamId })
  useEntryNavigation({
    entries: shownEntries,
    entrySort,
    featuredEntries: refresh.featuredEntries,
    look: preferences,
    pageManager,
    prompt,
    streamId,
  })
  useStreamTransitions({
    pageManager,
    streamId,
    onNavigateToStream: ({ uri }) => void corvane.service('tabsManager').askOpenPage(uri),
  })

  useServiceObserver('preferences', {
    // A change without a context id takes the page's own by default and so counts as meant for it.
    // One with another id is ignored; on a page without a context, that is any change that names
    // one.
    onPreferenceChanged(name: string, _value: unknown, contextId = pagePrefContext?.contextId) {
      if (contextId !== pagePrefContext?.contextId) return
      // A new choice of filter ends the earlier wish to see everything. A change of
      // `entryNavigation` alters no state here, so it has to reset the stream itself.
      if (name === 'hideReadArticlesFilter') setForceShowAll(false)
      if (name === 'entryNavigation') void resetStream()
    },
  })
  // The articles were loaded before the marking, so the stream is started again.
  useServiceObserver('reader', { onMarkStreamAsRead: resetStream })

  const title = streamInfo && getStreamTitle(streamInfo)
  // The order of the checks matters to the types: `isFeedSource` narrows the stream to a feed
  // before `isFeedInactive` looks at it.
  const isRetired =
    streamInfo && isFeedSource(streamInfo) && isTwitterFeed(streamId) && isFeedInactive(streamInfo)
  const page = (
    <div className="OpenAnimationFull" data-key={streamId}>
      <MobileStreamHeader
        actions={actions}
        displayMode={displayMode}
        isEmpty={isEmpty}
        isSubscribed={isSubscribed}
        // Another device may have read what was counted.
        maxEntryCount={isEmpty ? undefined : maxEntryCount}
        pageManager={pageManager}
        pagePrefContext={pagePrefContext}
        streamId={streamId}
        streamInfo={streamInfo}
        title={title}
        onRefresh={refresh.onRefresh}
      />
      {isRetired && <TwitterRetiredNotice isFeed className="SimpleStreamPage__callout" />}
      <StreamContent
        isFeedEmpty={isFeedEmpty}
        isSubscribed={isSubscribed}
        pageManager={pageManager}
        preferences={preferences}
        prompt={prompt}
        refresh={refresh}
        stream={stream}
        streamId={streamId}
        streamInfo={streamInfo}
        title={title}
        onShowAll={() => {
          // With the filter on, lifting it is what lets the read articles in. With it off, setting
          // the flag might change nothing and React would not draw again, so the stream is reset
          // instead.
          if (isUnreadOnly) setForceShowAll(true)
          else void resetStream()
        }}
      />
      {hasShortcutMenu && <KeyboardShortcutsDrawer onClose={() => setHasShortcutMenu(false)} />}
    </div>
  )
  // A page without a parent has nothing beneath it to return to, so it is not wrapped for closing
  // by swipe.
  if (!pageManager.hasParentPage()) return page
  return <SwipeToClose onClose={() => pageManager.askClose()}>{page}</SwipeToClose>
}

function getStreamTitle(streamInfo: StreamInfo): string {
  // The sources do not share one field for their name: those with a `label` go by it, the others
  // by their `title`. The name of the read-later board is then capitalized for the header.
  const title = 'label' in streamInfo ? streamInfo.label : streamInfo.title
  return classifyStreamId(streamInfo.id).isReadLater ? capitalize(title) : title
}
