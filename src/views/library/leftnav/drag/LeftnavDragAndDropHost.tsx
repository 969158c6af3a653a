import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { VisuallyHidden } from '../../../../ui/kit/base/VisuallyHidden'
import { ConfirmationDrawer } from '../../../../ui/mobile/drawer/ConfirmationDrawer'
import { useOpenSheet } from '../LeftnavSheets'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import { CannotDrop } from './CannotDrop'
import { carryRow } from './carry-row'
import {
  type DraggedRow,
  type DragRow,
  type DropPlace,
  findDraggedRow,
  findNextPlace,
  findRow,
  listRowsOf,
} from './drag-rows'
import { dropRow } from './drop-row'

const HANDLE = '.MobileLeftnavListRow__handle'

/** Around the drawer's list: its rows are dragged by their handles, or moved by the arrow keys on them. */
export function LeftnavDragAndDropHost({ children }: { children: ReactNode }) {
  const hostRef = useRef<HTMLDivElement>(null)
  const isEditMode = useLeftnavEditMode()
  const openSheet = useOpenSheet()
  const [lastMove, setLastMove] = useState<string>()
  const [askedRow, setAskedRow] = useState<DragRow>()

  const drop = useEffectEvent((dragged: DragRow, place: DropPlace) => {
    const askConfirmDrop = (title: string, detail?: string) =>
      new Promise<boolean>((answer) =>
        openSheet((onClose) => (
          <ConfirmationDrawer
            title={title}
            description={detail}
            isDangerous={false}
            actionLabel="Confirm"
            onClick={() => answer(true)}
            onCloseDrawer={() => {
              // Without effect after a confirmation: a promise keeps its first answer.
              answer(false)
              onClose()
              setAskedRow(dragged)
            }}
          />
        )),
      )
    const openCannotDrop = () => openSheet((onClose) => <CannotDrop onClose={onClose} />)
    void dropRow(dragged, place, { askConfirmDrop, openCannotDrop })
  })

  useEffect(() => {
    const host = hostRef.current
    if (!host || !isEditMode) return
    let putBack = () => {}

    const onPointerDown = (event: PointerEvent) => {
      const dragged = findDragged(event)
      const list = getAutoScrollElement()
      if (!dragged || !list || !event.isPrimary || event.button !== 0) return
      putBack = carryRow({ ...dragged, list }, event, (place) => drop(dragged.row, place))
    }
    const onKeyDown = (event: KeyboardEvent) => {
      const direction = directions[event.key]
      const dragged = direction && findDragged(event)
      if (!dragged) return
      // Otherwise the key would also scroll the list.
      event.preventDefault()
      const place = findNextPlace(dragged.row, dragged.element, direction)
      if (!place) return
      setLastMove(describeMove(dragged, place))
      drop(dragged.row, place)
    }
    host.addEventListener('pointerdown', onPointerDown)
    host.addEventListener('keydown', onKeyDown)
    return () => {
      putBack()
      host.removeEventListener('pointerdown', onPointerDown)
      host.removeEventListener('keydown', onKeyDown)
    }
  }, [isEditMode])

  // The row was taken out of its place during the question, and has been mounted anew.
  useEffect(() => {
    if (!askedRow) return
    const focus = () => findRow(askedRow)?.querySelector<HTMLElement>(HANDLE)?.focus({ preventScroll: true })
    // After the question has given the focus back to what had it earlier.
    const frame = requestAnimationFrame(focus)
    return () => cancelAnimationFrame(frame)
  }, [askedRow])

  return (
    <>
      <div ref={hostRef}>{children}</div>
      <VisuallyHidden>
        <output>{lastMove}</output>
      </VisuallyHidden>
    </>
  )
}

const directions: Partial<Record<string, 'up' | 'down'>> = { ArrowUp: 'up', ArrowDown: 'down' }

function findDragged({ target }: Event) {
  const handle = target instanceof Element ? target.closest(HANDLE) : null
  return handle ? findDraggedRow(handle) : undefined
}

/** What scrolls while a row is held near its ends. */
function getAutoScrollElement(): HTMLElement | null {
  return document.getElementById('mobile-leftnav-list')
}

/** Read aloud. Any other move asks first, and so speaks for itself. */
function describeMove({ element, row }: DraggedRow, place: DropPlace): string | undefined {
  if (row.type !== place.row.type) return undefined
  const label = element.querySelector('.MobileLeftnavListRow__label')?.textContent
  const list = listRowsOf(row.type)
  return `${label}, ${list.indexOf(place.element) + 1} of ${list.length}`
}
