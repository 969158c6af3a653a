/*
 * Works on article rows by touch: swipes that save or mark as read, and the long press whose menu
 * marks the rows below. Rows are found by their title, and `findMiddle` brings them into view and
 * gives the height at which to touch. The number of rows left unread then shows where the marking
 * began.
 */
import { expect, type Locator, type Page } from '@playwright/test'
import { test } from './app'

const rowOf = (page: Page, title: string) => page.locator('.MobileEntry', { hasText: title }).first()

async function findMiddle(row: Locator) {
  await row.scrollIntoViewIfNeeded()
  const { y = 0, height = 0 } = (await row.boundingBox()) ?? {}
  // For a row at 100 that is 80 high this gives 140. It holds for the current scroll position, so
  // it is to be used right away.
  return y + height / 2
}

async function pressLong(page: Page, row: Locator) {
  const y = await findMiddle(row)
  // Playwright's touchscreen can tap but not hold, so the touch is sent through the DevTools
  // protocol, which ties this helper to Chromium.
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 200, y }] })
  // The finger stays down until the dialog is there; lifted sooner, it would be a tap.
  await expect(page.getByRole('dialog')).toBeVisible()
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

test('a swipe saves an article, and Read later has it', async ({ app, page }) => {
  const title = 'A town that painted its rooftops'
  await app.start('admin')
  await page.getByRole('tab', { name: 'Me' }).tap()
  const row = rowOf(page, title)
  await app.swipe(await findMiddle(row), 60, 180)
  await expect(row.locator('.metadata')).toContainText('Read later')
  await app.tab('Read later').tap()
  await expect(page.getByRole('heading', { name: title })).toBeVisible()
})

test('after "Mark below as read" the rows above still respond', async ({ app, page }) => {
  await app.start('admin')
  await page.getByRole('tab', { name: 'Me' }).tap()
  const rows = page.locator('#start .MobileEntry')
  const unread = page.locator('#start .MobileEntry:not(.entry--read)')
  // The titles below are read in one go, so enough rows must have come first.
  await expect.poll(() => rows.count()).toBeGreaterThan(5)
  const [first = '', , third = ''] = await unread.getByRole('heading').allTextContents()

  await pressLong(page, rowOf(page, third))
  const markBelow = page.getByRole('button', { name: 'Mark below as read' })
  // A toast covers the last row, and lets taps through.
  await page.evaluate(() => corvane.service('mobileToast').showMessage('Saved', { duration: Infinity }))
  await markBelow.tap()
  // The pressed row counts as below: with the third one pressed, the first two stay unread.
  await expect(unread).toHaveCount(2)
  // The leaving drawer still takes the touches.
  await expect(markBelow).toHaveCount(0)
  // This swipe goes leftward and marks the row as read, whereas the rightward one above saves.
  await app.swipe(await findMiddle(rowOf(page, first)), 330, 210)
  await expect(rowOf(page, first)).toHaveClass(/entry--read/)
})

test('under the most popular articles "Mark below as read" leaves what stands above, also on a second phone', async ({
  app,
  browser,
  page,
}) => {
  const folder = 'tandro://collection/content/user/mira/category/cities'
  const unread = '.TabContainer:not([hidden]) .MobileEntry:not(.entry--read)'
  await app.start('admin')
  await app.arrive('Today')
  await page.evaluate((link) => phone.openLink(link), folder)
  await app.arrive('Cities')
  const titles = page.locator(unread).getByRole('heading')
  await expect.poll(() => titles.count()).toBeGreaterThan(5)
  const [, , , fourth = ''] = await titles.allTextContents()
  await pressLong(page, rowOf(page, fourth))
  await page.getByRole('button', { name: 'Mark below as read' }).tap()
  // The confirmation is awaited before the second phone starts, as it might otherwise load the
  // folder too early.
  await expect(page.getByText('Marked as read.')).toBeVisible()

  // A page from `browser` gets a context of its own and shares no storage with the first, so what
  // it knows must come from the cloud.
  const secondPage = await browser.newPage()
  const secondPhone = app.on(secondPage)
  await secondPhone.start('admin')
  await secondPhone.arrive('Today')
  await secondPage.evaluate((link) => phone.openLink(link), folder)
  await secondPhone.arrive('Cities')
  // The fourth row was pressed, so three remain unread here too.
  await expect(secondPage.locator(unread)).toHaveCount(3)
  await expect(secondPage.getByText("You've reviewed")).toBeVisible()
})
