/*
 * Checks that Picture shows its background when the address works and a letter from alt when it
 * does not.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Picture } from './Picture'

const drawing = `<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 1 1'/>`

test('an address may hold brackets, quotes and backslashes', async () => {
  // The odd characters stand after the #, so they test the quoting of the address without changing
  // the drawing.
  const url = `data:image/svg+xml,${drawing}#(a)'b'"c"\\d`
  await render(<Picture url={url} alt="Tidewright" />)
  const picture = page.getByRole('img', { name: 'Tidewright' })
  expect(getComputedStyle(picture.element()).backgroundImage).toMatch(/^url\("data:.*\(a\)/)
  // Empty text means that no placeholder was rendered.
  await expect.element(picture).toHaveTextContent('')
})

test('a letter stands in for a picture that does not load, until there is another', async () => {
  const { rerender } = await render(<Picture url="data:image/png,broken" alt="منى" />)
  const picture = page.getByRole('img', { name: 'منى' })
  await expect.element(picture).toHaveTextContent('م')
  // A new address must clear the earlier failure.
  await rerender(<Picture url={`data:image/svg+xml,${drawing}`} alt="منى" />)
  await expect.element(picture).toHaveTextContent('')
})
