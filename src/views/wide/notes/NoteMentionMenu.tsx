import { useEffect, useId, useImperativeHandle, useState } from 'react'
import { BaseMenuItem } from '../../../ui/kit/menu/BaseMenuItem'
import { handleListKey } from '../../../ui/kit/menu/list-keys'
import { MenuList } from '../../../ui/kit/menu/MenuList'
import { useCloseKeyClaim } from '../../../ui/kit/overlay/use-close-key-claim'
import type { MentionMenuProps } from './mention-extension'
import './NoteMentionMenu.css'

/** Whom a note can mention, below what has been typed. */
export function NoteMentionMenu({ command, editor, items, loading, query, ref }: MentionMenuProps) {
  const [highlighted, setHighlighted] = useState({ query, place: 0 })
  const place = highlighted.query === query && highlighted.place < items.length ? highlighted.place : 0
  const highlight = (next: number) => setHighlighted({ query, place: next })
  useCloseKeyClaim(true)

  // Screen readers hear of it while the text has the focus.
  const id = useId()
  const highlightedId = items[place] && `${id}-${place}`
  useEffect(() => {
    if (!highlightedId) return
    const { dom } = editor.view
    dom.setAttribute('aria-activedescendant', highlightedId)
    return () => dom.removeAttribute('aria-activedescendant')
  }, [editor, highlightedId])

  useImperativeHandle(ref, () => ({
    onKeyDown(event) {
      if (items.length === 0) return false
      return handleListKey(event, {
        from: place,
        loop: true,
        positions: [...items.keys()],
        onChoose: () => items[place] && command(items[place]),
        onHighlight: highlight,
      })
    },
  }))

  // Whoever writes on behind a blank, or a number, has not meant to mention anybody.
  if (items.length === 0 && /\s|^\d+$/.test(query)) return null
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the text keeps the focus
    <div
      className="NoteMentionMenu floating"
      onMouseDown={(event) => {
        event.preventDefault()
        event.stopPropagation()
      }}
    >
      <MenuList role="menu" aria-label="Mention" minWidth={200}>
        {items.length === 0 && (
          <BaseMenuItem role="menuitem" disabled aria-label={loading ? undefined : 'No mention matches'}>
            {loading ? 'Loading …' : 'No results'}
          </BaseMenuItem>
        )}
        {items.map((item, itemPlace) => (
          <BaseMenuItem
            key={item.label}
            id={`${id}-${itemPlace}`}
            role="menuitem"
            aria-label={`Add mention ${item.label}`}
            className={itemPlace === place ? 'NoteMentionMenu__item--highlighted' : undefined}
            onClick={() => command(item)}
            // A menu that opens below the pointer has not been pointed at.
            onMouseMove={({ movementX, movementY }) => {
              if (movementX || movementY) highlight(itemPlace)
            }}
          >
            {item.label}
          </BaseMenuItem>
        ))}
      </MenuList>
    </div>
  )
}
