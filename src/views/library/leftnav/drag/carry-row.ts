import { ShortcutKeys } from '../../../../core/device/shortcut-keys'
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import { type DragRow, type DropPlace, findDropPlace } from './drag-rows'

/** Near the upper and the lower end of the list, in px, a row that is held there scrolls it. */
const SCROLL_ZONE = 72
const FASTEST_SCROLL = 14

interface CarriedRow {
  element: HTMLElement
  row: DragRow
  /** What scrolls. */
  list: HTMLElement
}

/**
 * Lets a copy of a row follow the finger that has pressed its handle, or the mouse, which `followFinger` doesn't know;
 * and shows where it would land. Answers how to put it back. So do the Escape key, a second finger, and the phone when
 * it takes the touch away.
 */
export function carryRow(
  { element, row, list }: CarriedRow,
  press: PointerEvent,
  onDrop: (place: DropPlace) => void,
): () => void {
  const copy = copyRow(element)
  list.after(copy)
  element.dataset.isDragged = ''

  let { clientY } = press
  let place: DropPlace | undefined
  const end = new AbortController()
  const { signal } = end

  const show = (next?: DropPlace) => {
    if (next?.row !== place?.row || next?.relation !== place?.relation) {
      if (place) hideDropPlace(place)
      if (next) showDropPlace(next, row)
    }
    place = next
  }
  // At each frame, because the list may also move below a finger that rests.
  const look = () => {
    if (signal.aborted) return
    const { left, width } = list.getBoundingClientRect()
    const speed = getScrollSpeed(list, clientY)
    // A handle may lie near the end already when it is pressed.
    if (speed * (clientY - press.clientY) > 0) list.scrollTop += speed
    show(findDropPlace(row, left + width / 2, clientY))
    requestAnimationFrame(look)
  }
  const putBack = () => {
    if (signal.aborted) return
    end.abort()
    show(undefined)
    copy.remove()
    delete element.dataset.isDragged
    corvane.service('shortcuts').unclaim(claimant, ShortcutKeys.close)
  }
  const claimant = { onShortcutKey: putBack }
  corvane.service('shortcuts').claim(claimant, ShortcutKeys.close)

  const onMove = (event: PointerEvent) => {
    if (event.pointerId !== press.pointerId) return
    clientY = event.clientY
    copy.style.translate = `0 ${clientY - press.clientY}px`
  }
  const onRelease = (event: PointerEvent) => {
    if (event.pointerId !== press.pointerId) return
    const landing = place
    putBack()
    if (landing) onDrop(landing)
  }
  addEventListener('pointermove', onMove, { signal })
  addEventListener('pointerup', onRelease, { signal })
  addEventListener('pointercancel', putBack, { signal })
  // Otherwise the browser takes a quick drop for a fling, and the next tap only stops the list.
  addEventListener('touchmove', (event) => event.preventDefault(), { passive: false, signal })
  // Later, because the `pointerdown` that has started the drag still bubbles.
  setTimeout(() => addEventListener('pointerdown', putBack, { capture: true, signal }))
  requestAnimationFrame(look)
  return putBack
}

/** Of a folder only its own line. It hangs at the right, where the finger is, and leaves the rows below in sight. */
function copyRow(element: HTMLElement): HTMLElement {
  const line = element.querySelector('.MobileLeftnavListRow') ?? element
  const { top, right } = line.getBoundingClientRect()
  const copy = line.cloneNode(true) as HTMLElement
  copy.classList.add('MobileLeftnavListRow--carried', 'floating')
  copy.inert = true
  Object.assign(copy.style, { top: `${top}px`, right: `${innerWidth - right}px` })
  return copy
}

function getScrollSpeed(list: HTMLElement, y: number): number {
  const { top, bottom } = list.getBoundingClientRect()
  const speedAt = (distance: number) => Math.min(1, Math.max(0, 1 - distance / SCROLL_ZONE)) * FASTEST_SCROLL
  return speedAt(bottom - y) - speedAt(y - top)
}

function showDropPlace({ row, relation }: DropPlace, dragged: DragRow) {
  if (dragged.type === LeftnavSectionKeys.feeds) row.setIsFeedDraggedOver(dragged.collectionId !== row.id)
  else row.setEdge(relation)
}

function hideDropPlace({ row }: DropPlace) {
  row.setEdge(undefined)
  row.setIsFeedDraggedOver(false)
}
