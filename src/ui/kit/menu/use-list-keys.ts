import { type RefObject, useEffect, useEffectEvent } from 'react'

const fields = 'input, textarea, select, [contenteditable]'
const buttons = 'a, button, [role="button"]'

type ListRef = RefObject<HTMLElement | null>

/** The one that came last has the keys. */
const lists: ListRef[] = []

/**
 * Hears the keys for a list wherever the focus is, but for those that a control outside has a use for itself.
 * A list that serves a text field hears those pressed in it, too.
 */
export function useListKeys(listRef: ListRef, onKey: (event: KeyboardEvent) => void, servesField: boolean) {
  const hear = useEffectEvent((event: KeyboardEvent) => {
    if (listRef.current && isForList(event, listRef.current, servesField)) onKey(event)
  })
  useEffect(() => {
    const beginning = performance.now()
    const onKeyDown = (event: KeyboardEvent) => {
      // Not the key press that has opened the list: its event still bubbles.
      if (lists.findLast(isInReach) === listRef && event.timeStamp > beginning) hear(event)
    }
    lists.push(listRef)
    document.addEventListener('keydown', onKeyDown)
    return () => {
      lists.splice(lists.indexOf(listRef), 1)
      document.removeEventListener('keydown', onKeyDown)
    }
  }, [listRef])
}

/** Not on a page or in a tab that is covered, nor below a dialog or a popover. */
function isInReach({ current: list }: ListRef) {
  return list && !list.closest('[aria-hidden="true"], [data-floating-ui-inert], [hidden], [inert]')
}

function isForList({ key, target }: KeyboardEvent, list: HTMLElement, servesField: boolean) {
  if (!(target instanceof Element) || list.contains(target)) return true
  if (target.closest(fields)) return servesField
  return !target.closest(buttons) || key.startsWith('Arrow')
}
