/*
 * Draws a searchable list of boards in which a click adds the article to a board or removes it.
 * `useBoards` supplies the lists, `useBoardSaving` the changes and the warning about copies, and
 * `useNewBoard` the creation of a board. The state here decides which of them is visible:
 * `isCreating` replaces the list by the form, and a `boardWithCopy` hides the menu in favour of a
 * dialog. Closing the menu normally discards the search text and the form, but not while a board
 * is being created.
 */
import { useState } from 'react'
import { usePreference, useShortcut } from '../../../core/base/service-hooks'
import { ShortcutKeys } from '../../../core/device/shortcut-keys'
import type { JSONEntry } from '../../../model/entry/entry'
import { Add, Board, Icon } from '../../../ui/icons'
import { LoadingIcon } from '../../../ui/kit/base/LoadingIcon'
import { Combobox } from '../../../ui/kit/menu/Combobox'
import { ComboboxItem } from '../../../ui/kit/menu/ComboboxItem'
import { MenuFooterButton } from '../../../ui/kit/menu/MenuFooterButton'
import { AnimateModal } from '../../../ui/kit/overlay/AnimateModal'
import { ConfirmDialog } from '../../../ui/kit/overlay/ConfirmDialog'
import { ManagedCoachmark } from '../../../ui/mobile/coachmark/ManagedCoachmark'
import { PageFailure } from '../../../ui/mobile/page/PageFailure'
import { useNewBoard } from '../../library/arranging/use-new-board'
import { DuplicateExplanation } from '../../library/saving/DuplicateExplanation'
import { useBoardSaving, useBoards } from '../../library/saving/use-board-saving'
import { CreateTagMenu } from './CreateTagMenu'
import { EmptyBoardsPlaceholder } from './EmptyBoardsPlaceholder'
import { groupBoards } from './group-boards'
import { ShareBarButton } from './ShareBarButton'

interface SaveToBoardsButtonProps {
  contextStream?: string
  entry: JSONEntry
  /** Whether the keyboard shortcut for saving is for this article. */
  isSelected: boolean
}

/** Opens a list of all boards, in which the user adds the article to boards or removes it. */
export function SaveToBoardsButton({ contextStream, entry, isSelected }: SaveToBoardsButtonProps) {
  const { answer: lists, askAgain, error } = useBoards({ excludeGlobal: true })
  const saving = useBoardSaving(entry, contextStream)
  const { boardWithCopy, busyIds, current, forgetCopy } = saving
  const [lastBoardId] = usePreference('lastBoardPref')
  const [isOpen, setIsOpen] = useState(false)
  const [isCreating, setIsCreating] = useState(false)
  const [query, setQuery] = useState('')
  // `isCreating` can stay true after the menu was closed, so it doesn't prove by itself that the
  // form is visible.
  const newBoard = useNewBoard({ isShown: isOpen && isCreating })

  const open = () => {
    // If the boards failed to load, opening the menu again is a new attempt.
    if (error) askAgain()
    setIsOpen(true)
  }
  const startCreating = () => {
    setIsCreating(true)
    // The search text becomes the name of the board: whoever searched for "Bakers" in vain needn't
    // type it again. While a board is still being created, its name is left alone.
    if (!newBoard.isWaiting) newBoard.type(query)
  }
  const stopCreating = () => {
    setIsCreating(false)
    setQuery('')
  }
  const create = () =>
    newBoard.create(async (board) => {
      // The order matters. If tagging the article fails, the two lines below are skipped, so the
      // form and its board remain and another click on "Create" can finish the work. Clearing the
      // form first would lose that state.
      await corvane.service('reader').askTagEntries([entry.id], board, { contextStream })
      newBoard.startAnew()
      stopCreating()
    })
  const close = () => {
    setIsOpen(false)
    // A user who opens the menu again sees that the board is still being created, and does not create a second one.
    if (!newBoard.isWaiting) stopCreating()
  }
  useShortcut(ShortcutKeys.saveToBoard, open, !isSelected)

  // Empty until the lists arrive. The last used board and the suggested one are passed along for
  // the grouping.
  const groups = lists ? groupBoards(lists, lastBoardId, current.getFirstSuggestedLikeBoard()?.id) : []
  // The groups without their headings, from which the saved boards and the message for an empty
  // list are worked out.
  const boards = groups.flatMap(({ items }) => items)

  return (
    <div className="ShareBar__boards">
      <Combobox
        align="start"
        childrenOverride={drawInstead()}
        emptyMessage={boards.length > 0 ? 'No boards found.' : 'Loading boards...'}
        footerButton={
          <MenuFooterButton onClick={startCreating}>
            <Icon glyph={Add} color="accent" />
            Create a Board
          </MenuFooterButton>
        }
        grouped
        inputValue={query}
        items={groups}
        onInputValueChange={setQuery}
        onOpenChange={(willOpen) => (willOpen ? open() : close())}
        // The menu would cover the warning about the copy.
        open={isOpen && !boardWithCopy}
        placeholder="Find board"
        // The shortcut opens it from anywhere in the text.
        staysInWindow
        tooltipContent="Save to Board"
        trigger={
          <ShareBarButton glyph={Board} isFilled isOn={current.listTags().length > 0} label="Save to Board" />
        }
        value={boards.filter(({ id }) => current.includesTag(id))}
        width="21.875rem"
      >
        {(board, isSaved) => (
          <ComboboxItem
            label={board.label}
            matchingText={query}
            value={board}
            verb="save"
            visual={
              busyIds.includes(board.id) ? (
                <LoadingIcon />
              ) : (
                <Icon
                  glyph={Board}
                  color={isSaved ? 'accent' : 'tertiary'}
                  fill={isSaved ? 'currentColor' : 'none'}
                />
              )
            }
            onClick={() => busyIds.includes(board.id) || void saving.toggle(board)}
          />
        )}
      </Combobox>
      <AnimateModal>
        {boardWithCopy && (
          <ConfirmDialog
            title="Duplicate article warning"
            description={<DuplicateExplanation entry={entry} />}
            danger
            successLabel="Save anyway"
            cancelLabel="No, don't add a duplicate to this Board"
            onCancel={forgetCopy}
            onSuccess={() => {
              // `boardWithCopy` is a constant of this render, so it can still be passed on after
              // `forgetCopy`.
              forgetCopy()
              void saving.saveAnyway(boardWithCopy)
            }}
          />
        )}
      </AnimateModal>
      {!isOpen && (
        <div className="ShareBar__hint">
          <ManagedCoachmark id="save-to-knowledge-board" />
        </div>
      )}
    </div>
  )

  // Returns what replaces the list of boards, or false if the list is to be shown. The form for a
  // new board goes before everything else, even before a loading error.
  function drawInstead() {
    if (isCreating) {
      return <CreateTagMenu board={newBoard} onCancel={stopCreating} onCreate={() => void create()} />
    }
    // A board that was just created may be missing from the list.
    const hasBoards = boards.length > 0 || current.listTags().length > 0
    // There are four cases. Lists with boards give false, and so do lists that are still loading,
    // where the "Loading boards..." message appears. Lists that have arrived without any board,
    // for an article without tags, give the placeholder. Missing lists with an error give the
    // failure page.
    if (lists ? hasBoards : error === undefined) return false
    return (
      <div className="ShareBar__message">
        {lists ? (
          <EmptyBoardsPlaceholder onCreateClick={startCreating} />
        ) : (
          <PageFailure error={error} onReload={askAgain} />
        )}
      </div>
    )
  }
}
