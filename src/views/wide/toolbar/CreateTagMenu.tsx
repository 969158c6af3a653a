/*
 * Draws the form for naming a new board and setting who has access to it. The form keeps no state:
 * name, access, error and progress live in `board`, which the caller gets from `useNewBoard`, and
 * creating or cancelling is left to the callbacks.
 */
import type { FormEvent } from 'react'
import { Button } from '../../../ui/kit/base/Button'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { Field } from '../../../ui/kit/form/Field'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { AccessField } from '../../library/arranging/AccessField'
import type { useNewBoard } from '../../library/arranging/use-new-board'
import './CreateTagMenu.css'

interface CreateTagMenuProps {
  board: ReturnType<typeof useNewBoard>
  onCancel: () => void
  onCreate: () => void
}

export function CreateTagMenu({ board, onCancel, onCreate }: CreateTagMenuProps) {
  // Without `preventDefault` the browser would submit the form itself and load the page anew.
  const submit = (event: FormEvent) => {
    event.preventDefault()
    // Checked here as well as on the button, so a submit while the name is unusable or a request
    // is under way does nothing.
    if (board.isUsable && !board.isWaiting) onCreate()
  }

  return (
    <form className="CreateTagMenu" onSubmit={submit}>
      <Field label="Board name">
        <SearchInput
          autoFocus
          error={board.error === 'duplicate label' ? 'A board with that name already exists.' : board.error}
          placeholder="e.g. design systems"
          value={board.name}
          onChange={board.type}
        />
      </Field>
      <AccessField access={board.access} onChange={board.setAccess} />
      <ButtonRow>
        <Button
          disabled={!board.isUsable}
          label="Create"
          loading={board.isWaiting}
          size="medium"
          type="submit"
        />
        <Button importance="secondary" label="Cancel" size="medium" onClick={onCancel} />
      </ButtonRow>
    </form>
  )
}
