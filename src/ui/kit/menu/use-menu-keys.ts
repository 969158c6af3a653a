import { type FocusEvent, type KeyboardEvent, useRef, useState } from 'react'
import { hasModifierKey } from '../../../model/dom/has-modifier-key'
import { TypedText } from './typed-text'

const PAGE = 5
const rowSelector = '[role^="menuitem"][tabindex]'

const moves: Partial<Record<string, (from: number, last: number) => number>> = {
  ArrowDown: (from, last) => (from < last ? from + 1 : 0),
  ArrowUp: (from, last) => (from > 0 ? from - 1 : last),
  Home: () => 0,
  End: (_from, last) => last,
  PageDown: (from, last) => Math.min(from + PAGE, last),
  PageUp: (from) => Math.max(from - PAGE, 0),
}

/**
 * The keys of every menu. The focus itself goes from row to row, also to disabled ones; a menu is one stop of the
 * tab key, which leads to its first row.
 */
export function useMenuKeys() {
  const [typed] = useState(() => new TypedText())
  /** The row that the space bar is held on. */
  const heldRow = useRef<Element>(null)

  function onFocus({ currentTarget: menu, target }: FocusEvent<HTMLElement>) {
    if (target === menu) menu.querySelector<HTMLElement>(rowSelector)?.focus()
  }

  function onKeyDown(event: KeyboardEvent<HTMLElement>) {
    if (hasModifierKey(event)) return
    if (event.key === 'Tab') return stepOut(event.currentTarget)
    const rows = [...event.currentTarget.querySelectorAll<HTMLElement>(rowSelector)]
    const from = rows.indexOf(event.target as HTMLElement)
    const move = moves[event.key]
    if (move) rows[move(from, rows.length - 1)]?.focus()
    else if (event.key === 'Enter' || event.key === ' ') press(event, rows[from])
    else if (event.key.length === 1) findByText(rows, from, event.key.toLowerCase())?.focus()
    else return
    event.stopPropagation()
  }

  function press(event: KeyboardEvent<HTMLElement>, row: HTMLElement | undefined) {
    // Native buttons press themselves.
    if (!row || row instanceof HTMLButtonElement) return
    // Or the page would scroll, or the same key press what gets the focus now.
    event.preventDefault()
    if (event.key === ' ') heldRow.current = row
    else if (!event.repeat) row.click()
  }

  function onKeyUp(event: KeyboardEvent<HTMLElement>) {
    if (event.key !== ' ') return
    if (event.target === heldRow.current) (event.target as HTMLElement).click()
    heldRow.current = null
  }

  function findByText(rows: HTMLElement[], from: number, letter: string) {
    const { repeats, text } = typed.add(letter)
    // Further letters may still match the row that the first ones have found, so it is tried again.
    const next = text.length === 1 || repeats > 0 ? from + 1 : from
    const beginning = repeats > 0 ? letter : text
    return [...rows.slice(next), ...rows.slice(0, next)].find((row) =>
      row.textContent.trim().toLowerCase().startsWith(beginning),
    )
  }

  return { tabIndex: 0, onFocus, onKeyDown, onKeyUp }
}

/** Otherwise Shift+Tab would lead from a row to the menu's own element, and not out of the menu. */
function stepOut(menu: HTMLElement) {
  menu.tabIndex = -1
  setTimeout(() => {
    menu.tabIndex = 0
  })
}
