/*
 * Turns a finished drag of a column header into a new column order, and hands the same order and
 * callback down by context, so that the menu options report their moves in the same way. It keeps
 * no order itself: the owner must pass the changed one back.
 */
import {
  closestCenter,
  DndContext,
  type DragEndEvent,
  MouseSensor,
  TouchSensor,
  useSensor,
  useSensors,
} from '@dnd-kit/core'
import { arrayMove } from '@dnd-kit/sortable'
import type { ContextType, ReactNode } from 'react'
import { ColumnReorderContext } from './header-context'

interface ColumnReorderProps extends NonNullable<ContextType<typeof ColumnReorderContext>> {
  children: ReactNode
}

/** Lets columns change places: by dragging their headers, or by the headers' menus. */
export function ColumnReorder({ children, ...reorder }: ColumnReorderProps) {
  const sensors = useSensors(
    // A finger that moves at once scrolls the table.
    useSensor(TouchSensor, { activationConstraint: { delay: 250, tolerance: 5 } }),
    useSensor(MouseSensor, { activationConstraint: { distance: 10 } }),
  )

  // With the order a, b, c, dropping a on c gives from 0 and to 2, hence b, c, a. A drop over
  // nothing looks up the text "undefined", gets -1 and changes nothing, as long as no column has
  // that id.
  function drop({ active, over }: DragEndEvent) {
    const { columnOrder, onColumnOrderChange } = reorder
    const from = columnOrder.indexOf(String(active.id))
    const to = columnOrder.indexOf(String(over?.id))
    if (from === to || from < 0 || to < 0) return
    onColumnOrderChange(arrayMove([...columnOrder], from, to), String(active.id))
  }

  return (
    <DndContext collisionDetection={closestCenter} sensors={sensors} onDragEnd={drop}>
      <ColumnReorderContext value={reorder}>{children}</ColumnReorderContext>
    </DndContext>
  )
}
