/*
 * Resizes the browser window to check the direction `Flex` takes at each width.
 */
import { afterAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Flex } from './Flex'

// The window keeps its last size, so it is put back afterwards.
afterAll(() => page.viewport(390, 844))

test('the narrowest direction that applies wins', async () => {
  const screen = await render(
    <Flex direction={{ tablet: 'row-reverse', phone: 'column' }} data-testid="flex">
      <span>one</span>
    </Flex>,
  )
  const directions: Record<number, string> = {}
  // One width on each side of both limits. At 543 both directions apply and `phone` wins.
  for (const width of [543, 544, 767, 768]) {
    await page.viewport(width, 844)
    directions[width] = getComputedStyle(screen.getByTestId('flex').element()).flexDirection
  }
  expect(directions).toEqual({ 543: 'column', 544: 'row-reverse', 767: 'row-reverse', 768: 'row' })
})
