/*
 * Checks the wording on both sides of each threshold.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { FeedVelocity } from './FeedVelocity'

// Value and label are separate elements, so their joined text has no space between them.
test.each([
  [0.1, '1article per month'],
  [0.25, '1article per week'],
  [1.99, '1article per week'],
  [2, '2articles per week'],
  [2.1, '3articles per week'],
])('%d articles a week', async (velocity, text) => {
  const { container } = await render(<FeedVelocity velocity={velocity} />)
  expect(container).toHaveTextContent(text)
})
