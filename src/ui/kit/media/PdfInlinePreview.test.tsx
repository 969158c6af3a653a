/*
 * Covers the two states of the viewer, an embedded document and the link that replaces it, and
 * then the preview that shows the same address inline and in a modal.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { settings } from '../../../core/base/settings'
import { PdfInlinePreview } from './PdfInlinePreview'
import { PdfViewer } from './PdfViewer'

fakeServices()

test('a document that fails leaves a link to it; another one gets a viewer of its own', async () => {
  const { container, rerender } = await render(<PdfViewer url="https://a.test/one.pdf" fallback="Ask Ada" />)
  // Sent by hand, so the outcome doesn't hang on what the browser makes of the address. The
  // component listens on the element itself, which is why a plain DOM event reaches it.
  container.querySelector('object')?.dispatchEvent(new Event('error'))
  await expect.poll(() => container.querySelector('object')).toBeNull()
  const link = page.getByRole('link', { name: 'Download' })
  await expect.element(link).toHaveAttribute('href', 'https://a.test/one.pdf')
  await expect.element(link).toHaveAttribute('download', 'ArticleFromTandro.pdf')
  await expect.element(page.getByText('Ask Ada')).toBeVisible()

  await rerender(<PdfViewer url="https://a.test/two.pdf" />)
  // What is remembered is the address that failed, not a mere flag. `two.pdf` differs from it, so
  // the same mounted component draws an `object` again.
  expect(container.querySelector('object')).toHaveAttribute('data', 'https://a.test/two.pdf#view=FitH')
})

test('a document behind the proxy opens in a large window, too', async () => {
  // Has to be set before rendering, when the proxy's address is put together.
  settings.authBase = 'https://web.test'
  // The space and the query show that the whole address is encoded: `?x=1` becomes `%3Fx%3D1` and
  // stays within the `url` parameter.
  await render(<PdfInlinePreview useProxy title="Report" href="https://a.test/a report.pdf?x=1" />)
  await page.getByRole('button', { name: 'Open fullscreen PDF' }).click()
  // Looked up within the dialog, because the inline viewer has the same title.
  const viewer = page.getByRole('dialog', { name: 'Report' }).getByTitle('Report')
  await expect
    .element(viewer)
    .toHaveAttribute(
      'data',
      'https://web.test/edge-proxy/pdf?url=https%3A%2F%2Fa.test%2Fa%20report.pdf%3Fx%3D1#view=FitH',
    )
})
