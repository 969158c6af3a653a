/*
 * Checks in a real browser that the tooltip depends on whether the line overflows, since the
 * component measures laid-out widths. One rendered line is changed in width and then in text, and
 * hovered over each time.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { TruncationTooltip } from './TruncationTooltip'

fakeServices()

const tooltip = page.getByRole('tooltip')

const line = (text: string, width: number) => (
  <div style={{ width }}>
    <TruncationTooltip>{text}</TruncationTooltip>
  </div>
)

test('a tooltip has the whole text whenever the line is cut', async () => {
  const { container, rerender } = await render(line('Tidewright', 200))
  const text = page.elementLocator(container).getByText('Tidewright')

  await text.hover()
  // Time for a tooltip to open; without it the next check could pass merely because it came too
  // early.
  await new Promise((resolve) => setTimeout(resolve, 300))
  await expect.element(tooltip).not.toBeInTheDocument()
  await text.unhover()

  await rerender(line('Tidewright', 20))
  await text.hover()
  await expect.element(tooltip).toHaveTextContent('Tidewright')
  await text.unhover()
  await expect.element(tooltip).not.toBeInTheDocument()

  // Back at the first width, where the short text fitted, a longer one is cut.
  await rerender(line('Tidewright, the paper of the northern harbours', 200))
  await text.hover()
  await expect.element(tooltip).toHaveTextContent('harbours')
})
