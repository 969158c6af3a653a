import { type HTMLAttributes, type Ref, useEffect, useEffectEvent, useRef } from 'react'
import { classNames } from '../base/class-names'
import styles from './DragHandle.module.css'

interface DragHandleProps
  extends Pick<HTMLAttributes<HTMLElement>, 'className' | 'onMouseOut' | 'onMouseOver'> {
  ref?: Ref<HTMLDivElement>
  fixedPosition?: boolean
  isDragged: boolean
  /** Gets the distance since the last call, in whole pixels; to the right it is positive. */
  onDrag: (distance: number) => void
  onIsDraggedChange: (isDragged: boolean) => void
  showBorder?: boolean
  side?: 'left' | 'right'
}

/** The edge of a table's column, for making it wider or narrower. */
export function DragHandle({
  className,
  fixedPosition = false,
  isDragged,
  onDrag,
  onIsDraggedChange,
  showBorder = false,
  side,
  ...attributes
}: DragHandleProps) {
  const lastX = useRef(0)

  const drag = useEffectEvent((event: PointerEvent) => {
    event.preventDefault()
    const x = Math.round(event.clientX)
    onDrag(x - lastX.current)
    lastX.current = x
  })
  const drop = useEffectEvent(() => onIsDraggedChange(false))

  useEffect(() => {
    if (!isDragged) return
    const listening = new AbortController()
    const { signal } = listening
    addEventListener('pointermove', drag, { signal })
    addEventListener('pointerup', drop, { signal })
    addEventListener('pointercancel', drop, { signal })
    return () => listening.abort()
  }, [isDragged])

  return (
    <div
      {...attributes}
      className={classNames(
        styles.handle,
        fixedPosition && styles.fixed,
        isDragged && styles.dragged,
        showBorder && styles.bordered,
        side && styles[`side--${side}`],
        className,
      )}
      onPointerDown={(event) => {
        event.preventDefault()
        lastX.current = Math.round(event.clientX)
        onIsDraggedChange(true)
      }}
      // Otherwise a long press here would begin to move the whole column.
      onTouchStart={(event) => event.stopPropagation()}
    />
  )
}
