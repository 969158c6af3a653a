/*
 * Checks the text that CommaDelimited builds from its children, its limit and its tail. The table
 * covers empty input, dropped nulls, the comma rule and a limit of 0; the last test opens the tail
 * with a click.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { CommaDelimited } from './CommaDelimited'

test.each([
  { items: [], limit: undefined, text: '' },
  { items: ['A'], limit: undefined, text: 'A' },
  { items: ['A', null, 'B'], limit: undefined, text: 'A and B' },
  { items: ['A', 'B', 'C'], limit: 3, text: 'A, B, and C' },
  { items: ['A', 'B', 'C', 'D', 'E'], limit: 2, text: 'A, B, and 3 more' },
  { items: ['A', 'B'], limit: 0, text: '' },
])('$items, at most $limit: "$text"', async ({ items, limit, text }) => {
  const { container } = await render(
    <CommaDelimited limit={limit} showLimitCount>
      {items}
    </CommaDelimited>,
  )
  // With five items and a limit of 2, three parts remain, "A", "B" and "3 more", hence both
  // commas.
  expect(container.textContent).toBe(text)
})

test('the tail shows the rest', async () => {
  const { container } = await render(
    <CommaDelimited limit={1} showLimitCount expandable>
      <b>A</b>
      <b>B</b>
      <b>C</b>
    </CommaDelimited>,
  )
  expect(container.textContent).toBe('A and 2 more')
  await page.getByRole('button', { name: '2 more' }).click()
  expect(container.textContent).toBe('A, B, and C')
})
