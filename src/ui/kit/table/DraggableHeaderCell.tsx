/*
 * Makes a table header cell the handle and the moving part of a column drag. It needs the
 * `DndContext` of `ColumnReorder` around it, whose `drop` looks up `columnId` in the column order,
 * so the two ids must be the same.
 */
import { useSortable } from '@dnd-kit/sortable'
import type { ThHTMLAttributes } from 'react'
import { classNames } from '../base/class-names'
import styles from './DraggableHeaderCell.module.css'

interface DraggableHeaderCellProps extends ThHTMLAttributes<HTMLTableCellElement> {
  columnId: string
}

/** A header that can be dragged to another place. By keyboard its menu moves it. */
export function DraggableHeaderCell({ className, columnId, style, ...attributes }: DraggableHeaderCellProps) {
  // Only x of the transform is used below, so the header slides along its row and never leaves it
  // up or down.
  const { isDragging, listeners, setNodeRef, transform } = useSortable({ id: columnId })
  return (
    <th
      {...attributes}
      {...listeners}
      ref={setNodeRef}
      className={classNames(styles.draggable, isDragging && styles.dragged, className)}
      style={{ ...style, translate: transform ? `${transform.x}px` : undefined }}
    />
  )
}
