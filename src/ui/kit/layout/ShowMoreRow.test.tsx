/*
 * Measures real rows in the browser, with things of a known width in a box of a known width. The
 * counts depend on the theme's gap and on the width of the button, so the theme is loaded. A
 * change of width takes effect only after a delay, and the tests have to wait for it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { ShowMoreRow } from './ShowMoreRow'

interface RowProps {
  count: number
  itemWidth?: number
  width?: number
}

/**
 * Each thing is an `i` element, which is what `countShown` looks for in the whole document.
 */
function Row({ count, itemWidth = 50, width = 300 }: RowProps) {
  return (
    <div style={{ width }}>
      <ShowMoreRow
        gap="s"
        childRenderArgs={Array.from({ length: count }, (_, place) => place)}
        childRenderer={(place) => <i style={{ display: 'block', width: itemWidth }}>{place}</i>}
      />
    </div>
  )
}

const countShown = () => document.querySelectorAll('i').length
const button = page.getByRole('button')

test.each([
  [{ count: 10 }, 3, '+7 more'],
  [{ count: 1500 }, 3, '+1K more'],
  [{ count: 10, itemWidth: 400 }, 1, '+9 more'],
])('a row of %j', async (row, shown, label) => {
  // With 1500 things the label counts 1500 - 3 = 1497, cut to 1K. Things of 400 do not fit at all,
  // yet one is shown and 9 are counted.
  const { container } = await render(<Row {...row} />)
  await expect.element(button).toHaveTextContent(label)
  expect(countShown()).toBe(shown)
  // Nothing may stick out of the box, not even the thing that is too wide.
  expect(container.firstElementChild?.scrollWidth).toBe(300)
})

test('a wider row shows more, and one with room for all no button', async () => {
  const { rerender } = await render(<Row count={10} />)
  await rerender(<Row count={10} width={380} />)
  await expect.element(button).toHaveTextContent('+5 more')
  await rerender(<Row count={4} width={380} />)
  await expect.element(button).not.toBeInTheDocument()
  expect(countShown()).toBe(4)
})

test('the button shows all and takes them back; a new width changes nothing meanwhile', async () => {
  const { rerender } = await render(<Row count={10} />)
  await button.click()
  await expect.element(button).toHaveTextContent('show less')
  await rerender(<Row count={10} width={380} />)
  // Longer than the 200 ms by which the row delays a new width, so the width has arrived and was
  // ignored.
  await new Promise((resolve) => setTimeout(resolve, 300))
  expect(countShown()).toBe(10)
  await button.click()
  // Closing measures for the width of 380; a count kept from before would say +7.
  await expect.element(button).toHaveTextContent('+5 more')
})
