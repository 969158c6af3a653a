import { expect } from '@playwright/test'
import { test } from './app'

const today = '#start .PageElement'
const welcomePage = '#start .MobileLandingPage'

test('opens signed in, with the start page in its tab', async ({ app, page }) => {
  await app.start('admin')
  await expect(page.locator(today)).toBeVisible()
  await expect(page.locator('#splash-screen')).toHaveCount(0)
})

test('a service that fails at start shows the offline notice, and "Reload" recovers', async ({
  app,
  page,
}) => {
  // Settings of the team that the preferences can't be made of.
  const body = '{ "preferences": { "customizationKey": 1 } }'
  await app.misbehave({ path: '^/v3/enterprise$', status: 200, body })
  await page.emulateMedia({ colorScheme: 'dark' })
  await app.start('admin')
  const notice = page.getByRole('alertdialog')
  await expect(notice).toContainText('Tandro is unavailable')
  await expect(notice).toHaveClass(/theme--night/)
  await expect(page.locator('#splash-screen')).toHaveCount(0)

  await app.misbehave()
  await page.getByRole('button', { name: 'Reload' }).tap()
  await expect(page.locator(today)).toBeVisible()
})

test('whoever was signed in and lands on the welcome page is told why', async ({ app, page }) => {
  await app.misbehave({ path: '^/v3/profile', status: 500, body: 'oops' })
  await app.start('admin')
  await expect(page.getByRole('alert')).toContainText('You are still signed in')
  await app.misbehave()
  // To a person this is a new start, though the app was there all the time.
  await page.evaluate(() => {
    phone.leaveApp()
    phone.returnToApp()
  })
  await expect(page.locator(welcomePage)).toHaveCount(0)
  await page.reload()
  await expect(page.locator(today)).toBeVisible()

  await app.start('admin', { tandroToken: 'unknown', tandroRefreshToken: 'ended' })
  await expect(page.getByRole('alert')).toContainText('Please log in again')
})
