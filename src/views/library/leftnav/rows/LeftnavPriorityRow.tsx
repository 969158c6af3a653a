/*
 * Draws one priority as a draggable row with its unread count, a menu and a drawer that confirms
 * deletion. Preference, count and training status first decide whether there is a row at all. The
 * text is then put together from up to three pieces: a word for the subject, the label, and the
 * stream's label where the name alone would be ambiguous.
 */
import { askDeletePriority } from '../../../../ai/widgets/change-priority'
import { usePreference } from '../../../../core/base/service-hooks'
import { isPriorityNamedAfterSource } from '../../../../model/ai/layer'
import { getPartType } from '../../../../model/ai/part-type'
import { type LeftnavSectionKey, LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Priority as PriorityRecord } from '../../../../model/library/priority'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { Priority } from '../../../../ui/icons'
import { DeleteTopicDrawer } from '../../../../ui/mobile/drawer/DeleteTopicDrawer'
import { LeftnavDroppable } from '../drag/LeftnavDroppable'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavPriorityMenu } from '../menus/LeftnavPriorityMenu'
import { MobileLeftnavListRow } from './MobileLeftnavListRow'
import { useStreamUnreadCount } from './use-stream-unread-count'

interface LeftnavPriorityRowProps {
  className?: string
  /** How many priorities bear each label. */
  countByLabel: ReadonlyMap<string, number>
  draggableType?: LeftnavSectionKey
  isDragDisabled: boolean
  priority: PriorityRecord
}

export function LeftnavPriorityRow({
  className,
  countByLabel,
  draggableType = LeftnavSectionKeys.priorities,
  isDragDisabled,
  priority,
}: LeftnavPriorityRowProps) {
  const { id, label, streamLabel, trainingStatus, uri } = priority
  const [showEmptyPriorities] = usePreference('showEmptyPrioritiesPref')
  const { count } = useStreamUnreadCount(id)
  const openSheet = useOpenSheet()
  // All three conditions must hold to hide the row: a priority that is still 'updating' stays
  // visible with a count of 0, even when empty ones are unwanted.
  if (showEmptyPriorities === 'no' && count === 0 && trainingStatus !== 'updating') return null

  // With two priorities called Apple the map gives 2, and this one reads "Apple in Tech" if its
  // stream label is Tech. A label absent from the map counts as 0 and gets no addition.
  const isLabelShared = (countByLabel.get(label) ?? 0) > 1
  const askDelete = () =>
    openSheet((onClose) => (
      <DeleteTopicDrawer
        isPriority
        ixoTopicToDelete={priority}
        onCloseDeleteDrawer={onClose}
        onDeleteConfirmClick={() => void askDeletePriority(priority)}
      />
    ))
  // The menu is told whether the id belongs to a team, and its delete entry opens the drawer above
  // rather than deleting at once.
  const openMenu = () =>
    openSheet((onClose) => (
      <LeftnavPriorityMenu
        priority={priority}
        team={classifyStreamId(id).isEnterprise}
        onClose={onClose}
        onDeleteClick={askDelete}
      />
    ))
  return (
    <LeftnavDroppable className={className} id={id} isDragDisabled={isDragDisabled} type={draggableType}>
      <MobileLeftnavListRow
        isDraggable
        isEditable
        iconComponent={Priority}
        linkUri={uri}
        streamId={id}
        onMoreClick={openMenu}
      >
        <span className="MobileLeftnavListRow__meta">{describeSubject(priority)}</span>
        {label}
        {isLabelShared && <span className="MobileLeftnavListRow__meta"> in {streamLabel}</span>}
      </MobileLeftnavListRow>
    </LeftnavDroppable>
  )
}

/** Where the label is only a name, says of what. */
function describeSubject(priority: PriorityRecord): string | undefined {
  // Only the first layer decides. Without layers there is no prefix and the label stands alone.
  const [layer] = priority.layers
  if (!layer || !isPriorityNamedAfterSource(priority)) return undefined
  // The space at the end parts the word from the label that follows it in the row, as in "like
  // Ideas" or "topic Tea".
  return getPartType(layer) === 'likeBoard' ? 'like ' : 'topic '
}
