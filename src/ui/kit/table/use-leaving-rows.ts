import { useEffect, useState } from 'react'

interface KeyedRow<Row> {
  key: string
  row: Row
}

export interface PresentRow<Row> extends KeyedRow<Row> {
  /** It was added after the table was first drawn. */
  isArriving: boolean
  isLeaving: boolean
  onLeft: () => void
}

/** The rows, and at their old places those that have been taken away and are still leaving. */
export function useLeavingRows<Row>(rows: KeyedRow<Row>[], isAnimated: boolean): PresentRow<Row>[] {
  const [isInitial, setIsInitial] = useState(true)
  useEffect(() => setIsInitial(false), [])

  const current = new Map(rows.map((row) => [row.key, row]))
  const keys = isAnimated ? rows.map(({ key }) => key).join('\n') : ''
  const [shown, setShown] = useState({ keys, rows })
  if (shown.keys !== keys) {
    const merged = [...rows]
    for (const [index, row] of shown.rows.entries()) if (!current.has(row.key)) merged.splice(index, 0, row)
    setShown({ keys, rows: merged })
  }

  const remove = (key: string) =>
    setShown((last) => ({ ...last, rows: last.rows.filter((row) => row.key !== key) }))
  if (!isAnimated) {
    return rows.map((row) => ({ ...row, isArriving: false, isLeaving: false, onLeft: () => {} }))
  }
  return shown.rows.map((last) => ({
    ...(current.get(last.key) ?? last),
    isArriving: !isInitial,
    isLeaving: !current.has(last.key),
    onLeft: () => remove(last.key),
  }))
}
