import { type RefObject, useLayoutEffect, useState } from 'react'

/** In pixels, or as a part of the screen's height. */
export type MenuHeight = number | `${number}vh`

const HIGHEST = 488
const rowSelector = ':is([role^="menuitem"], [role="option"])'

/** The greatest height of a list, for its style; it is there before the list shows. */
export function useFittedHeight(listRef: RefObject<HTMLElement | null>, maxHeight: MenuHeight | 'none') {
  const [height, setHeight] = useState<number>()
  useLayoutEffect(() => {
    const list = listRef.current
    setHeight(list && maxHeight !== 'none' ? fitMenuHeight(list, maxHeight) : undefined)
  }, [listRef, maxHeight])
  // A popover says how much room the screen has left.
  return height && `min(${height}px, var(--room, 100vh))`
}

/** The last row shows by half, to tell that there are more. */
function fitMenuHeight(list: HTMLElement, maxHeight: MenuHeight): number {
  const wished = typeof maxHeight === 'number' ? maxHeight : (parseFloat(maxHeight) / 100) * innerHeight
  const limit = Math.min(wished, HIGHEST)
  const { height: drawnHeight, top } = list.getBoundingClientRect()
  // A panel is drawn smaller than it is while it opens.
  const scale = drawnHeight / list.offsetHeight || 1
  const middles = [...list.querySelectorAll(rowSelector)].map((row) => {
    const rect = row.getBoundingClientRect()
    return Math.floor((rect.top - top + rect.height / 2) / scale)
  })
  const hiddenRow = middles.findIndex((middle) => middle > limit)
  return middles[hiddenRow - 1] ?? limit
}
