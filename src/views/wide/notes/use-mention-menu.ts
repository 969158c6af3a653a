import { useEffect, useId, useImperativeHandle, useRef, useState } from 'react'
import { scrollIntoViewIfNeeded } from '../../../model/dom/scroll-into-view'
import { handleListKey, takeKey } from '../../../ui/kit/menu/list-keys'
import { useCloseKeyClaim } from '../../../ui/kit/overlay/use-close-key-claim'
import type { MentionItem, MentionMenuProps } from './mention-extension'

interface MentionMenuKeys {
  /** The arrow keys wrap around at both ends. */
  loop?: boolean
  /** The Tab key also chooses a row. */
  usesTab?: boolean
}

/** Handles the keys of a menu while the focus stays in the text. */
export function useMentionMenu(
  { command, editor, items, query, ref }: MentionMenuProps,
  { loop = false, usesTab = false }: MentionMenuKeys,
) {
  const [highlighted, setHighlighted] = useState({ query, place: 0 })
  const place = highlighted.query === query && highlighted.place < items.length ? highlighted.place : 0
  const highlight = (next: number) => setHighlighted({ query, place: next })
  useCloseKeyClaim(true)

  useImperativeHandle(ref, () => ({
    onKeyDown(event) {
      const item = items[place]
      if (!item) return false
      if (usesTab && event.key === 'Tab' && !event.shiftKey) {
        takeKey(event)
        command(item)
        return true
      }
      return handleListKey(event, {
        from: place,
        loop,
        positions: [...items.keys()],
        onChoose: () => command(item),
        onHighlight: highlight,
      })
    },
  }))

  const id = useId()
  const highlightedId = items[place] && `${id}-${place}`
  const lastPlace = useRef(0)
  useEffect(() => {
    if (!highlightedId) return
    scrollIntoViewIfNeeded(document.getElementById(highlightedId), place === 0 || place < lastPlace.current)
    lastPlace.current = place
    // Screen readers announce the highlighted row although the focus is in the text.
    const { dom } = editor.view
    dom.setAttribute('aria-activedescendant', highlightedId)
    return () => dom.removeAttribute('aria-activedescendant')
  }, [editor, highlightedId, place])

  return (item: MentionItem, itemPlace: number) => ({
    id: `${id}-${itemPlace}`,
    role: 'menuitem',
    className: itemPlace === place ? 'MentionMenu__item--highlighted' : undefined,
    onClick() {
      command(item)
      addEventListener('click', ignoreRepeated, { capture: true, once: true })
    },
    // Browsers also fire this event, without any movement, when the menu opens under a resting mouse.
    onMouseMove({ movementX, movementY }: { movementX: number; movementY: number }) {
      if (movementX || movementY) highlight(itemPlace)
    },
  })
}

/** The second click of a double click would hit what was below the menu, such as the button that discards the text. */
function ignoreRepeated(event: MouseEvent) {
  if (event.detail < 2) return
  event.preventDefault()
  event.stopPropagation()
}
