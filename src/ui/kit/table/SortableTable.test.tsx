/*
 * Runs a `SortableTable` in a browser and checks its sorting, column order and widths, loading
 * rows and leaving rows. `Rules` plays the owner that keeps order and widths in state, and
 * `happened` logs in one list what the table reports, so that the order of the calls can be
 * checked too. `choose` works the header menus, and `read` returns the texts on the page by role.
 */
import { type ComponentProps, useState } from 'react'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { finger } from '../../motion/finger.testing'
import { Button } from '../base/Button'
import { SortableTableColumn, TableColumn } from './columns'
import { HoverActionsCell } from './HoverActionsCell'
import { SortableTable } from './SortableTable'
import { TableCell } from './TableCell'

interface Row {
  id: string
  label?: string
}

const rows: Row[] = [
  { id: '1', label: 'b' },
  { id: '2', label: 'A' },
  { id: '3', label: 'c' },
]
/**
 * Shared by all tests and written to by the callbacks in `Rules`, so it is emptied in place before
 * each test.
 */
const happened: unknown[] = []

beforeEach(() => {
  fakeServices()
  happened.length = 0
})

/**
 * Each column stands for one case: the first is sorted by the table, the second by its owner, the
 * third not at all. Props given by a test come last and win over the defaults.
 */
function Rules(props: Partial<ComponentProps<typeof SortableTable<Row>>>) {
  const [columnOrder, setColumnOrder] = useState(['name', 'count', 'actions'])
  const [columnWidths, setColumnWidths] = useState<Record<string, number>>()
  return (
    <div style={{ width: 600 }}>
      <SortableTable
        columnOrder={columnOrder}
        columnWidths={columnWidths}
        data={rows}
        draggable
        uniqueKey="id"
        onColumnOrderChange={setColumnOrder}
        onColumnWidthsChange={setColumnWidths}
        onSortedDataChange={(sorted) => happened.push(sorted.map(({ label }) => label).join(''))}
        {...props}
      >
        <SortableTableColumn
          id="name"
          header="Name"
          sortProperty="label"
          initialSortDirection="desc"
          cellRenderer={({ label }: Row) => <TableCell isRowHeader>{label}</TableCell>}
        />
        <SortableTableColumn
          id="count"
          header="Count"
          onSortColumn={(direction) => happened.push(direction)}
          cellRenderer={({ id }: Row) => <TableCell>{id}</TableCell>}
        />
        <TableColumn
          id="actions"
          header="Actions"
          width={150}
          cellRenderer={() => (
            <HoverActionsCell>
              <Button>Edit</Button>
              {null}
            </HoverActionsCell>
          )}
        />
      </SortableTable>
    </div>
  )
}

const read = (role: 'columnheader' | 'rowheader' | 'row') =>
  page
    .getByRole(role)
    .elements()
    .map(({ textContent }) => textContent)

async function choose(header: string, ...items: string[]) {
  // The items are then looked for on the whole page. They must match exactly, so that a longer
  // text with the same word in it is not clicked.
  await page.getByRole('columnheader', { name: header }).getByRole('button').click()
  for (const item of items) await page.getByText(item, { exact: true }).click()
}

test('a reader sorts by the menu of a column; what its owner sorts stays as it is given', async () => {
  await render(<Rules staticRows={[{ id: '0', label: 'z' }]} />)
  await expect.poll(() => read('rowheader')).toEqual(['z', 'c', 'b', 'A'])
  await choose('Name', 'Sort', 'Ascending')
  await expect.poll(() => read('rowheader')).toEqual(['z', 'A', 'b', 'c'])
  // This column has `onSortColumn`, so the table only marks it as sorted and shows the rows as
  // given: b, A, c. The static row z stays on top throughout.
  await choose('Count', 'Sort', 'Descending')
  await expect.poll(() => read('rowheader')).toEqual(['z', 'b', 'A', 'c'])
  await expect
    .element(page.getByRole('columnheader', { name: 'Count' }))
    .toHaveAttribute('aria-sort', 'descending')
  // The callback hears the direction before the rows are told, so "desc" stands before "bAc". The
  // static row is in none of the reports.
  expect(happened).toEqual(['cbA', 'Abc', 'desc', 'bAc'])
})

test('columns share the width, change places and get wider', async () => {
  const { container } = await render(<Rules />)
  const getWidths = () =>
    [...container.querySelectorAll('th[scope=col]')].map((cell) => (cell as HTMLElement).offsetWidth)
  // Of the 600px, 150 are declared by the last column; the other two share the remaining 450,
  // which makes 225 each.
  await expect.poll(getWidths).toEqual([225, 225, 150])
  await choose('Count', 'Move left')
  await expect.poll(() => read('columnheader')).toEqual(['Count', 'Name', 'Actions'])

  // On the line itself; a finger that rests there does not move the whole column.
  const pull = async (from: number, to: number) => {
    await finger.down(from + 1, 45)
    // Longer than the 250 ms after which a resting finger starts to drag a column, so a pull on
    // the line would move the column if the two were mixed up.
    await new Promise((resolve) => setTimeout(resolve, 300))
    await finger.move(to + 1, 45)
    await finger.up()
  }
  // Asks for 20px, but the column stops at 96. The other widths stay, as the table reports all
  // widths together and not just the changed one.
  await pull(225, 20)
  await expect.poll(getWidths).toEqual([96, 225, 150])
  await pull(96, 296)
  await expect.poll(getWidths).toEqual([296, 225, 150])
  expect(read('columnheader')).toEqual(['Count', 'Name', 'Actions'])
})

test.each<[string, Partial<ComponentProps<typeof Rules>>, string[]]>([
  ['empty', { data: [] }, ['This table is empty']],
  ['loading', { loading: true, loadingRowCount: 2, onLoadMore: () => {} }, ['', '', 'Load more']],
  [
    'loading more',
    { data: [{ id: '1', label: 'a' }], loadingMore: true, onLoadMore: () => {} },
    ['a1Edit', 'Loading more results', '', '', '', 'Load more'],
  ],
])('a table that is %s', async (_state, props, texts) => {
  // Without the header, the rows counted here are those of the body alone. Blank texts are the
  // placeholder rows, and "a1Edit" is the label, the id and the button of one row run together.
  const { container } = await render(<Rules {...props} hideHeader />)
  expect([...container.querySelectorAll('tr')].map(({ textContent }) => textContent)).toEqual(texts)
})

test('a row that is taken away leaves slowly; a new one is there at once', async () => {
  const { container, rerender } = await render(<Rules animateRows data={rows.slice(0, 2)} />)
  await rerender(<Rules animateRows data={rows.slice(1)} />)
  const countRows = () => container.querySelectorAll('tbody tr').length
  // The rows were b and A and are now c and A. For a while b is still there, which makes three; c
  // does not wait for it to go.
  expect(countRows()).toBe(3)
  await expect.poll(countRows).toBe(2)
  expect(read('rowheader')).toEqual(['c', 'A'])
})
