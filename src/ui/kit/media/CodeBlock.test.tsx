/*
 * Checks in a browser that the button for the full code depends on the measured height, and that
 * colouring adds markup around the text without altering it. Both tests render again with other
 * code in the same component, since stale measurements or stale colours would show there.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { CodeBlock, DarkCodeBlock } from './CodeBlock'

fakeServices()

/**
 * Numbers from zero, one to a line: `lines(11)` ends in 10, which is the ending looked for in the
 * modal.
 */
const lines = (count: number) => Array.from({ length: count }, (_, index) => index).join('\n')
const expand = page.getByRole('button', { name: 'Expand' })

test('an eleventh line brings the button that shows all', async () => {
  const { rerender } = await render(<CodeBlock code={lines(10)} modalTitle="Article metadata" />)
  await expect.element(expand).not.toBeInTheDocument()
  await rerender(<CodeBlock code={lines(11)} modalTitle="Article metadata" />)
  await expand.click()
  const modal = page.getByRole('dialog', { name: 'Article metadata' })
  await expect.element(modal).toHaveTextContent(/10$/)
  await modal.getByRole('button', { name: 'Close' }).click()
  await expect.element(modal).not.toBeInTheDocument()
})

test('colours follow the code and change no letter of it', async () => {
  const code = '{"title": "<b>Trams</b> & \\"bread\\""}'
  const { container, rerender } = await render(<DarkCodeBlock code={code} language="json" modalTitle="" />)
  // The colouring module is imported on demand, so the first render is plain and the colours have
  // to be waited for.
  await expect.poll(() => container.querySelector('.hljs-attr')?.textContent).toBe('"title"')
  // `textContent` gives the text with its entities resolved, so equality means that tags and
  // ampersands of the code were shown as text.
  expect(container.textContent).toBe(code)
  await rerender(<DarkCodeBlock code="<b>1</b>" language="xml" modalTitle="" />)
  await expect.poll(() => container.querySelector('.hljs-name')?.textContent).toBe('b')
  await rerender(<DarkCodeBlock code="b = 1" language="toml" modalTitle="" />)
  // Needs no waiting: the markup kept from before belongs to other code and is passed over in the
  // same render.
  expect(container.textContent).toBe('b = 1')
})
