import { expect, type Page } from '@playwright/test'
import { listAccessFaults } from './access'
import { test } from './app'

const tram = 'lantern-street/the-last-tram-of-the-evening-now-waits-for-the-bakers+1:0='

const button = (page: Page, name: string) =>
  page.locator('.TabsContainer, #drawer-container').getByRole('button', { name, exact: true }).last()

test('a word is muted in a folder, and its articles are gone from there', async ({ app, page }) => {
  await app.start('admin')
  await app.tab('More').tap()
  await page.locator('.MobileLeftnav').getByRole('button', { name: 'Cities', exact: true }).tap()
  const titles = page.locator('.entry__title', { hasText: /bridge/i })
  await expect(titles.first()).toBeVisible()

  await page.evaluate(() => void corvane.service('tabsManager').askOpenNewPage('muteFilterForm'))
  await app.arrive('Pick a Folder')
  await button(page, 'Cities').tap()
  await page.getByPlaceholder('Company, product, or keyword').fill('bridge')
  await page.getByRole('button', { name: 'bridge keyword match' }).tap()
  await app.arrive('New Mute Filter')
  await expect(page.locator('.ExampleEntryList .entry__title').first()).toBeVisible()
  for (const theme of ['white', 'black'] as const) {
    await page.evaluate((name) => corvane.service('mobileTheme').setTheme(name), theme)
    await expect(page.locator(theme === 'white' ? '.theme--day' : '.theme--night').first()).toBeVisible()
    expect(await listAccessFaults(page)).toEqual([])
  }
  await button(page, 'Create').tap()
  await expect(page.getByText('bridge has been muted.')).toBeVisible()
  await expect(titles).toHaveCount(0)
})

test('a phrase that is selected in an article is muted as it stands there', async ({ app, page }) => {
  await app.start('admin')
  await app.openArticle(tram)
  const phrase = await page.evaluate(() => {
    const text = document.querySelector('.entryBody p')?.firstChild
    if (!text?.textContent) return ''
    const range = document.createRange()
    range.setStart(text, 0)
    range.setEnd(text, text.textContent.indexOf(' ', text.textContent.indexOf(' ') + 1))
    getSelection()?.addRange(range)
    phone.muteSelection()
    return range.toString()
  })
  await app.arrive('New Mute Filter')
  await expect(page.getByText(`"${phrase}"`)).toBeVisible()
  await expect(page.locator('.ExampleEntryList .entry__title').first()).toBeVisible()
  await button(page, 'Create').tap()
  await expect(page.getByText(`"${phrase}" has been muted.`)).toBeVisible()
})
