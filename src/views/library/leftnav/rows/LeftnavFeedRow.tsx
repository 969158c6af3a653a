import { memo, useState } from 'react'
import { type LeftnavSectionKey, LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Feed } from '../../../../model/library/feed'
import { LeftnavDroppable } from '../drag/LeftnavDroppable'
import { LeftnavSourceMenu } from '../menus/LeftnavSourceMenu'
import { UnfollowSourceDrawer } from '../menus/UnfollowSourceDrawer'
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

export const LeftnavFeedRow = memo(function LeftnavFeedRow({
  className,
  collectionId,
  draggableType = LeftnavSectionKeys.feeds,
  feed,
  frozen = false,
  isChild = false,
  isDragDisabled = false,
}: LeftnavFeedRowProps) {
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const [isUnfollowing, setIsUnfollowing] = useState(false)
  const { fallbackIconUrl, favicon, iconUrl, id, title, uri } = feed
  return (
    <>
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
          onMoreClick={() => setIsMenuOpen(true)}
        >
          {title}
        </MobileLeftnavListRow>
      </LeftnavDroppable>
      {isMenuOpen && (
        <LeftnavSourceMenu
          source={feed}
          onClose={() => setIsMenuOpen(false)}
          onUnfollowClick={() => setIsUnfollowing(true)}
        />
      )}
      {isUnfollowing && (
        <UnfollowSourceDrawer streamId={id} streamLabel={title} onClose={() => setIsUnfollowing(false)} />
      )}
    </>
  )
})
