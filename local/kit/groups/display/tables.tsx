/*
 * Shows the sortable table in its states: filled, loading, loading more, empty, rearranged by the
 * user, and wider than the page. The tables share one set of columns and slices of one short list
 * of rules; the last sample brings its own columns, whose renderers ignore the row. Only the
 * lively table keeps state here, namely the order and widths of its columns and the number of its
 * rows, which the table reports back through callbacks.
 */
import { useState } from 'react'
import { Delete, Edit, Filter, Icon, Options } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { Badge } from '../../../../src/ui/kit/display/Badge'
import { CreatedByLine } from '../../../../src/ui/kit/table/CreatedByLine'
import { SortableTableColumn, TableColumn } from '../../../../src/ui/kit/table/columns'
import { HoverActionsCell } from '../../../../src/ui/kit/table/HoverActionsCell'
import { SortableTable } from '../../../../src/ui/kit/table/SortableTable'
import { TableCell } from '../../../../src/ui/kit/table/TableCell'
import { TableTitle } from '../../../../src/ui/kit/table/TableTitle'
import { TableTitleCell } from '../../../../src/ui/kit/table/TableTitleCell'
import { Samples } from '../../Samples'
import { longArabicName, longName } from '../../texts'

interface Rule {
  /**
   * Named by `uniqueKey` in the tables, so it must differ from row to row: it tells which row
   * stayed when the rows change or are sorted.
   */
  id: string
  label: string
  folder: string
  /**
   * Zero is a real value and is drawn as 0, since React leaves out null and booleans but not
   * numbers.
   */
  muted: number
  isPaused?: boolean
  /**
   * Read by none of the column renderers below; it reaches the table as part of the row data.
   */
  selected?: boolean
}

/**
 * Covers the cases the columns have to cope with: a paused rule, a count of zero, a selected row
 * and a right-to-left label. The lively table counts on there being three.
 */
const rules: Rule[] = [
  { id: 'a', label: 'parking', folder: 'Cities', muted: 128 },
  { id: 'b', label: 'horoscopes', folder: 'Oceans', muted: 4, isPaused: true },
  { id: 'c', label: 'الترام الأخير', folder: 'Cities', muted: 0, selected: true },
]
/**
 * Does nothing, but its presence counts: it gives the titles a click handler and the tables an
 * `onLoadMore` without any effect on the data.
 */
const press = () => {}

/**
 * Kept outside the components, so the elements stay the same between renders. `key` is for React,
 * as they sit in an array; `id` is the name that `columnOrder` and `columnWidths` use, so a
 * renamed id must be changed there as well. `sortProperty` has to be a field of `Rule`. The paused
 * suffix is added while drawing: 'horoscopes' appears as 'horoscopes (Paused)', but the data keep
 * the bare label.
 */
const columns = [
  <SortableTableColumn
    key="name"
    id="name"
    header="Name"
    sortProperty="label"
    initialSortDirection="asc"
    cellRenderer={({ isPaused, label }: Rule) => (
      <TableTitleCell
        visual={<Icon glyph={Filter} color="secondary" tiny />}
        title={
          <TableTitle muted={isPaused} onClick={press}>
            {isPaused ? `${label} (Paused)` : label}
          </TableTitle>
        }
        metadata={<CreatedByLine creator="Ada Fenwright" timestamp={Date.now()} />}
      />
    )}
  />,
  <SortableTableColumn
    key="muted"
    id="muted"
    header="Muted"
    width={108}
    sortProperty="muted"
    cellRenderer={({ muted }: Rule) => <TableCell align="right">{muted}</TableCell>}
  />,
  <TableColumn
    key="actions"
    id="actions"
    header="Do"
    headerInfo="Whatever you do here holds for the whole team"
    width={112}
    cellRenderer={() => (
      <HoverActionsCell>
        <Button
          importance="secondary"
          aria-label="Refine"
          iconStart={<Icon glyph={Edit} color="secondary" />}
        />
        <Button
          importance="tertiary"
          aria-label="More actions"
          iconStart={<Icon glyph={Options} color="secondary" />}
        />
      </HoverActionsCell>
    )}
  />,
]

export default function Tables() {
  // The three tables of the second group differ in data and flags: no rows with `loading` and two
  // placeholder rows, one row with `loadingMore`, and no rows without either flag, which is the
  // empty case. The wide table fixes the widths of two columns by id and leaves 'actions' to the
  // 112 of its own definition.
  return (
    <>
      <Samples name="SortableTable" note="a row is selected; the menu of a header sorts" layout="rows">
        <SortableTable data={rules} uniqueKey="id" margin="none">
          {columns}
        </SortableTable>
      </Samples>
      <Samples name="SortableTable" note="loading; loading more; empty" layout="rows">
        <SortableTable data={[]} uniqueKey="id" margin="none" loading loadingRowCount={2}>
          {columns}
        </SortableTable>
        <SortableTable
          data={rules.slice(0, 1)}
          uniqueKey="id"
          margin="none"
          hideHeader
          loadingMore
          onLoadMore={press}
        >
          {columns}
        </SortableTable>
        <SortableTable data={[]} uniqueKey="id" margin="none" hideHeader onLoadMore={press}>
          {columns}
        </SortableTable>
      </Samples>
      <Samples name="SortableTable" note="columns to move and resize; rows that come and go" layout="rows">
        <LivelyTable />
      </Samples>
      <Samples name="SortableTable" note="wider than the page, from edge to edge" layout="screen">
        <SortableTable
          columnWidths={{ name: 240, muted: 160 }}
          data={rules}
          uniqueKey="id"
          margin="none"
          scrollClipX="main-content"
        >
          {columns}
        </SortableTable>
      </Samples>
      <Samples name="TableCell, TableTitle, TableTitleCell" layout="rows">
        <SortableTable data={[{ id: 'a' }]} uniqueKey="id" margin="none" hideHeader>
          <TableColumn
            id="title"
            cellRenderer={() => (
              <TableTitleCell
                title={
                  <TableTitle
                    href="/kit"
                    showOpenButton
                    icon={<Icon glyph={Filter} color="secondary" />}
                    badge={<Badge>New</Badge>}
                  >
                    With a link
                  </TableTitle>
                }
                description={longName}
              />
            )}
          />
          <TableColumn
            id="cell"
            cellRenderer={() => (
              <TableCell
                verticalAlign="center"
                hoverButton={
                  <Button aria-label="Remove" iconStart={<Icon glyph={Delete} color="secondary" />} />
                }
              >
                {longArabicName}
              </TableCell>
            )}
          />
        </SortableTable>
      </Samples>
    </>
  )
}

function LivelyTable() {
  // Holds column ids, not positions, and must name the ids given in `columns`.
  const [columnOrder, setColumnOrder] = useState(['name', 'muted', 'actions'])
  // Undefined at first, so the table starts without widths from here; after a resize it holds
  // numbers by column id.
  const [columnWidths, setColumnWidths] = useState<Record<string, number>>()
  // The button walks it round: 2 % 3 + 1 is 3, 3 % 3 + 1 is 1, and 1 % 3 + 1 is 2 again. It
  // therefore stays between 1 and 3, so the slice never comes out empty, and rows are added and
  // taken away at the end of the list. The 3 has to follow the length of `rules`.
  const [count, setCount] = useState(2)
  return (
    <div>
      <Button importance="secondary" size="small" onClick={() => setCount((count % 3) + 1)}>
        Change the rows
      </Button>
      <SortableTable
        animateRows
        columnOrder={columnOrder}
        columnWidths={columnWidths}
        data={rules.slice(0, count)}
        draggable
        uniqueKey="id"
        onColumnOrderChange={setColumnOrder}
        onColumnWidthsChange={setColumnWidths}
      >
        {columns}
      </SortableTable>
    </div>
  )
}
