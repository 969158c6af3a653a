/*
 * Changes the three settings in the drawer by click and keyboard and reads them back from the
 * preferences, then goes the other way: a preference set outside has to show in the drawer.
 */
import { expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../../local/cloud/start-in-browser.testing'
import '../../../../ui/theme/theme.css'
import { CustomFontDrawer } from './CustomFontDrawer'

test('theme, text size and font are the reader’s at once, wherever they are chosen', async () => {
  const cloud = await startInBrowser('admin')
  onTestFinished(() => cloud.stop())
  const preferences = corvane.service('preferences')
  const read = () =>
    (['theme.mobile', 'tandro_text_size', 'entryFontFamily'] as const).map((name) =>
      preferences.getPreference(name),
    )
  // The container is drawn first, so that it is in the document before the drawer looks for it.
  const { rerender } = await render(<div id="drawer-container" />)
  await rerender(
    <>
      <div id="drawer-container" />
      <CustomFontDrawer />
    </>,
  )
  await page.getByRole('button', { name: 'Night' }).click()
  const size = page.getByRole('slider', { name: 'Text size' })
  // Step 2 is "medium"; one arrow to the right makes it 3, "large".
  await expect.element(size).toHaveValue('2')
  ;(size.element() as HTMLElement).focus()
  await userEvent.keyboard('{ArrowRight}')
  await page.getByRole('button', { name: 'Inter' }).click()
  expect(read()).toEqual(['black', 'large', 'inter'])

  // Set past the drawer, whose buttons must follow without a click.
  preferences.setPreference('entryFontFamily', 'notosans')
  await expect
    .element(page.getByRole('button', { name: 'Noto Sans' }))
    .toHaveAttribute('aria-pressed', 'true')
  await expect.element(page.getByRole('button', { name: 'Inter' })).toHaveAttribute('aria-pressed', 'false')
})
