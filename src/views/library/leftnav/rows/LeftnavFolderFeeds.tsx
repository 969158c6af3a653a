import pluralize from 'pluralize'
import { type ReactNode, useMemo, useState } from 'react'
import { useServiceObserver, useServiceValue } from '../../../../core/base/service-hooks'
import type { Feed } from '../../../../model/library/feed'
import { sortByTitle } from '../../../../model/library/sorting'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import { LeftnavFeedRow } from './LeftnavFeedRow'
import { MobileLeftnavListRow } from './MobileLeftnavListRow'
import { NearbyRows } from './NearbyRows'

/** Rows that come and go together, in a folder of hundreds. */
const BLOCK = 10

interface LeftnavFolderFeedsProps {
  collectionId: string
  feeds: Feed[]
  frozen: boolean
  isShowingAll: boolean
  onShowAll: () => void
}

/** The sources of a folder: first those with something new. */
export function LeftnavFolderFeeds({
  collectionId,
  feeds,
  frozen,
  isShowingAll,
  onShowAll,
}: LeftnavFolderFeedsProps) {
  const isEditMode = useLeftnavEditMode()
  const { incomingFeed, shown } = useMovingFeeds(feeds, collectionId)
  const unreadIds = useUnreadIds(shown, isEditMode)
  const unread = shown.filter(({ id }) => unreadIds.has(id))
  const empty = shown.filter(({ id }) => !unreadIds.has(id))
  const isComplete = isShowingAll || unread.length === 0 || (isEditMode && !frozen)
  const rows = (isComplete ? [...unread, ...empty] : unread).map((feed) => (
    <LeftnavFeedRow
      key={feed.id}
      isChild
      collectionId={collectionId}
      feed={feed}
      frozen={frozen}
      isDragDisabled={!isEditMode || feed === incomingFeed}
    />
  ))

  return (
    <>
      {splitRows(rows).map((block, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a block is its place in the list, whatever stands there
        <NearbyRows key={place} isFirst={place === 0}>
          {block}
        </NearbyRows>
      ))}
      {!isComplete && empty.length > 0 && (
        <MobileLeftnavListRow disableHighlight className="MobileLeftnavListRow--child" onClick={onShowAll}>
          {pluralize('more feed', empty.length, true)}
        </MobileLeftnavListRow>
      )}
    </>
  )
}

function splitRows(rows: ReactNode[]): ReactNode[][] {
  const count = Math.ceil(rows.length / BLOCK)
  return Array.from({ length: count }, (_, place) => rows.slice(place * BLOCK, (place + 1) * BLOCK))
}

/** While a source is on its way between folders, each of the two looks as if it had arrived. */
function useMovingFeeds(feeds: Feed[], collectionId: string) {
  const [incomingFeed, setIncomingFeed] = useState<Feed>()
  const [outgoingId, setOutgoingId] = useState<string>()
  useServiceObserver('leftnav', {
    onShowFeedDragDropPlaceholders(feed: Feed, fromId: string, toId: string) {
      if (toId === collectionId) setIncomingFeed(feed)
      else if (fromId === collectionId) setOutgoingId(feed.id)
    },
    onHideFeedDragDropPlaceholders(fromId: string, toId: string) {
      if (toId === collectionId) setIncomingFeed(undefined)
      else if (fromId === collectionId) setOutgoingId(undefined)
    },
  })

  const ids = useMemo(() => new Set(feeds.map(({ id }) => id)), [feeds])
  // The folder's own list knows of the move by now.
  if (incomingFeed && ids.has(incomingFeed.id)) setIncomingFeed(undefined)
  if (outgoingId && !ids.has(outgoingId)) setOutgoingId(undefined)

  const shown = useMemo(() => {
    const listed = incomingFeed ? sortByTitle([...feeds, incomingFeed]) : feeds
    return listed.filter(({ id }) => id !== outgoingId)
  }, [feeds, incomingFeed, outgoingId])
  return { incomingFeed, shown }
}

/** While rows are put in order this stays as it was, or a new count would move a row from under the finger. */
function useUnreadIds(feeds: Feed[], isFrozen: boolean): Set<string> {
  const current = useServiceValue('reader', 'onUnreadCountsChanged', (reader) =>
    feeds.flatMap(({ id }) => (reader.getStreamUnreadCount(id) > 0 ? id : [])).join('\n'),
  )
  const [kept, setKept] = useState(current)
  if (!isFrozen && kept !== current) setKept(current)
  return useMemo(() => new Set(kept.split('\n')), [kept])
}
