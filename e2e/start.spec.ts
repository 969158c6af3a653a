/*
 * Puts the start of the app under strain: missing Google services, a failing service, a cloud in
 * trouble, files that do not arrive, a heavy article, a hanging request and sessions that cannot
 * be confirmed. The usual pattern is to arrange the fault before `app.start`, check what the user
 * is told, lift the fault and check that the app recovers. Faults come from scripts injected ahead
 * of the page's own, from intercepted requests, or from `app.misbehave`, which is called without
 * arguments to end the trouble.
 */
import { expect } from '@playwright/test'
import { test } from './app'

const today = '#start .PageElement'
const welcomePage = '#start .MobileLandingPage'

test('opens signed in, with the start page in its tab, also on a phone without Google', async ({
  app,
  page,
}) => {
  // Runs before the page's own scripts, so the accessor is in place when `standIns` is assigned.
  // The setter keeps everything it is given except `initialize` of `SocialLogin`, which now
  // rejects; the getter hands out that changed copy.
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
    // Fails once: sessionStorage outlives the reload, so the second load finds `hasFailed` and
    // leaves the prototype alone. The path check keeps a frame at another address from using up
    // that one failure.
    if (location.pathname !== '/' || sessionStorage.getItem('hasFailed')) return
    sessionStorage.setItem('hasFailed', 'yes')
    // Breaks the start: the app writes the size of the screen by this.
    CSSStyleDeclaration.prototype.setProperty = () => {
      throw new Error('out of order')
    }
  })
  // Set before the start, because the check for the night class below relies on the notice being
  // drawn while the system prefers dark.
  await page.emulateMedia({ colorScheme: 'dark' })
  await app.start('admin')
  const notice = page.getByRole('alertdialog')
  await expect(notice).toContainText('Tandro is unavailable')
  await expect(notice).toHaveClass(/theme--night/)
  await expect(page.locator('#splash-screen')).toHaveCount(0)

  await page.getByRole('button', { name: 'Reload' }).tap()
  await expect(page.locator(today)).toBeVisible()
})

test('who starts while the cloud is in trouble is signed in by themselves once it is well', async ({
  app,
  page,
}) => {
  // Has to come before the start, so that the app sets its timers on the clock that `fastForward`
  // moves.
  await page.clock.install()
  await app.misbehave({ path: '^/v3', status: 503 })
  await app.start('admin')
  const reason = page.getByText("Tandro can't be reached")
  await expect(reason).toBeVisible()
  // Another message pushes the reason aside; five seconds later by the fake clock the reason must
  // be back, as the trouble goes on.
  await page.evaluate(() => corvane.service('toast').showError('Something else'))
  await expect(reason).toBeHidden()
  await page.clock.fastForward(5000)
  await expect(reason).toBeVisible()
  await app.misbehave()
  await page.clock.fastForward(30_000)
  await expect(page.locator(today)).toBeVisible()
  await expect(reason).toBeHidden()
})

test('a page whose file did not arrive can be had later; without the first one the notice helps', async ({
  app,
  page,
}) => {
  const start = /assets\/WelcomePage/
  const settings = /assets\/SettingsPage/
  // Each file has its own route, so the welcome page can be released while the settings page stays
  // out of reach for the second half.
  for (const file of [start, settings]) await page.route(file, (route) => route.abort())
  await app.start()
  const reload = page.getByRole('button', { name: 'Reload' })
  await expect(reload).toBeVisible()
  await page.unroute(start)
  await reload.tap()
  await expect(page.locator(welcomePage)).toBeVisible()

  await app.start('admin')
  await expect(page.locator(today)).toBeVisible()
  // The rejection is swallowed because `evaluate` would pass it on and end the test before the
  // alert could be checked.
  const openSettings = () =>
    page.evaluate(() =>
      corvane
        .service('tabsManager')
        .askOpenNewPage('settings')
        .catch(() => {}),
    )
  await openSettings()
  await expect(page.getByRole('alert')).toContainText('could not be fetched')
  await page.unroute(settings)
  await openSettings()
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible()
})

test('a newest article that browsers could hardly lay out does not stop the app', async ({ app, page }) => {
  // None of the `div` elements is closed, so the browser nests the ten grids in one another, and
  // the work of laying them out can multiply with each level.
  const letter = `<div class="rarozare--newsletter">${'<div style="display: grid">'.repeat(10)}
    <a href="https://letters.example/?from=smartbrief.com/">Unfold it</a>`
  await page.route('**/v3/streams/contents**', async (route) => {
    // Fetches the real answer and swaps only the content of its articles; passing `response` along
    // keeps the status and headers.
    const response = await route.fetch()
    const json = await response.json()
    for (const article of json.items) article.content = { content: letter }
    await route.fulfill({ response, json })
  })
  const rehearsal = page.waitForResponse(/rehearse-article.*js/)
  await app.start('admin')
  await rehearsal
  await page.locator(`${today} .entry__title`).first().tap()
  await expect(page.locator('.entryBody')).toContainText('Unfold it')
})

test('a request that hangs does not hold up the next one', async ({ app, page }) => {
  await app.start('admin')
  await expect(page.locator(today)).toBeVisible()
  await app.misbehave({ path: '^/v3/profile$', hang: true })
  const hanging = page.waitForRequest(/v3\/profile/)
  // `void` keeps the promise from being returned; `evaluate` would otherwise wait for the hanging
  // refresh. The second call does return it, so that refresh has to finish.
  await page.evaluate(() => void corvane.service('profile').askRefresh())
  await hanging
  await app.misbehave()
  await page.evaluate(() => corvane.service('profile').askRefresh())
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
  // In both cases the app has been running all the time.
  for (const comeBack of [returnToApp, reconnect]) {
    // Only the profile fails here, with tokens that are still good, so the message may promise
    // that the session stands.
    await app.misbehave({ path: '^/v3/profile', status: 500, body: 'oops' })
    await app.start('admin')
    await expect(page.getByRole('alert')).toContainText('You are still signed in')
    await app.misbehave()
    await comeBack()
    await expect(page.locator(welcomePage)).toHaveCount(0)
  }
  await page.reload()
  await expect(page.locator(today)).toBeVisible()

  // With an unknown token and an ended refresh token, waiting or reconnecting cannot help, hence
  // the different message.
  await app.start('admin', { tandroToken: 'unknown', tandroRefreshToken: 'ended' })
  await expect(page.getByRole('alert')).toContainText('Please log in again')
})
