/*
 * Sources are found here by topic, search and newsletter address, and the search pages are checked
 * for accessibility. Searches go through `search`, which fills the field and presses Enter. The
 * accessibility tests walk through the same views once by day and once by night, waiting for
 * something typical of a view before they ask `listAccessFaults` about it. An empty list is the
 * only result they accept, and a fault is reported with its rule and element.
 */
import { expect, type Page } from '@playwright/test'
import { listAccessFaults } from './access'
import { test } from './app'

const field = (page: Page) => page.getByRole('searchbox')

async function search(page: Page, text: string) {
  await field(page).fill(text)
  await field(page).press('Enter')
}

// This reader has no folder yet, so following leads to creating the first one and not to a choice
// among several.
test('from a topic to a source that is followed, and its articles in Today', async ({ app, page }) => {
  await app.start('newcomer')
  await app.tab('Discover').tap()
  await page.locator('.MobileTopicCard', { hasText: 'Tech' }).tap()
  await page.getByRole('button', { name: 'Follow Copperfold' }).tap()
  await page.getByRole('button', { name: 'Create first Folder' }).tap()
  await app.arrive('Create a folder')
  await page.getByLabel('Folder name').fill('Machines')
  await page.getByRole('button', { name: 'Create', exact: true }).tap()
  await page.getByRole('button', { name: 'Done' }).tap()
  await expect(page.getByRole('button', { name: 'Following Copperfold' })).toBeVisible()
  await app.tab('Start').tap()
  await expect(page.locator('.entry__title').first()).toBeVisible()
})

test('the newest search wins, whatever comes in last', async ({ app, page }) => {
  await app.start('loner')
  await app.tab('Discover').tap()
  // The delay is meant for the first search alone: its answer has to arrive after that of the
  // second.
  await app.misbehave({ path: '^/v3/search/feeds', delay: 2000 })
  // Both patterns ask for "q=tide", so the later search for "copper" can't fulfil them.
  const late = page.waitForResponse(/search.feeds.*q=tide.*n=50/)
  const asked = page.waitForRequest(/search.feeds.*q=tide.*n=50/)
  await search(page, 'tide')
  // The slow request must have left before the fault is lifted, or it would be answered as quickly
  // as the other.
  await asked
  await app.misbehave()
  await search(page, 'copper')
  const found = page.getByRole('button', { name: 'Copperfold' })
  await expect(found.first()).toBeVisible()
  // Only once the late answer is in can the check that follows tell whether it pushed the newer
  // results aside.
  await late
  await expect(found.first()).toBeVisible()
  await expect(page.getByRole('button', { name: 'Tidewright' })).toHaveCount(0)
})

test('who only looks around signs up when they follow something, and goes on with it', async ({
  app,
  page,
}) => {
  // Without a person an empty session is stored, and the app opens signed out.
  await app.start()
  await page.locator('.MobileTopicCard', { hasText: 'Tech' }).tap()
  await page.getByRole('button', { name: 'Follow Copperfold' }).tap()
  await page.getByRole('button', { name: 'Sign up with Email' }).tap()
  await page.getByPlaceholder('Enter your email').fill('ines@firstlight.example')
  await page.getByRole('button', { name: 'Next' }).tap()
  await page.frameLocator('iframe').getByRole('button', { name: 'Create account' }).tap()
  // The source that was tapped before signing up is back on the screen, so the way there was not
  // lost.
  await expect(page.getByRole('heading', { name: 'Copperfold' })).toBeVisible()
})

test('what is found can be seen, heard and reached by everybody', async ({ app, page }) => {
  await app.start('admin')
  await app.tab('Discover').tap()
  await expect(page.getByRole('heading', { name: 'Featured' })).toBeVisible()
  for (const theme of ['white', 'black'] as const) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    // The theme's class must be on the page before the colours are judged; `listAccessFaults` then
    // waits for running transitions to end.
    await expect(page.locator(theme === 'white' ? '.theme--day' : '.theme--night').first()).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
    // Tapping the empty field brings up the recent searches, a view of its own to be checked.
    await field(page).tap()
    await expect(page.getByRole('heading', { name: 'Recent searches' })).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
    // Filling without Enter keeps to what is shown while somebody types; the results proper come
    // with `search` below.
    await field(page).fill('tide')
    await expect(page.getByText('Keyword Alerts')).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
    await search(page, '#security')
    await expect(page.getByText('Getting started?')).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
    // Going back to the start page lets the second theme take the same path from the same place.
    await page.getByRole('button', { name: 'Back' }).tap()
    await expect(page.getByRole('heading', { name: 'Featured' })).toBeVisible()
  }
})

test('a newsletter gets an address, a name and a new folder, and is there after a reload', async ({
  app,
  page,
}) => {
  await app.start('loner')
  await app.tab('Discover').tap()
  await page.getByRole('tab', { name: 'Newsletters' }).tap()
  await page.getByRole('button', { name: 'Generate email address' }).tap()
  await page.getByLabel('Assign a name').fill('Harbour Letter')
  await page.getByRole('button', { name: 'Choose Folder' }).tap()
  await app.arrive('Select Folder')
  await page.getByRole('button', { name: 'New', exact: true }).tap()
  await app.arrive('Create a folder')
  await page.getByLabel('Folder name').fill('Letters')
  await page.getByRole('button', { name: 'Create', exact: true }).tap()
  // Creating the folder also finishes the newsletter, whose page now has the name given above.
  await expect(page.getByRole('heading', { name: 'Harbour Letter' })).toBeVisible()

  await page.reload()
  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Harbour Letter' }).tap()
  await expect(page.getByText('@www.tandro.example')).toBeVisible()
  await app.tab('More').tap()
  await expect(page.getByRole('button', { name: 'Letters', exact: true })).toBeVisible()
  // Exactly one entry may be left: a newsletter created twice would show up here as 2.
  await expect(page.getByRole('button', { name: 'Harbour Letter' })).toHaveCount(1)
})

test('the tabs of Twitter, Reddit and newsletters can be seen, heard and reached by everybody', async ({
  app,
  page,
}) => {
  await app.start('analyst')
  await app.tab('Discover').tap()
  // Each round begins by choosing its first tab, so it doesn't matter that the round before ended
  // on another.
  for (const theme of ['white', 'black'] as const) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    await expect(page.locator(theme === 'white' ? '.theme--day' : '.theme--night').first()).toBeVisible()
    await page.getByRole('tab', { name: 'Twitter' }).tap()
    await expect(page.getByRole('button', { name: 'Read tutorial' })).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
    await search(page, '@corrie_harbour')
    // The account that was searched for must have come in, or an unfinished list would be checked.
    await expect(page.locator('.MobileFeed')).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
    await page.getByRole('button', { name: 'Back' }).tap()
    await page.getByRole('tab', { name: 'Reddit' }).tap()
    await expect(page.getByRole('heading', { name: /Reddit/ })).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
    await page.getByRole('tab', { name: 'Newsletters' }).tap()
    await page.getByRole('button', { name: 'Generate email address' }).tap()
    await expect(page.getByRole('button', { name: 'Choose Folder' })).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
  }
})
