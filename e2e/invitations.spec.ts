/*
 * Takes invitation links through the sign-in flow and reads the outcome as the team name that
 * `corvane` reports. Links and the back key enter through the page's `phone` object, while the
 * sign-in website is reached inside an iframe. The steps within a test build on one another: an
 * attempt that is abandoned has to leave the app ready for the next one.
 */
import { expect, type Page } from '@playwright/test'
import { test } from './app'

async function openInvitation(page: Page, key: string) {
  await page.evaluate((link) => phone.openLink(link), `tandro://invite/${key}`)
}

const join = (page: Page) => page.getByRole('button', { name: 'Join' }).tap()

const askTeam = (page: Page) => page.evaluate(() => corvane.getEnterpriseName())

test('who is signed out joins on the way in, and may change their mind', async ({ app, page }) => {
  await app.start()
  const website = page.frameLocator('iframe')
  await page.evaluate(() => corvane.service('tabsManager').askOpenNewPage('integrations'))
  await app.arrive('Integrations')
  await page.getByRole('button', { name: 'Connect to Evernote' }).tap()
  await expect(page.locator('.AuthDrawer')).toBeVisible()
  // Back dismisses the sign-in drawer, so the invitation arrives after a sign-in that was begun
  // for something else.
  await page.evaluate(() => phone.pressBack())
  await openInvitation(page, 'welcome-aboard')
  await page.getByRole('button', { name: 'Not now' }).tap()
  await expect(page.locator('.MobileLandingPage')).toBeVisible()

  await openInvitation(page, 'welcome-aboard')
  await join(page)
  // This button is in the app's own page, not in the iframe, so the website has given no answer
  // when the sign-in ends.
  await page.getByRole('button', { name: 'Done' }).tap()
  await expect(page.locator('.MobileLandingPage')).toBeVisible()

  await openInvitation(page, 'welcome-aboard')
  await join(page)
  await website.getByRole('button', { name: 'Join' }).tap()
  await expect(page.getByText('Login successful')).toBeVisible()
  expect(await askTeam(page)).toBe('Halyard')
  await expect(app.tab('Start')).toHaveAttribute('aria-current', 'page')
})

test('a member of another team joins with another account', async ({ app, page }) => {
  await app.start('editor')
  const website = page.frameLocator('iframe')
  const switchAccount = page.getByRole('button', { name: 'Switch account' })
  await openInvitation(page, 'join-the-watch')
  await switchAccount.tap()
  // Cancelling inside the website is an answer too, and comes back as `access_denied`.
  await website.getByRole('button', { name: 'Cancel' }).tap()
  await expect(page.getByRole('alert')).toHaveText('Login failed: access_denied')

  await switchAccount.tap()
  await website.getByLabel('E-mail address').fill('tomas@quayside.example')
  await website.getByRole('button', { name: 'Log in' }).tap()
  await join(page)
  // The team name below is read once, without retries, so the join must have led on before that.
  await page.waitForURL('**/i/my')
  await expect(app.tab('Start')).toBeVisible()
  expect(await askTeam(page)).toBe('Bastion Watch')
})
