/*
 * Checks `computeColumnWidths` against fixed, least and percentage widths.
 */
import { expect, test } from 'vitest'
import { computeColumnWidths } from './column-widths'
import type { ColumnWidth } from './columns'

const fixed = (width: ColumnWidth) => ({ width })
const least = (minWidth: ColumnWidth) => ({ minWidth })

// In the first case 820 pixels remain for three columns, 273 each. The one that needs 600 takes
// it, and the other two share 220, so each has 110.
test.each([
  [1000, [fixed(180), least(96), least(96), least(600)], [180, 110, 110, 600]],
  [1000, [fixed(250), {}, {}], [250, 375, 375]],
  // Wider than the table.
  [300, [fixed(400), least(120), {}], [400, 120, 96]],
  [999, [least('25%'), fixed('33.5%'), least(500)], [249, 329, 500]],
])('%d pixels for %j are %j', (available, columns, widths) => {
  const named = columns.map((column, index) => ({ id: `column ${index}`, ...column }))
  expect(Object.values(computeColumnWidths(named, available))).toEqual(widths)
})
