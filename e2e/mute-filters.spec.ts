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

test('a filter that the cloud refuses to change stays as it was; while one is saved, nothing opens over the form', async ({
  app,
  page,
}) => {
  await app.start('admin')
  await expect(app.tab('More')).toBeVisible()
  await page.evaluate(async () => {
    const filters = await corvane.service('personalmutefilters').askListFilters()
    const initialFilter = filters.find(({ label }) => label === 'parking')
    const options = { props: { initialFilter, isUpdating: true } }
    await corvane.service('tabsManager').askOpenNewPage('muteFilterForm', options)
  })
  const listLabels = () =>
    page.evaluate(async () => {
      const filters = await corvane.service('personalmutefilters').askListFilters({ forceRefresh: true })
      return filters.map(({ label }) => label)
    })
  await app.arrive('Refine Mute Filter')
  await expect(button(page, 'Update')).toBeDisabled()
  await button(page, 'Delete parking').tap()
  await button(page, 'Company, product, or keyword').tap()
  await page.getByPlaceholder('Company, product, or keyword').fill('ferry')
  await page.getByRole('button', { name: 'ferry keyword match' }).tap()
  await app.arrive('Refine Mute Filter')

  await app.misbehave({ path: 'mutefilters$', method: 'PUT', status: 500 })
  await button(page, 'Update').tap()
  await expect(page.getByText('Failed to save ferry.')).toBeVisible()
  expect(await listLabels()).toContain('parking')

  await app.misbehave({ path: 'mutefilters$', method: 'PUT', delay: 1000 })
  const { x, y } = (await button(page, 'Cities').boundingBox()) ?? { x: 0, y: 0 }
  await button(page, 'Update').tap()
  await page.waitForTimeout(400)
  await page.touchscreen.tap(x + 30, y + 10)
  await expect(page.getByText('ferry has been muted.')).toBeVisible()
  await expect(page.getByRole('heading', { name: /Refine Mute Filter|Pick a Folder/ })).toHaveCount(0)
  expect(await listLabels()).not.toContain('parking')
})
