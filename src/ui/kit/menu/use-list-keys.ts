import { type RefObject, useEffect, useEffectEvent } from 'react'

const fields = 'input, textarea, select, [contenteditable]'
const buttons = 'a, button, [role="button"]'

/** Of the lists on the screen; the one that came last has the keys. */
const listeners: ((event: KeyboardEvent) => void)[] = []

/**
 * Hears the keys for a list wherever the focus is, but for those that a control outside has a use for itself.
 * A list that serves a text field hears those pressed in it, too.
 */
export function useListKeys(
  listRef: RefObject<HTMLElement | null>,
  onKey: (event: KeyboardEvent) => void,
  servesField: boolean,
) {
  const hear = useEffectEvent((event: KeyboardEvent) => {
    if (isForList(event, listRef.current, servesField)) onKey(event)
  })
  useEffect(() => {
    const beginning = performance.now()
    const onKeyDown = (event: KeyboardEvent) => {
      // The key that has brought the list here is still on its way.
      if (listeners.at(-1) === onKeyDown && event.timeStamp > beginning) hear(event)
    }
    listeners.push(onKeyDown)
    document.addEventListener('keydown', onKeyDown)
    return () => {
      listeners.splice(listeners.indexOf(onKeyDown), 1)
      document.removeEventListener('keydown', onKeyDown)
    }
  }, [])
}

function isForList({ key, target }: KeyboardEvent, list: HTMLElement | null, servesField: boolean) {
  // A dialog above takes everything below from the keyboard.
  if (!list || list.closest('[aria-hidden="true"], [inert]')) return false
  if (!(target instanceof Element) || list.contains(target)) return true
  if (target.closest(fields)) return servesField
  return !target.closest(buttons) || key.startsWith('Arrow')
}
