/*
 * These tests change how a reader's sources, folders, lists and swipes are arranged, then look for
 * the effect somewhere else in the app. Links go in through `phone.openLink`, and `app.arrive`
 * stands between one page and the taps on the next, since a page that is still coming in drops
 * them. What has to outlast a reload is saved to the cloud first.
 */
import { expect } from '@playwright/test'
import { test } from './app'

test('a source is followed into a new folder, and its articles are there', async ({ app, page }) => {
  await app.start('loner')
  await expect(app.tab('Start')).toBeVisible()
  const source = encodeURIComponent('feed/https://saltboxkitchen.example/feed?edition=home&lang=en')
  await page.evaluate((link) => phone.openLink(link), `tandro://subscription/${source}`)
  await page.getByRole('button', { name: 'Follow', exact: true }).first().tap()
  await app.arrive('Select Folder')
  await page.getByRole('button', { name: 'New', exact: true }).tap()
  await app.arrive('Create a folder')
  await page.getByLabel('Folder name').fill('Good food 🍲')
  await page.getByRole('button', { name: 'Create', exact: true }).tap()
  await expect(page.getByRole('button', { name: 'Good food 🍲 Added' })).toBeVisible()
  await page.getByRole('button', { name: 'Done' }).tap()

  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Good food 🍲', exact: true }).tap()
  await expect(page.getByRole('heading', { name: 'Good food 🍲' })).toBeVisible()
  await expect(page.locator('.entry__title').first()).toBeVisible()
})

test('a list follows what is chosen for it, also after a reload, and no other does', async ({
  app,
  page,
}) => {
  const open = async (folder: string) => {
    const link = `tandro://collection/content/user/mira/category/${folder.toLowerCase()}`
    await page.evaluate((link) => phone.openLink(link), link)
    await app.arrive(folder)
  }
  const list = page.locator('.list-entries').first()
  await app.start('admin')
  await expect(app.tab('Start')).toBeVisible()
  await open('Cities')
  await page.getByRole('button', { name: 'More options' }).tap()
  await app.arrive('Customize Folder')
  // The wait is set up before the taps, because an answer that came in earlier would be missed.
  const save = page.waitForResponse(/v3\/preferences/)
  await page.locator('label', { hasText: 'Text-only' }).tap()
  await page.getByRole('button', { name: 'Done' }).tap()
  await expect(list).toHaveClass(/titleOnly/)

  // Reloading before this answer could cut the request off, and the choice would be gone.
  await save
  await page.reload()
  await expect(app.tab('Start')).toBeVisible()
  await open('Cities')
  await expect(list).toHaveClass(/titleOnly/)
  // This folder was left alone, so it must still have the other layout.
  await open('Science')
  await expect(list).toHaveClass(/magazine/)
})

test('a swipe does what the settings say', async ({ app, page }) => {
  const title = page.locator('.entry__title').first()
  await app.start('admin')
  await expect(title).toBeVisible()
  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Settings' }).tap()
  await app.arrive('Settings')
  // The tab bar has a "Read later" button too; the second condition keeps to the one within the
  // swipe settings.
  await page
    .getByRole('button', { name: 'Read later' })
    .and(page.locator('.ArticleSwipeGesturesSettings *'))
    .tap()
  await page.locator('label', { hasText: 'Save to Board (Quick)' }).tap()
  await app.arrive('Quick save Board')
  await page.locator('.PageElement--helper').getByRole('button', { name: 'Sunday reads' }).tap()
  await app.arrive('Settings')
  await app.tab('Start').tap()
  await expect(title).toBeVisible()
  const { y = 0 } = (await title.boundingBox()) ?? {}
  // The finger goes 120 pixels to the right, which `drag` splits into 8 moves of 15.
  await app.swipe(y + 5, 100, 220)
  await expect(page.getByText('Saved to Sunday reads')).toBeVisible()
})
