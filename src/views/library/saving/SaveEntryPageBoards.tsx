/*
 * Draws the boards in up to four sections and lets a tap save the article or take it back.
 * useBoards supplies the lists, while useBoardSaving supplies the current article, the busy rows
 * and the actions. When a save reports a copy of the article, boardWithCopy is set and a drawer
 * asks whether to save anyway.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { Board, Bookmark, Icon } from '../../../ui/icons'
import { ConfirmationDrawer } from '../../../ui/mobile/drawer/ConfirmationDrawer'
import { EmptyStateWithActions } from '../../../ui/mobile/page/EmptyStateWithActions'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { RowsHeading } from '../shared/RowsHeading'
import { ToggleRow } from '../shared/ToggleRow'
import { DuplicateExplanation } from './DuplicateExplanation'
import { type ShownBoard, useBoardSaving, useBoards } from './use-board-saving'

interface Props {
  contextStream?: string
  entry: JSONEntry
  onCreateBoard: () => void
}

/** Lists all boards that the user can save to. A tap adds the article to a board, or removes it. */
export function SaveEntryPageBoards({ contextStream, entry, onCreateBoard }: Props) {
  const boards = useBoards()
  // Rows must read `current` and not `entry`: the prop can be older than the tags that the reader
  // holds after a tap.
  const { boardWithCopy, busyIds, current, forgetCopy, saveAnyway, toggle } = useBoardSaving(
    entry,
    contextStream,
  )

  // Has to come before the test for empty lists, so that lists still on their way are not taken
  // for having no boards.
  if (!boards.answer) return <PageLoading asked={boards} />
  const { followed, others, personal } = boards.answer
  if (personal.length === 0 && followed.length === 0) {
    return (
      <EmptyStateWithActions
        description="Please create a board to save this entry."
        actions={[{ label: 'Create first Board', onClick: onCreateBoard }]}
      />
    )
  }

  // May be undefined. Then no id equals it, and the filters below let all boards through.
  const suggested = current.getFirstSuggestedLikeBoard()
  // The suggested board is taken out of the other sections, so it isn't offered twice. With a
  // suggestion a and personal boards a and b, the first section holds a and "Personal Boards" only
  // b.
  const sections: [heading: string, boards: ShownBoard[]][] = [
    ['Tandro AI suggestion', suggested ? [suggested] : []],
    ['Team Boards', followed.filter(({ id }) => id !== suggested?.id)],
    ['Personal Boards', personal.filter(({ id }) => id !== suggested?.id)],
    ['Team Boards you do not follow', others.filter(({ id }) => id !== suggested?.id)],
  ]
  // A section without boards draws no heading either. The drawer lies outside the sections, as one
  // boardWithCopy serves all rows, and it is shown until forgetCopy clears that.
  return (
    <div className="SaveEntryPageBoards">
      {sections.map(
        ([heading, boards]) =>
          boards.length > 0 && (
            <section key={heading}>
              <RowsHeading>{heading}</RowsHeading>
              {boards.map((board) => (
                <ToggleRow
                  key={board.id}
                  addedLabel="Saved"
                  isAdded={current.includesTag(board.id)}
                  isBusy={busyIds.includes(board.id)}
                  visual={<BoardGlyph id={board.id} isSaved={current.includesTag(board.id)} />}
                  onClick={() => toggle(board)}
                >
                  {board.label}
                </ToggleRow>
              ))}
            </section>
          ),
      )}
      {boardWithCopy && (
        <ConfirmationDrawer
          description={<DuplicateExplanation entry={entry} />}
          actionLabel="Save anyway"
          cancelLabel="No, don't add a duplicate to this Board"
          onClick={() => saveAnyway(boardWithCopy)}
          onCloseDrawer={forgetCopy}
        />
      )}
    </div>
  )
}

/**
 * The glyph depends on the kind of board, a bookmark for read later, while colour and fill depend
 * on whether the article is saved there.
 */
function BoardGlyph({ id, isSaved }: { id: string; isSaved: boolean }) {
  const look = isSaved
    ? ({ color: 'accent', fill: 'currentColor' } as const)
    : ({ color: 'tertiary' } as const)
  return <Icon glyph={classifyStreamId(id).isReadLater ? Bookmark : Board} {...look} />
}
