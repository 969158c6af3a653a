import { type KeyboardEvent as KeyEvent, useEffect, useEffectEvent, useRef, useState } from 'react'
import { hasModifierKey } from '../../../model/dom/has-modifier-key'
import type { ListboxHandle } from './Listbox'
import { moveHighlight, takeKey } from './list-keys'
import type { SelectEntry } from './select-entries'
import { TypedText } from './typed-text'

interface Options<Item> {
  entries: SelectEntry<Item>[]
  /** The label of the choice. */
  value: string | undefined
  deselectable: boolean
  onChoose: (item?: Item) => void
  onToggle?: () => void
}

/** Opens and closes the list of a select, and leads through it by keyboard. */
export function useSelectList<Item>({ entries, value, deselectable, onChoose, onToggle }: Options<Item>) {
  const positions = entries.flatMap(({ isDivider }, position) => (isDivider ? [] : position))
  const [isOpen, setIsOpen] = useState(false)
  const [highlightedIndex, setHighlightedIndex] = useState(-1)
  const [typed] = useState(() => new TypedText())

  const listRef = useRef<ListboxHandle>(null)
  const enterList = useEffectEvent(() => {
    listRef.current?.setHighlightedIndex(highlightedIndex)
    listRef.current?.focusMenu()
  })
  useEffect(() => {
    if (isOpen) enterList()
  }, [isOpen])

  function open(index = positions.find((position) => entries[position]?.label === value) ?? -1) {
    setHighlightedIndex(index)
    setIsOpen(true)
  }

  function toggle(willOpen: boolean) {
    onToggle?.()
    if (willOpen) open()
    else close()
  }

  function close() {
    typed.clear()
    setIsOpen(false)
  }

  /** On the closed select. Enter and the space bar press the button anyway. */
  function onButtonKeyDown(event: KeyEvent<HTMLElement>) {
    const { altKey, key, repeat } = event
    if (isOpen || (hasModifierKey(event) && !(altKey && key === 'ArrowDown'))) return
    if (key === 'ArrowDown') toggle(true)
    else if (key === 'ArrowUp' || key === 'Home') open(positions[0])
    else if (key === 'End') {
      onToggle?.()
      open(positions.at(-1))
    } else if (key.length === 1 && key !== ' ' && !repeat) open(findByText(key))
    else return
    takeKey(event)
  }

  function onListKeyDown(event: KeyboardEvent) {
    const { altKey, key, repeat } = event
    const choosesByArrow = altKey && key === 'ArrowUp'
    if (hasModifierKey(event) && !choosesByArrow) return
    if (key === 'Enter' || key === ' ' || choosesByArrow) {
      event.preventDefault()
      // The key that has opened the list and is still held down chooses nothing.
      if (!repeat) choose()
    } else {
      const target = key.length === 1 ? findByText(key) : move(key)
      if (target === undefined) return
      takeKey(event)
      // Noted here as well: the next key may come before the list reports the change.
      setHighlightedIndex(target)
      listRef.current?.setHighlightedIndex(target)
    }
  }

  function choose() {
    const entry = entries[highlightedIndex]
    if (!entry) return
    onChoose(entry.item)
    close()
  }

  function move(key: string) {
    // With nothing highlighted, the arrow up begins at the end.
    const canLeave = deselectable && highlightedIndex >= 0
    return moveHighlight(key, { from: highlightedIndex, positions, deselectable: canLeave, loop: true })
  }

  function findByText(typedLetter: string) {
    const letter = typedLetter.toLowerCase()
    const { repeats, text } = typed.add(letter)
    const beginning = repeats > 0 ? letter : text
    const found = positions.filter((position) => entries[position]?.label.toLowerCase().startsWith(beginning))
    return found[repeats > 0 ? (repeats - 1) % found.length : 0] ?? positions[0]
  }

  return {
    isOpen,
    toggle,
    onButtonKeyDown,
    listProps: {
      ref: listRef,
      initialHighlightedIndex: highlightedIndex,
      onHighlightedIndexChange: setHighlightedIndex,
      onKeyDown: onListKeyDown,
    },
  }
}
