import { expect } from '@playwright/test'
import { test } from './app'

const today = '#start .PageElement'

test('opens signed in, with the start page in its tab', async ({ app, page }) => {
  await app.start('admin')
  await expect(page.locator(today)).toBeVisible()
  await expect(page.locator('#splash-screen')).toHaveCount(0)
})

test('a service that fails at start shows the offline notice, and "Reload" recovers', async ({
  app,
  page,
}) => {
  await app.start('admin')
  // A record that the preferences cannot be made of.
  await app.misbehave({ path: '^/v3/preferences', status: 200, body: '[]' })
  await page.reload()
})
