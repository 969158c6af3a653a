/*
 * Tells who saved an article to a board, with buttons to take it off and to open the board. The
 * saver's name and picture are worked out from the board's tag on each render, while the request
 * to unsave keeps just its progress in state.
 */
import { useState } from 'react'
import { tellWhenSlow } from '../../../../core/base/tell-when-slow'
import { pageRoute } from '../../../../model/address/page-route'
import type { JSONEntry } from '../../../../model/entry/entry'
import type { EntryTag } from '../../../../model/entry/entry-json'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { Button } from '../../../../ui/kit/base/Button'
import { StrongText } from '../../../../ui/kit/base/Text'
import { Avatar } from '../../../../ui/kit/display/Avatar'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'

interface SavedInStackablePromptProps {
  board: EntryTag
  entry: JSONEntry
}

/** Who has put the article on a board, which it can leave again. */
export function SavedInStackablePrompt({ board, entry }: SavedInStackablePromptProps) {
  const [isUnsaving, setIsUnsaving] = useState(false)
  const { name, picture } = describeSaver(board)

  // Nothing is removed from view here: after success the prompt goes when its parent stops drawing
  // it.
  const unsave = async () => {
    setIsUnsaving(true)
    try {
      await tellWhenSlow(corvane.service('reader').askUntagEntry(entry.id, board))
    } catch (error) {
      corvane.service('toast').showError(error)
    }
    // This runs after success and failure alike, since the error was caught above; otherwise a
    // failed request would leave the button loading.
    setIsUnsaving(false)
  }
  const openBoard = () => corvane.service('tabsManager').askOpenNewPage(pageRoute('board/content', board.id))

  // `as const` keeps the two values as literal types, so that they still fit the button's props
  // when spread.
  const look = { importance: 'secondary', size: 'small' } as const
  return (
    <StackablePrompt
      type="board"
      specialIcon={
        picture ? (
          <Avatar className="SavedInStackablePrompt__avatar" alt={name} size={20} url={picture} />
        ) : undefined
      }
      buttons={[
        <Button key="unsave" {...look} label="Unsave" loading={isUnsaving} onClick={() => void unsave()} />,
        <Button key="board" {...look} label="Go to Board" onClick={() => void openBoard()} />,
      ]}
    >
      <bdi>{name}</bdi> saved this article to the <StrongText>{board.label}</StrongText> board
    </StackablePrompt>
  )
}

/**
 * Boards outside an enterprise count as the reader's own. On enterprise boards the reader is told
 * from teammates by user id, not by name.
 */
function describeSaver({ addedByUser, id }: EntryTag): { name: string; picture?: string } {
  if (!classifyStreamId(id).isEnterprise) return { name: 'You' }
  // A missing or empty name gives the general wording and no picture, even where the user id is
  // known.
  if (!addedByUser?.name) return { name: 'A teammate' }
  const { name, picture, userId } = addedByUser
  // The reader's own save reads "You" but keeps the picture, so the avatar is drawn beside it.
  return { name: userId === corvane.getUserId() ? 'You' : name, picture }
}
