import { expect } from '@playwright/test'
import { listAccessFaults } from './access'
import { test } from './app'

test.use({ viewport: { width: 1280, height: 900 }, isMobile: false, hasTouch: false })

test.beforeEach(async ({ app, page }) => {
  await app.start('editor')
  await page.goto('/wide')
})

test('an article opens in its list or whole, and is gone when its reader has logged out', async ({
  page,
}) => {
  const wide = page.locator('#wide')
  const title = 'Why bees take the long way home after rain'
  await wide.getByRole('button', { name: `Read here: ${title}` }).click()
  await expect(wide.getByRole('heading', { name: title })).toBeVisible()
  for (const theme of ['Night', 'Day']) {
    expect(await listAccessFaults(page)).toEqual([])
    await wide.getByRole('button', { name: theme, exact: true }).click()
  }

  await wide.getByRole('button', { name: title, exact: true }).click()
  await expect(wide.getByRole('heading', { name: title })).toHaveCount(1)
  await page.goBack()
  await expect(wide.getByRole('button', { name: title, exact: true })).toBeVisible()

  await page.evaluate(() => corvane.askLogout())
  await expect(wide).toContainText('Log in on the phone.')
  await expect(wide.getByRole('heading', { name: title })).toHaveCount(0)
})
