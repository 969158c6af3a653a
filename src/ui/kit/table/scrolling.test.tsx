/*
 * Draws 60 rows in three columns of 300 pixels in a browser page and checks what stands where
 * after scrolling. The first test lets a page element of 500 × 300 pixels scroll around the table,
 * the second gives the table a height of its own. Positions are polled, because layout follows a
 * scroll or a new window size only after a while.
 */
import { useRef } from 'react'
import { afterEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { TableColumn } from './columns'
import { TableScrollContext } from './header-context'
import { TableCell } from './TableCell'
import { TableWrapper } from './TableWrapper'

fakeServices()
// The window size outlasts a test, so it is set back for whatever runs next.
afterEach(() => page.viewport(390, 844))

const rows = Array.from({ length: 60 }, (_, index) => ({ id: `row ${index}` }))
const columns = ['a', 'b', 'c'].map((name) => (
  <TableColumn
    key={name}
    id={name}
    header={name}
    width={300}
    cellRenderer={({ id }: { id: string }) => <TableCell>{id}</TableCell>}
  />
))

/** A page of 500 × 300 pixels, which scrolls. */
function Page() {
  const scrollElement = useRef<HTMLDivElement>(null)
  return (
    <div ref={scrollElement} data-testid="page" style={{ width: 500, height: 300, overflow: 'hidden auto' }}>
      <TableScrollContext value={{ offsetTop: 0, scrollElement }}>
        <TableWrapper data={rows} margin="none" pinnedColumn="a" scrollClipX="main-content" uniqueKey="id">
          {columns}
        </TableWrapper>
      </TableScrollContext>
    </div>
  )
}

test('in a wide window the pinned column and the header stay while the rest is scrolled away', async () => {
  await page.viewport(1300, 600)
  const { container } = await render(<Page />)
  // Measures afresh at each poll. Places count through the whole table: with three columns, `td` 0
  // and 1 are the first two cells of the first row.
  const getX = (place: number, cells = 'td') =>
    container.querySelectorAll(cells)[place]?.getBoundingClientRect().x
  const start = container.getBoundingClientRect().x + 16
  await expect.poll(() => [getX(0), getX(1)]).toEqual([start, start + 300])

  page.getByTestId('page').element().scrollTop = 200
  container.querySelector('[class*="viewport"]')?.scrollBy(100, 0)
  // Scrolled by 100, column b moves from start + 300 to start + 200 and slides under a, which
  // keeps its place.
  await expect.poll(() => [getX(0), getX(1)]).toEqual([start, start + 200])
  const header = page.getByRole('columnheader', { name: 'a' })
  await expect.poll(() => header.element().getBoundingClientRect().top).toBe(0)
  // Header cells 3 and 4 belong to a second set of three. They have to follow the sideways scroll
  // just as the body cells do.
  await expect.poll(() => [getX(3, 'th'), getX(4, 'th')]).toEqual([start, start + 200])

  await page.viewport(1200, 600)
  // In the narrower window column a is no longer pinned, so the 100 pixels scrolled before now
  // carry it along.
  await expect.poll(() => getX(0)).toBe(start - 100)
})

test('a table of a fixed height draws rows when they come into sight', async () => {
  const { container } = await render(
    <TableWrapper data={rows} height={300} uniqueKey="id">
      {columns}
    </TableWrapper>,
  )
  // Each id is drawn in three cells, hence `first()`. Below, `exact` keeps "row 1" from matching
  // "row 10" too.
  const last = page.getByText('row 59').first()
  await expect.element(page.getByText('row 1', { exact: true }).first()).toBeVisible()
  await expect.element(last).not.toBeInTheDocument()
  // More than the rows need: the browser stops at the end, where row 59 is.
  container.querySelector('table')?.parentElement?.scrollBy(0, 9000)
  await expect.element(last).toBeVisible()
})
