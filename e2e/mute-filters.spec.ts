/*
 * Creates, pauses, deletes and edits mute filters through the forms, and checks the effect in the
 * folder's list or in the labels the service returns. The tests reach the filters by the drawer,
 * by the folder's options or by a selection in an article, and `arrive` separates the pages on the
 * way. Where a form is worth it, `expectAccess` checks it in both themes before the test goes on.
 */
import { expect, type Page } from '@playwright/test'
import { listAccessFaults } from './access'
import { findButton, test } from './app'

const tram = 'lantern-street/the-last-tram-of-the-evening-now-waits-for-the-bakers+1:0='

const both = ['white', 'black'] as const

/**
 * Waits for the class of the new theme before checking, since colours of the theme before would
 * otherwise be measured. The loop ends with `black`, so the app stays in the night theme
 * afterwards.
 */
async function expectAccess(page: Page) {
  for (const theme of both) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    await expect(page.locator(theme === 'white' ? '.theme--day' : '.theme--night').first()).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
  }
}

test('a word is muted in a folder, and its articles are gone from there until the filter is paused', async ({
  app,
  page,
}) => {
  // The name must match exactly, so that a button which merely contains it is not taken.
  const openFromDrawer = async (name: string) => {
    await app.tab('More').tap()
    await page.locator('.MobileLeftnav').getByRole('button', { name, exact: true }).tap()
  }
  // Title matching ignores case, so Bridge at the start of a title counts like bridge within one.
  const titles = page.locator('.list-entries .entry__title', { hasText: /bridge/i })
  await app.start('admin')
  await openFromDrawer('Cities')
  await expect(titles.first()).toBeVisible()

  await openFromDrawer('Tandro AI')
  await app.arrive('Tandro AI')
  await expect(findButton(page, 'parking (Paused) in Cities')).toBeVisible()
  await expectAccess(page)
  await findButton(page, 'New Mute Filter').tap()
  await app.arrive('Pick a Folder')
  await findButton(page, 'Cities').tap()
  await page.getByPlaceholder('Company, product, or keyword').fill('bridge')
  await page.getByRole('button', { name: 'bridge keyword match' }).tap()
  await app.arrive('New Mute Filter')
  await expect(page.locator('.ExampleEntryList .entry__title').first()).toBeVisible()
  await expectAccess(page)
  await findButton(page, 'Create').tap()
  await expect(page.getByText('bridge has been muted.')).toBeVisible()
  await app.arrive('Tandro AI')

  await openFromDrawer('Cities')
  // An empty list would also have no title with the word. Waiting for some title first makes the
  // zero below mean that the articles are filtered and not that they are still loading.
  await expect(page.locator('.list-entries .entry__title').first()).toBeVisible()
  await expect(titles).toHaveCount(0)

  await openFromDrawer('Tandro AI')
  await app.arrive('Tandro AI')
  await findButton(page, 'bridge in Cities').tap()
  await findButton(page, 'Pause').tap()
  await expect(page.getByText('bridge has been paused.')).toBeVisible()
  await openFromDrawer('Cities')
  // The titles return while the filter still exists, so pausing is enough to undo its effect.
  await expect(titles.first()).toBeVisible()
})

test('a folder has a list of its own, whose filters show what they hide, and go by a swipe', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await app.tab('More').tap()
  await page.locator('.MobileLeftnav').getByRole('button', { name: 'Cities', exact: true }).tap()
  await app.arrive('Cities')
  await findButton(page, 'More options').tap()
  await app.arrive('Customize Folder')
  await findButton(page, 'Train Tandro AI').tap()
  await app.arrive('Cities by Tandro AI')
  const filter = page.getByRole('button', { name: /^parking/ })
  await filter.tap()
  await expectAccess(page)
  await findButton(page, 'View 6 muted articles').tap()
  await app.arrive('parking filter')
  await expect(page.locator('.ExampleEntryList .entry__keyword').first()).toHaveText('parking')
  await expectAccess(page)
  await findButton(page, 'Back').tap()
  await app.arrive('Cities by Tandro AI')

  // The filter's place is measured after the return from its articles. The swipe runs leftward
  // from 300 to 100, 20 pixels below the top edge of the row, and uncovers the Delete button.
  const { y = 0 } = (await filter.boundingBox()) ?? {}
  await app.swipe(y + 20, 300, 100)
  await findButton(page, 'Delete').tap()
  await expect(page.getByText('parking has been deleted.')).toBeVisible()
  await expect(filter).toHaveCount(0)
})

test('a phrase that is selected in an article is muted as it stands there', async ({ app, page }) => {
  await app.start('admin')
  await app.openArticle(tram)
  const phrase = await page.evaluate(() => {
    const text = document.querySelector('.entryBody p')?.firstChild
    // Without text nothing is selected or muted, and the wait for the form then fails.
    if (!text?.textContent) return ''
    const range = document.createRange()
    range.setStart(text, 0)
    // The second search starts one past the first space, so the range ends at the second space.
    // For "The last tram" the spaces are at 3 and 8, and the phrase is "The last". With fewer than
    // two spaces the index is -1, which `setEnd` rejects with an exception.
    range.setEnd(text, text.textContent.indexOf(' ', text.textContent.indexOf(' ') + 1))
    getSelection()?.addRange(range)
    phone.muteSelection()
    // The phrase is returned from the range itself, so the test compares the form with exactly
    // what was selected, whatever the article says.
    return range.toString()
  })
  await app.arrive('New Mute Filter')
  await expect(page.getByText(`"${phrase}"`)).toBeVisible()
  await expect(page.locator('.ExampleEntryList .entry__title').first()).toBeVisible()
  await findButton(page, 'Create').tap()
  await expect(page.getByText(`"${phrase}" has been muted.`)).toBeVisible()
})

test('a filter that the cloud refuses to change stays as it was; while one is saved, nothing opens over the form', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await app.tab('More').tap()
  await page.locator('.MobileLeftnav').getByRole('button', { name: 'Tandro AI', exact: true }).tap()
  await app.arrive('Tandro AI')
  await page.getByRole('button', { name: /^parking/ }).tap()
  await findButton(page, 'Refine Mute Filter').tap()
  const listLabels = () =>
    page.evaluate(async () => {
      // The refresh is forced so that the labels do not rest on a list the service may already
      // hold.
      const filters = await corvane.service('personalmutefilters').askListFilters({ forceRefresh: true })
      return filters.map(({ label }) => label)
    })
  await app.arrive('Refine Mute Filter')
  // Nothing has been changed yet, so there is nothing to save.
  await expect(findButton(page, 'Update')).toBeDisabled()
  await findButton(page, 'Delete parking').tap()
  await findButton(page, 'Company, product, or keyword').tap()
  await page.getByPlaceholder('Company, product, or keyword').fill('ferry')
  await page.getByRole('button', { name: 'ferry keyword match' }).tap()
  await app.arrive('Refine Mute Filter')

  await app.misbehave({ path: 'mutefilters$', method: 'PUT', status: 500 })
  await findButton(page, 'Update').tap()
  await expect(page.getByText('Failed to save ferry.')).toBeVisible()
  // The form already says ferry when the save fails, so the list must be asked to see that the old
  // filter is intact.
  expect(await listLabels()).toContain('parking')

  // The save is now held for 1000 milliseconds, which leaves a window in which the form is still
  // there and can be touched.
  await app.misbehave({ path: 'mutefilters$', method: 'PUT', delay: 1000 })
  // The place of the folder button is noted before the save begins, because the tap below aims at
  // coordinates.
  const { x, y } = (await findButton(page, 'Cities').boundingBox()) ?? { x: 0, y: 0 }
  await findButton(page, 'Update').tap()
  await expect(findButton(page, 'Close')).toBeVisible()
  await page.waitForTimeout(400)
  // A tap by locator would wait for a button that can be used. A tap at a point lands on whatever
  // is there, as a finger does, about 400 milliseconds into the held save.
  await page.touchscreen.tap(x + 30, y + 10)
  await expect(page.getByText('ferry has been muted.')).toBeVisible()
  // Neither the form nor a folder picker opened by that tap may remain once the save is through.
  await expect(page.getByRole('heading', { name: /Refine Mute Filter|Pick a Folder/ })).toHaveCount(0)
  expect(await listLabels()).not.toContain('parking')
})
