import { useState } from 'react'
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Tag } from '../../../../model/library/tag'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { LeftnavBoardsSectionMenu } from '../menus/LeftnavBoardsSectionMenu'
import { LeftnavPersonalBoardRow } from '../rows/LeftnavPersonalBoardRow'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import { LeftnavHeading } from './LeftnavHeading'
import { useSectionAnswer } from './LibraryFailures'
import { useBoardArrangement } from './use-arrangement'

const none: Tag[] = []

/** The user's own boards. Read Later has its place above the sections. */
export function LeftnavPersonalBoardsSection() {
  const isEditMode = useLeftnavEditMode()
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const { answer = none } = useSectionAnswer(askPersonalBoards, {
    personaltags: ['onBoardsOrderChanged', 'onTagsChanged'],
    leftnav: ['onHideBoardDragDropPlaceholders'],
  })
  const boards = useBoardArrangement(LeftnavSectionKeys.personalBoards, answer)
  if (boards.length === 0) return null
  return (
    <>
      <LeftnavHeading onClick={() => setIsMenuOpen(true)}>
        {corvane.hasBusinessAccess() ? 'Personal Boards' : 'Boards'}
      </LeftnavHeading>
      {boards.map((board) => (
        <LeftnavPersonalBoardRow key={board.id} board={board} isDragDisabled={!isEditMode} />
      ))}
      {isMenuOpen && <LeftnavBoardsSectionMenu onClose={() => setIsMenuOpen(false)} />}
    </>
  )
}

async function askPersonalBoards() {
  const boards = await corvane.service('personaltags').askListRankedTags()
  return boards.filter(({ id }) => !classifyStreamId(id).isReadLater)
}
