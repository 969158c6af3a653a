/*
 * Lists the user's Evernote notebooks as rows of a menu and hands the chosen one to `onSelect`.
 * The answer of `useNotebooks` passes through `drawRows`, which draws one of several states: an
 * error, loading, no connection, no notebooks, or the groups. After each change of answer or error
 * the first row gets the focus.
 */
import { useEffect, useRef } from 'react'
import { getErrorMessage } from '../../../model/error-message'
import type { Notebook } from '../../../services/integrations/evernote'
import { EvernoteSign, Icon, Notebook as NotebookGlyph, Reload } from '../../../ui/icons'
import { Text } from '../../../ui/kit/base/Text'
import { Loading } from '../../../ui/kit/display/Loading'
import { DropdownMenuGroup, DropdownMenuItem } from '../../../ui/kit/menu/DropdownMenu'
import { askConsent, notebookSections, useNotebooks } from '../../library/account/use-notebooks'

/** The rows of a menu for choosing a notebook. */
export function EvernoteNotebooks({ onSelect }: { onSelect: (notebook: Notebook) => void }) {
  // The answer is undefined until it arrives, then either a list or the words 'out of reach'.
  const { answer: notebooks, askAgain, error } = useNotebooks()
  const rowsRef = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer has new rows to focus
  useEffect(() => {
    // Keeps the menu usable by keyboard when its rows are replaced. While loading there is no row,
    // and nothing is focused. `preventScroll` keeps the page from jumping.
    rowsRef.current?.querySelector<HTMLElement>('[role="menuitem"]')?.focus({ preventScroll: true })
  }, [notebooks, error])
  return <div ref={rowsRef}>{drawRows()}</div>

  // The order of the checks matters: an error comes before everything else, and the text for no
  // connection is ruled out before the answer is treated as a list.
  function drawRows() {
    if (error) {
      return (
        <DropdownMenuItem
          closeOnClick={false}
          label="Reload"
          subLabel={getErrorMessage(error)}
          visual={<Icon glyph={Reload} color="secondary" />}
          onClick={askAgain}
        />
      )
    }
    if (!notebooks) return <Loading details="notebooks" />
    // Here the row starts the consent for Evernote instead of choosing anything.
    if (notebooks === 'out of reach') {
      return (
        <DropdownMenuItem
          label="Connect to Evernote"
          subLabel="Connect Tandro to your Evernote account to save articles in your notebooks."
          visual={<Icon glyph={EvernoteSign} color="secondary" />}
          onClick={() => void askConsent()}
        />
      )
    }
    if (notebooks.length === 0)
      return <Text size="02">Please create a Notebook in Evernote to get started.</Text>
    // `notebookSections` sets the order and the headings of the groups.
    return notebookSections.map(([heading, kind]) => {
      const shown = notebooks.filter(({ type }) => type === kind)
      // A kind without notebooks gets no heading.
      if (shown.length === 0) return null
      return (
        <DropdownMenuGroup key={kind} label={heading}>
          {shown.map((notebook) => (
            <DropdownMenuItem
              key={notebook.guid}
              label={notebook.name}
              visual={<Icon glyph={NotebookGlyph} color="secondary" />}
              onClick={() => onSelect(notebook)}
            />
          ))}
        </DropdownMenuGroup>
      )
    })
  }
}
