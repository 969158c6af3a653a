/*
 * Turns data into table rows. Each row first gets a key, then the keyed list passes through
 * `useLeavingRows`, which answers the rows to draw and whether each is arriving or leaving.
 * `DataRow` draws one of them, either as an empty placeholder or with the cells that the columns
 * render.
 */
import { cloneElement, useRef } from 'react'
import { classNames } from '../base/class-names'
import { useExit } from '../overlay/use-exit'
import { getCellLook, type PlacedColumn } from './placed-column'
import { TableRow } from './TableRow'
import { useIsInSight } from './use-is-in-sight'
import { type PresentRow, useLeavingRows } from './use-leaving-rows'
import { useRowMotion } from './use-row-motion'

export interface TableRowsProps<Row> {
  columns: readonly PlacedColumn[]
  data: readonly Row[]
  /** Rows grow when they come and shrink when they go. */
  animateRows?: boolean
  /** The table scrolls within this height, and draws rows when they first come into sight. */
  height?: number | string
  /** A property that tells rows apart, or a function that answers what does. */
  uniqueKey: string | ((row: Row) => string)
}

export function TableRows<Row extends object>({
  columns,
  data,
  animateRows = false,
  height,
  uniqueKey,
}: TableRowsProps<Row>) {
  const rows = data.map((row, index) => ({ row, key: getRowKey(row, index, uniqueKey) }))
  const presentRows = useLeavingRows(rows, animateRows)
  // `key` is taken out of the spread because React wants it given directly.
  return presentRows.map(({ key, ...presentRow }) => (
    <DataRow key={key} {...presentRow} columns={columns} height={height} />
  ))
}

/**
 * Only `undefined` falls back to the position: with the `uniqueKey` "id", a third row without an
 * id gets "id2". Such a key belongs to the place and not to the row, so it passes to another row
 * when the order changes. Other values become text, so 0 is "0".
 */
function getRowKey<Row extends object>(row: Row, index: number, uniqueKey: TableRowsProps<Row>['uniqueKey']) {
  if (typeof uniqueKey === 'function') return uniqueKey(row)
  const value = (row as Record<string, unknown>)[uniqueKey]
  return value === undefined ? `${uniqueKey}${index}` : String(value)
}

interface DataRowProps<Row>
  extends Omit<PresentRow<Row>, 'key'>,
    Pick<TableRowsProps<Row>, 'columns' | 'height'> {}

function DataRow<Row extends object>({
  columns,
  height,
  isArriving,
  isLeaving,
  onLeft,
  row,
}: DataRowProps<Row>) {
  const rowRef = useRef<HTMLTableRowElement>(null)
  // Sight matters only to a table with a `height`. The hooks stand before the early return below,
  // since React needs the same hooks in each render, and both kinds of row carry `rowRef`.
  const isInSight = useIsInSight(rowRef, height !== undefined)
  useRowMotion(rowRef, isArriving, isLeaving)
  useExit(isLeaving, rowRef, onLeft)

  if (!isInSight) {
    // A placeholder takes an eighth of the height: 50 pixels for 400, or `calc(50vh / 8)` for
    // "50vh". Without it, empty rows would collapse and many would come into sight at once.
    const roomForOne = typeof height === 'number' ? height / 8 : `calc(${height} / 8)`
    return <TableRow ref={rowRef} style={{ height: roomForOne }} />
  }
  // Selection is read from the row's own data, where a truthy `selected` property marks it.
  return (
    <TableRow ref={rowRef} selected={'selected' in row && Boolean(row.selected)}>
      {columns.map((placedColumn) => {
        const { id, cellRenderer, nonPrintable } = placedColumn.column
        const cell = cellRenderer(row as never)
        const { className, style } = getCellLook(placedColumn)
        // The column decides `style` and `nonPrintable`, which replace those of the rendered cell,
        // while class names are joined. A cell built on `TableCell` must pass all three on, or it
        // loses the column's width and pin.
        return cloneElement(cell, {
          key: id,
          className: classNames(cell.props.className, className),
          nonPrintable,
          style,
        })
      })}
    </TableRow>
  )
}
