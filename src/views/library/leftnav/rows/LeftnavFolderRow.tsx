/*
 * Draws one folder as a list row and, while it is expanded, the list of its feeds below. Whether
 * it is open lives in the preference named by `expandableId`, so the arrow writes that preference
 * and the row redraws from it. Whether all feeds were asked for is held here, not in the feed
 * list, so it outlasts closing and reopening the folder.
 */
import { useState } from 'react'
import { usePreference } from '../../../../core/base/service-hooks'
import type { Feed } from '../../../../model/library/feed'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { Forward } from '../../../../ui/icons'
import { LeftnavFolderFeeds } from './LeftnavFolderFeeds'
import { MobileLeftnavListRow } from './MobileLeftnavListRow'
import { useStreamUnreadCount } from './use-stream-unread-count'

interface LeftnavFolderRowProps {
  /** The preference that keeps it open or closed. */
  expandableId: string
  feeds?: Feed[]
  /** Its sources can neither be dragged nor changed. */
  frozen?: boolean
  id?: string
  isPlaceholder?: boolean
  label?: string
  onMoreClick: () => void
  uri?: string
}

/** A folder, and below it its sources. */
export function LeftnavFolderRow({
  expandableId,
  feeds = [],
  frozen = false,
  id = '',
  isPlaceholder = false,
  label,
  onMoreClick,
  uri,
}: LeftnavFolderRowProps) {
  const [emptyCategories] = usePreference('emptyCategories')
  const [expansion, setExpansion] = usePreference(expandableId)
  const [isShowingAll, setIsShowingAll] = useState(false)
  const { count } = useStreamUnreadCount(id)
  // Any value other than 'show' hides a folder whose count is 0, with its feeds. The return stands
  // below the hooks because React needs them to run in the same order on each render.
  if (emptyCategories !== 'show' && count === 0) return null

  // A placeholder stays closed even where the preference says 'show'.
  const isExpanded = expansion === 'show' && !isPlaceholder
  return (
    <>
      <MobileLeftnavListRow
        isEditable
        className={isExpanded ? 'MobileLeftnavListRow--expanded' : undefined}
        iconComponent={Forward}
        iconLabel={`Feeds of ${label}`}
        isDraggable={!classifyStreamId(id).isGlobal}
        isExpanded={isExpanded}
        linkUri={uri}
        streamId={id}
        onIconClick={() => setExpansion(expansion === 'show' ? 'hide' : 'show')}
        onMoreClick={onMoreClick}
      >
        {label}
      </MobileLeftnavListRow>
      {isExpanded && (
        <LeftnavFolderFeeds
          collectionId={id}
          feeds={feeds}
          frozen={frozen}
          isShowingAll={isShowingAll}
          onShowAll={() => setIsShowingAll(true)}
        />
      )}
    </>
  )
}
