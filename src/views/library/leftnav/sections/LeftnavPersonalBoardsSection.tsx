/*
 * Lists the personal boards without Read Later, in the order that the last drop gave them. The
 * answer of the tags service goes through useBoardArrangement, which lays drops and previews over
 * it until a new list arrives.
 */
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Tag } from '../../../../model/library/tag'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavBoardsSectionMenu } from '../menus/LeftnavBoardsSectionMenu'
import { LeftnavPersonalBoardRow } from '../rows/LeftnavPersonalBoardRow'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import { LeftnavHeading } from './LeftnavHeading'
import { useSectionAnswer } from './LibraryFailures'
import { useBoardArrangement } from './use-arrangement'

/**
 * One array for all drawings. The arrangement compares lists by identity, so a new empty array
 * each time would discard a preview at the next drawing.
 */
const none: Tag[] = []

/** The user's own boards. Read Later has its place above the sections. */
export function LeftnavPersonalBoardsSection() {
  const isEditMode = useLeftnavEditMode()
  const openSheet = useOpenSheet()
  const { answer = none } = useSectionAnswer(askPersonalBoards, {
    personaltags: ['onBoardsOrderChanged', 'onTagsChanged'],
    leftnav: ['onHideBoardDragDropPlaceholders'],
  })
  const boards = useBoardArrangement(LeftnavSectionKeys.personalBoards, answer)
  // Counts the arranged rows and not the answer, so a placeholder counts as a row too.
  if (boards.length === 0) return null
  return (
    <>
      <LeftnavHeading onClick={() => openSheet((onClose) => <LeftnavBoardsSectionMenu onClose={onClose} />)}>
        {corvane.hasBusinessAccess() ? 'Personal Boards' : 'Boards'}
      </LeftnavHeading>
      {boards.map((board) => (
        <LeftnavPersonalBoardRow key={board.id} board={board} isDragDisabled={!isEditMode} />
      ))}
    </>
  )
}

async function askPersonalBoards() {
  const boards = await corvane.service('personaltags').askListRankedTags()
  // Filtered before the arrangement sees the list, for a drop saves the order of the ids it was
  // given.
  return boards.filter(({ id }) => !classifyStreamId(id).isReadLater)
}
