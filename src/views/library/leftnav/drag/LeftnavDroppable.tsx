/*
 * Wraps a row in the element by which drag and drop finds it, and turns the state of a drag into
 * classes. The hook gets the element's ref, the row's data and both setters; whatever they are set
 * to is drawn at the next render.
 */
import { type ReactNode, useRef, useState } from 'react'
import { classNames } from '../../../../ui/kit/base/class-names'
import type { DragRow, Edge } from './drag-rows'
import './LeftnavDroppable.css'
import { useLeftnavDragAndDrop } from './use-leftnav-drag-and-drop'

interface LeftnavDroppableProps extends Pick<DragRow, 'collectionId' | 'id' | 'type'> {
  children: ReactNode
  className?: string
  isDragDisabled?: boolean
  isDropDisabled?: boolean
}

/** Around a row that can be dragged or dropped on: shows where the dragged one would land. */
export function LeftnavDroppable({ children, className, isDragDisabled, ...row }: LeftnavDroppableProps) {
  const elementRef = useRef<HTMLDivElement>(null)
  // Undefined while nothing would land here; 'top' gives the class `LeftnavDroppable--top`.
  const [edge, setEdge] = useState<Edge>()
  const [isDraggedOver, setIsFeedDraggedOver] = useState(false)
  // `row` holds the props not named above, and so brings `isDropDisabled` along.
  useLeftnavDragAndDrop({ ...row, elementRef, isDisabled: isDragDisabled, setEdge, setIsFeedDraggedOver })
  return (
    <div
      ref={elementRef}
      className={classNames(
        'LeftnavDroppable',
        isDraggedOver && 'LeftnavDroppable--dragged-over',
        edge && `LeftnavDroppable--${edge}`,
        className,
      )}
    >
      {children}
    </div>
  )
}
