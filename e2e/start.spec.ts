import { expect } from '@playwright/test'
import { test } from './app'

const today = '#start .PageElement'
const welcomePage = '#start .MobileLandingPage'

test('opens signed in, with the start page in its tab, also on a phone without Google', async ({
  app,
  page,
}) => {
  await page.addInitScript(() => {
    let standIns: typeof globalThis.standIns
    Object.defineProperty(globalThis, 'standIns', {
      get: () => standIns,
      set(given) {
        const initialize = () => Promise.reject(new Error('no Google services'))
        standIns = { ...given, SocialLogin: { ...given.SocialLogin, initialize } }
      },
    })
  })
  await app.start('admin')
  await expect(page.locator(today)).toBeVisible()
  await expect(page.locator('#splash-screen')).toHaveCount(0)
})

test('a service that fails at start shows the offline notice, and "Reload" recovers', async ({
  app,
  page,
}) => {
  await page.addInitScript(() => {
    if (location.pathname !== '/' || sessionStorage.getItem('hasFailed')) return
    sessionStorage.setItem('hasFailed', 'yes')
    // The screen can't be measured without it.
    CSSStyleDeclaration.prototype.setProperty = () => {
      throw new Error('out of order')
    }
  })
  await page.emulateMedia({ colorScheme: 'dark' })
  await app.start('admin')
  const notice = page.getByRole('alertdialog')
  await expect(notice).toContainText('Tandro is unavailable')
  await expect(notice).toHaveClass(/theme--night/)
  await expect(page.locator('#splash-screen')).toHaveCount(0)

  await page.getByRole('button', { name: 'Reload' }).tap()
  await expect(page.locator(today)).toBeVisible()
})

test('whoever was signed in and lands on the welcome page is told why, and is soon back', async ({
  app,
  context,
  page,
}) => {
  const returnToApp = () =>
    page.evaluate(() => {
      phone.leaveApp()
      phone.returnToApp()
    })
  const reconnect = async () => {
    await context.setOffline(true)
    await context.setOffline(false)
  }
  // To a person the first is a new start, though the app was there all the time.
  for (const comeBack of [returnToApp, reconnect]) {
    await app.misbehave({ path: '^/v3/profile', status: 500, body: 'oops' })
    await app.start('admin')
    await expect(page.getByRole('alert')).toContainText('You are still signed in')
    await app.misbehave()
    await comeBack()
    await expect(page.locator(welcomePage)).toHaveCount(0)
  }
  await page.reload()
  await expect(page.locator(today)).toBeVisible()

  await app.start('admin', { tandroToken: 'unknown', tandroRefreshToken: 'ended' })
  await expect(page.getByRole('alert')).toContainText('Please log in again')
})
