/*
 * An article with findings, notes and related articles is put through gestures and accessibility
 * checks. The gestures work on raw screen positions, so their targets are scrolled into view and
 * measured first. What matters is who gets a gesture: the article, a drawer over it, or a row
 * inside it.
 */
import { expect, type Locator } from '@playwright/test'
import { listAccessFaults } from './access'
import { test } from './app'

const tram = 'lantern-street/the-last-tram-of-the-evening-now-waits-for-the-bakers+1:0='

test('two quick taps close an article, but not in a drawer that it has opened', async ({ app, page }) => {
  await app.start('admin')
  await app.openArticle(tram)
  // A locator's `tap` is slowed down by the page fixture to keep taps 350 milliseconds apart. The
  // touchscreen is used directly, so both taps come quickly enough to count as a double one.
  const tapTwice = async (text: Locator) => {
    const { x, y } = (await text.boundingBox()) ?? { x: 0, y: 0 }
    for (const _ of ['once', 'twice']) await page.touchscreen.tap(x + 5, y + 5)
  }
  await page.getByRole('button', { name: 'Orrin Transit Office' }).tap()
  const drawer = page.getByRole('dialog')
  await expect(drawer.getByText('Search')).toBeVisible()
  await tapTwice(drawer.getByText('Orrin Transit Office', { exact: true }).first())
  await page.keyboard.press('Escape')
  // With the drawer gone, the same two taps now reach the article.
  await expect(drawer).toHaveCount(0)
  const notes = page.getByRole('heading', { name: 'Notes' }).last()
  await notes.scrollIntoViewIfNeeded()
  await tapTwice(notes)
  await expect(notes).toHaveCount(0)
})

test('a related article can be swiped as in every list, and the article stays where it is', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await app.openArticle(tram)
  const related = page.locator('.RelatedEntriesSection .MobileEntry', { hasText: 'Nurses ask' })
  await related.scrollIntoViewIfNeeded()
  const { y } = (await related.boundingBox()) ?? { y: 0 }
  // The finger goes 120 pixels to the left, starting 30 below the row's upper edge.
  await app.swipe(y + 30, 300, 180)
  await expect(related).toHaveClass(/entry--read/)
  // The swipe marked the row as read and didn't turn the article's page.
  await expect(page.getByRole('heading', { level: 1 }).last()).toHaveText(/^The last tram/)
})

test('everybody can read and use an article with findings, notes and highlights, by day and by night', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await app.openArticle(tram)
  // Highlights and related articles must both have come in, or the checks would pass over them.
  await expect(page.locator('.HighlightMarker').getByRole('img').first()).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Related articles' })).toBeVisible()
  for (const theme of ['white', 'black'] as const) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    await expect(page.locator(theme === 'white' ? '.theme--day' : '.theme--night').first()).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
  }
})
