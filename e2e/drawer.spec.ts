/*
 * The drawer behind the "More" tab is tested here together with what it controls: theme,
 * favorites, focus, the back button and signing out. Several tests use a second phone, a page with
 * its own storage in the same world, so what both show must have come through the cloud. Changes
 * are awaited as preference requests before a reload or the other phone depends on them. The
 * `phone` object plays the device: it leaves and returns to the app, presses back, and counts the
 * exits asked for.
 */
import { expect } from '@playwright/test'
import { test } from './app'

test('the theme chosen in the drawer is there after a reload and on a second phone', async ({
  app,
  browser,
  page,
}) => {
  await app.start('admin')
  await expect(page.locator('.theme--day')).toBeVisible()
  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Choose Theme' }).tap()
  const save = page.waitForResponse(/v3\/preferences/)
  await page.getByRole('button', { name: 'Night Theme' }).tap()
  await expect(page.locator('.theme--night')).toBeVisible()

  await save
  await page.reload()
  await expect(page.locator('.theme--night')).toBeVisible()
  // A new context shares no storage with the first, so the night theme can't come from there.
  const secondPhone = await (await browser.newContext()).newPage()
  await app.on(secondPhone).start('admin')
  await expect(secondPhone.locator('.theme--night')).toBeVisible()
})

test('the focus goes along to the page that was chosen in the drawer', async ({ app, page }) => {
  await app.start('admin')
  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Settings' }).tap()
  await app.arrive('Settings')
  await expect(page.locator('#selector--PageElement-0')).toBeFocused()
  // A key press is used here where the first half used taps, so the focus is tested for both.
  await app.tab('More').press('Enter')
  await page.getByRole('button', { name: 'Add content' }).press('Enter')
  await app.arrive('Follow sources')
  await expect(page.locator('#discover--PageElement-0')).toBeFocused()
})

test('who comes back to the app finds what was chosen on a second phone, and no favorite gets lost', async ({
  app,
  browser,
  page,
}) => {
  // It returns only when the cloud has answered, so a favorite is stored before the other phone
  // goes on.
  const addFavorite = async (on: typeof app, folder: string) => {
    const link = `tandro://collection/content/user/mira/category/${folder.toLowerCase()}`
    await on.page.evaluate((link) => phone.openLink(link), link)
    await on.arrive(folder)
    const save = on.page.waitForResponse(/v3\/preferences/)
    await on.page.getByRole('button', { name: 'Add to Favorites' }).tap()
    await save
  }
  const secondPhone = app.on(await browser.newPage())
  for (const each of [app, secondPhone]) {
    await each.start('admin')
    await each.arrive('Today')
  }
  // The first phone is away while the second makes its changes, and so still holds the old
  // preferences.
  await page.evaluate(() => phone.leaveApp())
  await addFavorite(secondPhone, 'Cities')
  await secondPhone.page.evaluate(() => corvane.service('mobileTheme').setTheme('black'))
  await secondPhone.page.waitForResponse(/v3\/preferences/)

  await page.evaluate(() => phone.returnToApp())
  // The night theme shows that the other phone's changes have arrived. The favorite added next
  // must join the one from there; saving the old list plus one would lose it.
  await expect(page.locator('.theme--night')).toBeVisible()
  await addFavorite(app, 'Kitchen')
  await app.tab('More').tap()
  // Once among the favorites, once among all folders.
  for (const folder of ['Kitchen', 'Cities']) {
    await expect(page.getByRole('button', { name: folder, exact: true })).toHaveCount(2)
  }
})

test('the theme follows the phone when asked to', async ({ app, page }) => {
  await app.start('editor')
  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Choose Theme' }).tap()
  await page.getByRole('button', { name: 'Match Device Theme' }).tap()
  for (const [theme, shown] of [
    ['black', '.theme--night'],
    ['white', '.theme--day'],
  ] as const) {
    await page.evaluate((setting) => phone.setTheme(setting), theme)
    // The class is looked for on the app's root itself, for example `#app.theme--night`.
    await expect(page.locator(`#app${shown}`)).toBeVisible()
  }
})

test('back closes the sheet over the drawer, and only then leaves the app', async ({ app, page }) => {
  await app.start('admin')
  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Choose Theme' }).tap()
  const sheet = page.getByRole('dialog', { name: 'Choose theme' })
  await expect(sheet).toBeVisible()
  await page.evaluate(() => phone.pressBack())
  // `expect` waits for the sheet to go, whereas the number of exits is read just once; so the
  // sheet comes first.
  await expect(sheet).toHaveCount(0)
  expect(await page.evaluate(() => phone.asked.exits)).toBe(0)
  await page.evaluate(() => phone.pressBack())
  expect(await page.evaluate(() => phone.asked.exits)).toBe(1)
})

test('"Logout" leads to signing up; tapped again meanwhile, it signs out once', async ({ app, page }) => {
  let signOuts = 0
  let answer = () => {}
  // The promise runs its function at once, so `answer` is the real release before any request can
  // arrive.
  const answered = new Promise<void>((resolve) => (answer = resolve))
  await app.start('admin')
  await page.route(/v3.auth.logout/, async (route) => {
    signOuts++
    // The request is held here until `answer` is called, so the second tap falls into the time
    // when the first is still unanswered.
    await answered
    await route.continue()
  })
  for (const _ of ['once', 'twice']) {
    await app.tab('More').tap()
    await page.getByRole('button', { name: 'Logout' }).tap()
  }
  answer()

  await expect(page.getByRole('button', { name: 'Logout' })).toHaveCount(0)
  await app.tab('More').tap()
  await expect(page.getByRole('heading', { name: 'Personalize your Tandro' })).toBeInViewport()
  // The route counts requests as they arrive; a second one from the repeated tap would make this
  // 2.
  expect(signOuts).toBe(1)
})

test('a folder stays open after a reload, and renaming a source leads back to it', async ({ app, page }) => {
  const source = page.getByRole('button', { name: 'Ledgerline', exact: true })
  await app.start('admin')
  await app.tab('More').tap()
  const save = page.waitForResponse(/v3\/preferences/)
  await page.getByRole('button', { name: 'Feeds of Work' }).tap()
  // Being in the viewport is asked for, since an element can exist and count as visible while it
  // lies off the screen.
  await expect(source).toBeInViewport()

  await save
  await page.reload()
  await app.tab('More').tap()
  await page.getByRole('button', { name: 'Edit' }).tap()
  await page.getByRole('button', { name: 'More Ledgerline' }).tap()
  await page.getByRole('button', { name: 'Rename' }).tap()
  await app.arrive('Rename Source')
  // The page for renaming covers the list, so finding the source in view afterwards proves that
  // back has led there.
  await expect(source).not.toBeInViewport()
  await page.evaluate(() => phone.pressBack())
  await expect(source).toBeInViewport()
})
