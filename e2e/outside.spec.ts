/*
 * Covers the ways in and out of the app: shared text, links, the consent page of another service,
 * and links in an article that belong to other programs. The `phone` object plays the device; it
 * delivers what comes in and records in `asked` what the app wanted opened.
 */
import { expect } from '@playwright/test'
import { test } from './app'

test('a page shared in from another app goes onto a board', async ({ app, page }) => {
  await app.start('admin')
  await expect(app.tab('Start')).toBeVisible()
  // The address sits among other words and carries a fragment, so the app has to pick it out of
  // the text.
  await page.evaluate(() => phone.shareText('Read this: https://quay.example/the-last-ferry#top'))
  await app.arrive('Save to Board')
  const board = page.locator('.SaveEntryPageBoards').getByRole('button', { name: 'Sunday reads' })
  await board.tap()
  await expect(board).toContainText('Saved')
  await page.getByRole('button', { name: 'Done' }).tap()

  // The board is opened anew by a link, so the saved page is looked for in the board and not in
  // the saving form.
  await page.evaluate(() => phone.openLink('tandro://board/content/user/mira/tag/sunday'))
  await expect(page.getByText('quay.example').first()).toBeVisible()
})

test('a service is connected once its owner has agreed, not before', async ({ app, page }) => {
  await app.start('loner')
  await expect(app.tab('Start')).toBeVisible()
  await page.evaluate(() => phone.openLink('tandro://integrations'))
  const consent = page.frameLocator('iframe')
  const connect = page.getByRole('button', { name: 'Connect to Evernote' })
  await connect.tap()
  await consent.getByRole('button', { name: 'Don’t allow' }).tap()
  await expect(page.getByRole('alert')).toHaveText('Failed to connect to Evernote')

  // The same button is used again, so a refusal must leave the service unconnected and free to be
  // tried once more.
  await connect.tap()
  // Without `exact` the name would also match the refusing button, which contains the same word.
  await consent.getByRole('button', { name: 'Allow', exact: true }).tap()
  await expect(page.getByText('Connected to Evernote')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Disconnect from Evernote' })).toBeVisible()
})

test('mails and calls in an article leave the app, with the browser that is set from the start', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await app.openArticle('loose-ends/table+1:0=')
  for (const name of ['mail', 'phone']) {
    await page.getByRole('link', { name, exact: true }).tap()
    // Each link brings up something to cancel, which has to go before the next link can be tapped.
    await page.getByRole('button', { name: 'Cancel' }).tap()
  }
  // The whole list is compared, so an extra or repeated opening would fail too. The encoded spaces
  // and plus sign must reach the device unchanged.
  expect(await page.evaluate(() => phone.asked.opened)).toEqual([
    { url: 'mailto:tides@looseends.example?subject=High%20water', browser: 'system' },
    { url: 'tel:+49%2030%201234', browser: 'system' },
  ])
  await page.getByRole('link', { name: 'text message' }).tap()
  await expect(page.getByRole('alert')).toHaveText('Invalid url')
})
