/*
 * Checks where `SectionHeader` puts its parts with and without a row of filters. The parts are `i`
 * elements, so their texts in document order show the layout.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { SectionTitle } from './Heading'
import { SectionHeader } from './SectionHeader'

const parts = {
  heading: <SectionTitle tagName="h2">Sources</SectionTitle>,
  search: <i>search</i>,
  sort: <i>sort</i>,
}

test('search and sort stand among the actions, or in the row of filters where there is one', async () => {
  const screen = await render(<SectionHeader {...parts} actions={<i>add</i>} moreAction={<i>more</i>} />)
  const readAll = () => [...screen.container.querySelectorAll('i')].map((part) => part.textContent)
  expect(readAll()).toEqual(['sort', 'add', 'search', 'more'])

  // With filters, search and sort move below the actions and also swap places.
  await screen.rerender(<SectionHeader {...parts} moreAction={<i>more</i>} filters={<i>unread</i>} />)
  expect(readAll()).toEqual(['more', 'search', 'sort', 'unread'])
})
