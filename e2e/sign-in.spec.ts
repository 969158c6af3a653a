/*
 * Plays the ways into and out of an account, by e-mail and by outside providers, together with
 * attempts that must fail. Most steps go through `button`, which finds a button by its exact name,
 * and `enterAddress`, which brings the e-mail flow to the point where the address has been sent.
 * The selectors `welcomePage` and `today` tell the signed-out start tab from the signed-in one, so
 * waiting for either also waits for a log-in or log-out to finish. Where one test needs several
 * rounds, it logs out in between.
 */
import { expect, type Page } from '@playwright/test'
import { test } from './app'

const welcomePage = '#start .MobileLandingPage'
/**
 * Leaves out a page element that contains the landing page, so it cannot match while the welcome
 * page is still what the tab shows.
 */
const today = '#start .PageElement:not(:has(.MobileLandingPage))'

/** A button of the welcome page, of the sign-in drawer, or of the page that suggests another provider. */
function button(page: Page, name: string) {
  const places = page.locator(`${welcomePage}, .AuthDrawer, .AuthProviderSuggestionPage`)
  // `Log in` is also the beginning of `Log in with Email` and `Log in with Google`. Without
  // `exact` it could match several buttons, and Playwright refuses to tap when a locator is
  // ambiguous.
  return places.getByRole('button', { name, exact: true })
}

/**
 * Needs the welcome page on screen. For `Sign up` it taps `Get started for free`, then `Sign up
 * with Email`; for `Log in` the first button is `Log in` itself. What follows `Next` is left to
 * the caller, because it differs with the address.
 */
async function enterAddress(page: Page, flow: 'Sign up' | 'Log in', address: string) {
  await button(page, flow === 'Sign up' ? 'Get started for free' : 'Log in').tap()
  await button(page, `${flow} with Email`).tap()
  await page.getByPlaceholder('Enter your email').fill(address)
  await button(page, 'Next').tap()
}

test('the welcome page offers to sign up, however far one reads', async ({ app, page }) => {
  await app.start()
  const signUp = page.locator('#start').getByRole('button', { name: 'Sign up' })
  await expect(page.getByText('Reach new depths')).toBeVisible()
  // Checked after the text above is visible, since a count of zero on a page not yet drawn would
  // prove nothing.
  await expect(signUp).toHaveCount(0)
  await page.getByText("You're in good company").scrollIntoViewIfNeeded()
  await signUp.tap()
  await expect(button(page, 'Sign up with Google')).toBeVisible()
})

test('signs up by e-mail, out, and in again', async ({ app, page }) => {
  await app.start()
  // A frame locator is resolved anew at each use, so this one serves the frame of the sign-up and
  // later that of the log-in.
  const website = page.frameLocator('iframe')
  await enterAddress(page, 'Sign up', 'ines@firstlight.example')
  await website.getByRole('button', { name: 'Create account' }).tap()
  await expect(page.locator(today)).toBeVisible()

  await page.evaluate(() => corvane.askLogout())
  await expect(page.locator(welcomePage)).toBeVisible()
  await enterAddress(page, 'Log in', 'ines@firstlight.example')
  await website.getByRole('button', { name: 'Log in' }).tap()
  await expect(page.locator(today)).toBeVisible()
})

test('who signs in on the way to a tab goes on there', async ({ app, page }) => {
  await app.start()
  for (const [tab, title] of [
    ['Search', 'Learn by example'],
    ['Read later', 'Read later'],
  ] as const) {
    await app.tab(tab).tap()
    await page.locator('.TabsContainer').getByRole('button', { name: 'Get started for free' }).tap()
    await button(page, 'Log in with Google').tap()
    await page.getByRole('button', { name: 'Mira' }).tap()
    await expect(page.getByText('Login successful')).toBeVisible()
    await expect(app.tab(tab)).toHaveAttribute('aria-current', 'page')
    await expect(page.getByRole('heading', { name: title })).toBeVisible()
    // Only the sign-in leads there.
    await page.evaluate(() => corvane.service('tabsManager').askOpenStartPage())
    await expect(page.locator(today)).toBeVisible()
    // Puts the next round back where it must begin: signed out, with a tab that offers `Get
    // started for free`.
    await page.evaluate(() => corvane.askLogout())
    await expect(page.locator(welcomePage)).toBeVisible()
  }
})

test('who signs up to save an article has it before them again', async ({ app, page }) => {
  await app.start()
  await expect(page.locator(welcomePage)).toBeVisible()
  await app.openArticle('lantern-street/the-last-tram-of-the-evening-now-waits-for-the-bakers+1:0=')
  await page.getByRole('button', { name: 'Save to a board' }).tap()
  await button(page, 'Sign up with Google').tap()
  await page.getByRole('button', { name: 'Mira' }).tap()
  await expect(page.getByText('Login successful')).toBeVisible()
  // Counting also catches a welcome page that is hidden behind the article but still in the
  // document.
  await expect(page.locator(welcomePage)).toHaveCount(0)
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(/^The last tram/)
})

test('who is known under another provider may use it, or not', async ({ app, page }) => {
  await app.start()
  // Here the address comes first and leads to Google. In the second half Google comes first, the
  // app proposes e-mail instead, and the proposal is turned down with a new account.
  await enterAddress(page, 'Log in', 'mira@halyard.example')
  await button(page, 'Log in with Google').tap()
  await page.getByRole('button', { name: 'Mira' }).tap()
  await expect(page.getByText('Login successful')).toBeVisible()
  await expect(page.locator(today)).toBeVisible()

  await page.evaluate(() => corvane.askLogout())
  await button(page, 'Get started for free').tap()
  await button(page, 'Sign up with Google').tap()
  await page.getByRole('button', { name: 'Tomas' }).tap()
  await expect(button(page, 'Log in with Email')).toBeVisible()
  await button(page, 'create a new account').tap()
  await expect(page.locator(today)).toBeVisible()
})

test('what is refused, left or forged signs nobody in, and the drawer works again', async ({ app, page }) => {
  await app.start()
  await button(page, 'Log in').tap()
  await button(page, 'other ways to log in').tap()
  await button(page, 'Log in with Facebook').tap()
  await page.frameLocator('iframe').getByRole('button', { name: 'Cancel' }).tap()
  await expect(page.getByRole('alert')).toHaveText('Login failed: access_denied')

  await button(page, 'Log in').tap()
  await button(page, 'Log in with Google').tap()
  await page.evaluate(() => phone.pressBack())
  await expect(page.getByRole('alert')).toContainText('Login error')

  // No attempt in this test was given the state `foreign`, and the alert has to name the state as
  // the reason.
  await page.evaluate(() => phone.openLink('tandro://oauth?code=stolen&state=foreign'))
  await expect(page.getByRole('alert')).toContainText('Invalid OAuth state')

  // An ordinary log-in must still work after a cancel, a back press and a foreign link, so none of
  // them may leave the drawer blocked.
  await button(page, 'Log in').tap()
  await button(page, 'Log in with Google').tap()
  await page.getByRole('button', { name: 'Mira' }).tap()
  await expect(page.locator(today)).toBeVisible()
})

test('a drawer closed while the cloud is thinking starts nothing', async ({ app, page }) => {
  await app.start()
  // Half a second keeps the request open long enough for the drawer to be closed before the answer
  // comes.
  await app.misbehave({ path: 'suggestions', delay: 500 })
  await enterAddress(page, 'Log in', 'ada@halyard.example')
  // The wait begins before the tap that closes the drawer, because it notices only responses that
  // arrive after it was set up.
  const answer = page.waitForResponse(/suggestions/)
  await page.touchscreen.tap(195, 100)
  await answer
  await expect(page.locator('.AuthDrawer')).toHaveCount(0)
  // Asked after the late answer has arrived, as that is the moment at which a closed drawer might
  // still open something.
  expect(await page.evaluate(() => phone.asked.opened)).toEqual([])
})
