/*
 * Draws one source as a list row inside a drag wrapper and opens its sheets. The row's more button
 * opens the source menu, and Unfollow there opens the confirmation as a second sheet, after the
 * menu has been told to close. A frozen row can be neither dragged, dropped on nor edited.
 */
import { memo } from 'react'
import { type LeftnavSectionKey, LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Feed } from '../../../../model/library/feed'
import { UnfollowSourceDrawer } from '../../shared/UnfollowSourceDrawer'
import { LeftnavDroppable } from '../drag/LeftnavDroppable'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavSourceMenu } from '../menus/LeftnavSourceMenu'
import { MobileLeftnavListRow } from './MobileLeftnavListRow'

interface LeftnavFeedRowProps {
  className?: string
  /** The folder that holds it. */
  collectionId?: string
  draggableType?: LeftnavSectionKey
  feed: Feed
  /** Only leads to its page. */
  frozen?: boolean
  /** Stands below its folder. */
  isChild?: boolean
  isDragDisabled?: boolean
}

/**
 * memo compares props shallowly: a source changed in place would not be drawn again, so a change
 * has to come as a new feed object.
 */
export const LeftnavFeedRow = memo(function LeftnavFeedRow({
  className,
  collectionId,
  draggableType = LeftnavSectionKeys.feeds,
  feed,
  frozen = false,
  isChild = false,
  isDragDisabled = false,
}: LeftnavFeedRowProps) {
  const openSheet = useOpenSheet()
  // An empty iconUrl gives way to favicon just as an undefined one does; fallbackIconUrl is handed
  // on separately.
  const { fallbackIconUrl, favicon, iconUrl, id, title, uri } = feed

  // Each sheet gets its own onClose from openSheet, so closing the menu doesn't close the question
  // that follows it.
  const askUnfollow = () =>
    openSheet((onClose) => <UnfollowSourceDrawer streamId={id} streamLabel={title} onClose={onClose} />)
  const openMenu = () =>
    openSheet((onClose) => (
      <LeftnavSourceMenu source={feed} onClose={onClose} onUnfollowClick={askUnfollow} />
    ))
  return (
    <LeftnavDroppable
      className={className}
      collectionId={collectionId}
      id={id}
      isDragDisabled={frozen || isDragDisabled}
      isDropDisabled={frozen}
      type={draggableType}
    >
      <MobileLeftnavListRow
        className={isChild ? 'MobileLeftnavListRow--child' : undefined}
        faviconUrl={iconUrl || favicon}
        fallbackIconUrl={fallbackIconUrl}
        isDraggable={!frozen}
        isEditable={!frozen}
        linkUri={uri}
        streamId={id}
        onMoreClick={openMenu}
      >
        {title}
      </MobileLeftnavListRow>
    </LeftnavDroppable>
  )
})
