/*
 * Drives the app in a browser, signed in as `admin`, through pages that lie beside the main list
 * of articles. One test follows a single keyword alert from a search through its folder, a change
 * of title and keyword, and a reload, ending in the drawer. The other walks a table of routes and
 * texts in both themes, opens each route by a link and expects an empty list of access faults. The
 * two share no state beyond what `./app` sets up.
 */
import { expect } from '@playwright/test'
import { listAccessFaults } from './access'
import { findButton, test } from './app'

test('words that no source has become a keyword alert, which stands in the drawer under its latest name', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await app.tab('Discover').tap()
  await page.getByRole('searchbox').fill('ferry timetable')
  await page.getByRole('searchbox').press('Enter')
  await findButton(page, 'Try a Keyword Alert').tap()
  await app.arrive('ferry timetable')
  await findButton(page, 'Follow').tap()
  await app.arrive('Select Folder')
  await findButton(page, 'Kitchen').tap()
  await expect(findButton(page, 'Kitchen Added')).toBeVisible()
  await findButton(page, 'Done').tap()
  await app.arrive('ferry timetable')

  await findButton(page, 'More options').tap()
  await findButton(page, 'Update keyword').tap()
  await app.arrive('Update Keyword Alert')
  await page.getByLabel('Display title').fill('Baking')
  await page.getByLabel('Keyword').fill('flatbread')
  await expect(page.getByText('Flatbread from a pan, without yeast')).toBeVisible()
  await findButton(page, 'Update').tap()
  // The page below now belongs to the new alert, which has taken the old one's place.
  await app.arrive('Customize Feed')
  await expect(findButton(page, 'Update keyword')).toBeVisible()
  await findButton(page, 'Done').tap()
  await app.arrive('Baking')

  // The reload drops what the page held in memory, so the drawer has to show the alert as it was
  // stored.
  await page.reload()
  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Feeds of Kitchen' }).tap()
  await page.getByRole('button', { name: '1 more feed' }).tap()
  const drawer = page.locator('.MobileLeftnav')
  await expect(drawer.getByRole('button', { name: 'Baking', exact: true })).toBeVisible()
  await expect(drawer.getByText('ferry timetable')).toHaveCount(0)
})

test('the pages beside Discover can be seen, heard and reached by everybody', async ({ app, page }) => {
  await app.start('admin')
  await expect(app.tab('More')).toBeVisible()
  // This id is full of slashes and has a question mark, so it is encoded below to stay one part of
  // the route; its `sea%20wall` becomes `sea%2520wall`.
  const alert = 'feed/https://news.google.com/news/rss/search/section/q/sea%20wall/sea%20wall?ned=us'
  const pages = [
    ['discoverBoards', 'Pier'],
    ['discoverCollections', 'Small shops'],
    ['starterKit/securityNews', 'Copperfold'],
    [`editKeywordAlert/${encodeURIComponent(alert)}`, 'Why the new sea wall has holes in it'],
    ['support', 'Go mobile'],
  ] as const
  for (const theme of ['white', 'black'] as const) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    await expect(page.locator(theme === 'white' ? '.theme--day' : '.theme--night').first()).toBeVisible()
    for (const [route, text] of pages) {
      await page.evaluate((link) => phone.openLink(link), `tandro://${route}`)
      await expect(page.locator('.TabsContainer').getByText(text, { exact: true })).toBeVisible()
      // The text has to be visible first: this list is taken once, without retries, and could
      // otherwise describe the page before.
      expect(await listAccessFaults(page)).toEqual([])
    }
  }
})
