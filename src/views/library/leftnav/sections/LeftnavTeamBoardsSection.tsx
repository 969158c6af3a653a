/*
 * Lists the team boards that the user follows, between a row for all of them and a row that leads
 * to more. askTeamBoards fetches the row for all and the ranked boards together, and
 * useBoardArrangement lays drops and previews over the boards. A personal board that is dragged
 * here appears as a placeholder, which can't be dragged itself.
 */
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Tag } from '../../../../model/library/tag'
import { getUserEnterpriseTagId } from '../../../../model/stream/stream-id'
import { All } from '../../../../ui/icons'
import { Loading } from '../../../../ui/kit/display/Loading'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavBoardMenu } from '../menus/LeftnavBoardMenu'
import { LeftnavBoardsSectionMenu } from '../menus/LeftnavBoardsSectionMenu'
import { LeftnavTeamBoardRow } from '../rows/LeftnavTeamBoardRow'
import { MobileLeftnavListRow } from '../rows/MobileLeftnavListRow'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import { LeftnavHeading } from './LeftnavHeading'
import { LeftnavMoreRow } from './LeftnavMoreRow'
import { useSectionAnswer } from './LibraryFailures'
import { useBoardArrangement } from './use-arrangement'

/**
 * Kept outside the component because the arrangement recognizes an unchanged list by its identity.
 */
const none: Tag[] = []

/** The boards of the team that the user follows. */
export function LeftnavTeamBoardsSection() {
  const isEditMode = useLeftnavEditMode()
  const openSheet = useOpenSheet()
  const { answer, hasFailed } = useSectionAnswer(askTeamBoards, {
    profile: ['onProfileChanged'],
    enterprisetags: ['onBoardsOrderChanged', 'onTagsChanged'],
    leftnav: ['onHideBoardDragDropPlaceholders'],
  })
  const boards = useBoardArrangement(LeftnavSectionKeys.teamBoards, answer?.boards ?? none)
  // Stands after the hooks, for returning earlier would change how many of them run once the
  // access changes.
  if (!corvane.hasBusinessAccess()) return null
  // No answer yet shows the loading sign, a failure shows nothing here, because LibraryFailures
  // reports it above the sections. An answer without boards still draws the heading and the row
  // for more.
  if (!answer)
    return hasFailed ? null : <Loading className="MobileLeftnavList__loading" details="Team Boards" />

  const { all } = answer
  const openMenu = () => openSheet((onClose) => <LeftnavBoardsSectionMenu team onClose={onClose} />)
  return (
    <>
      <LeftnavHeading onClick={openMenu}>Team Boards</LeftnavHeading>
      {all && (
        <MobileLeftnavListRow
          isEditable
          iconComponent={All}
          linkUri={all.uri}
          onMoreClick={() => openSheet((onClose) => <LeftnavBoardMenu team board={all} onClose={onClose} />)}
        >
          All
        </MobileLeftnavListRow>
      )}
      {boards.map((board) => (
        <LeftnavTeamBoardRow
          key={board.id}
          board={board}
          isDragDisabled={!isEditMode || Boolean(board.isPlaceholder)}
        />
      ))}
      <LeftnavMoreRow route="discoverBoards">More Boards</LeftnavMoreRow>
    </>
  )
}

async function askTeamBoards() {
  const service = corvane.service('enterprisetags')
  // May be missing. Then no lookup is made, and the boards are listed without the row for all.
  const allId = getUserEnterpriseTagId()
  const [all, boards] = await Promise.all([
    allId ? service.askLookupTag(allId) : undefined,
    service.askListRankedSubscribedTags(),
  ])
  return { all, boards }
}
