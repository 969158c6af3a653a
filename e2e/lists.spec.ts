/*
 * Scrolls through folders by touch and checks which rows count as read, what survives a reload,
 * and how loading goes on after the network was gone. Both tests enter a folder through `open` and
 * then let new rows join while `scrollToEnd` runs again and again.
 */
import { expect, type Page } from '@playwright/test'
import { type App, test } from './app'

const unread = '.MobileEntry:not(.entry--read)'
const header = 44

async function open(app: App, folder: string) {
  await app.arrive('Today')
  const route = `collection/content/user/mira/category/${folder.toLowerCase()}`
  // `void` drops the promise, so `evaluate` returns at once and the wait is left to `arrive`. For
  // Kitchen the route ends in `category/kitchen`.
  await app.page.evaluate((route) => void corvane.service('tabsManager').askOpenPage(route), route)
  await app.arrive(folder)
}

const listUnread = (page: Page) =>
  page.locator(unread).evaluateAll((rows) => rows.map((row) => row.getAttribute('data-entry-id')))

const scrollToEnd = (page: Page) =>
  page.evaluate(() => {
    // Tabs that are hidden stay in the document, so the list is looked up in the one that shows.
    const list = document.querySelector('.TabContainer:not([hidden]) [data-pageelement="yes"]')
    list?.scrollTo(0, list.scrollHeight)
  })

test('exactly what has passed the header is read, also after a new start; at the end a pull leads on', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await open(app, 'Kitchen')
  await page.evaluate(() => corvane.service('preferences').setPreference('autoSelectOnScroll.mobile', 'yes'))
  await expect(page.locator(unread).nth(9)).toBeAttached()
  for (const _ of ['once', 'twice']) await app.drag({ x: 200, y: 700 }, { x: 200, y: 300 })
  const askFirstUnread = () =>
    page
      .locator(unread)
      .locator('.entry__title')
      .first()
      .evaluate((title) => title.getBoundingClientRect().top)
  // A title above 44 pixels that still counts as unread would mean that a row passed the header
  // without being marked.
  await expect.poll(askFirstUnread).toBeGreaterThanOrEqual(header)
  const left = await listUnread(page)
  expect(left.length).toBeGreaterThan(0)

  await page.reload()
  await open(app, 'Kitchen')
  // The comparison is by id and order, so a row that turned unread again would fail it as well.
  await expect.poll(() => listUnread(page)).toEqual(left)

  // One scroll may bring in further rows, which makes the list longer, so the whole sequence is
  // repeated until the end holds.
  await expect(async () => {
    await scrollToEnd(page)
    await expect(page.locator(unread)).toHaveCount(0, { timeout: 500 })
    // The last rows may still be joining the list, and it can be pulled only when it has come to rest.
    await page.waitForTimeout(900)
    await expect(page.getByText("You've reviewed")).toBeInViewport({ timeout: 500 })
  }).toPass()
  await app.drag({ x: 200, y: 600 }, { x: 200, y: 450 })
  await expect(page.getByRole('heading', { name: 'Kitchen' })).toHaveCount(0)
  await expect(page.locator(unread).first()).toBeVisible()
})

test('a folder whose next page does not come keeps what it has, and goes on when somebody wants it', async ({
  app,
  context,
  page,
}) => {
  await app.start('admin')
  await open(app, 'Science')
  const rows = page.locator('.MobileEntry')
  await expect(rows.nth(15)).toBeAttached()
  // The network goes before the scroll, so that the request for the next page is the one that
  // fails.
  await context.setOffline(true)
  const reload = page.getByRole('button', { name: 'Reload' })
  await expect(async () => {
    await scrollToEnd(page)
    await expect(reload).toBeVisible({ timeout: 500 })
  }).toPass()
  const count = await rows.count()
  await context.setOffline(false)
  await reload.tap()
  await expect.poll(() => rows.count()).toBeGreaterThan(count)
  await expect(reload).toHaveCount(0)
})
