/*
 * Runs the whole page in a browser against a cloud that each test starts for one account. The
 * tests change the reading state through the services, act through the page and then watch the
 * rows and tabs. Loading goes on after the page has opened, so what is shown is mostly polled for.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { TodayPage } from './TodayPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

// A test has to assign `cloud` before anything else, because this stops whatever the variable
// holds.
afterEach(() => cloud.stop())

const rows = () => document.getElementsByClassName('MobileEntry')
const tab = (name: string) => page.getByRole('tab', { name })
const caughtUp = page.getByText("You're all caught up")

const askMarkAsRead = (...streamIds: string[]) =>
  Promise.all(streamIds.map((id) => corvane.service('reader').askMarkStreamAsRead(id, { silently: true })))

test('a team without news gives way to the reader’s own, once', async () => {
  cloud = await startInBrowser('admin')
  // This comes before the page opens, because the page decides only once, on its first result,
  // whether Team gives way.
  await askMarkAsRead('user/mira/category/global.enterprise', 'user/mira/tag/global.enterprise')
  await openPage(TodayPage, 'today')
  await expect.element(tab('Me')).toHaveAttribute('aria-selected', 'true')
  await expect.poll(() => rows().length).toBeGreaterThan(9)
  // The second half of the rule: a tab that somebody has picked stays, even when it is empty.
  await tab('Team').click()
  await expect.element(caughtUp).toBeVisible()
  await expect.element(tab('Team')).toHaveAttribute('aria-selected', 'true')
})

test('what has been marked as read makes room for the next articles, until there are none', async () => {
  cloud = await startInBrowser('loner')
  await openPage(TodayPage, 'today')
  await expect.poll(() => rows().length).toBeGreaterThan(9)
  // The element itself is kept, not its place, so that its removal can be told from a new row that
  // comes first.
  const [first] = rows()
  await page.getByRole('button', { name: 'Mark as read' }).first().click()
  await expect.poll(() => first?.isConnected).toBe(false)
  // Counting makes sense only now that the old row is gone; before that, the old rows would have
  // passed.
  await expect.poll(() => rows().length).toBeGreaterThan(0)

  await askMarkAsRead('user/tomas/category/global.all')
  await page.getByRole('button', { name: 'Mark as read' }).first().click()
  await expect.element(caughtUp).toBeVisible()
})

test('who comes back in the morning finds the news, who was away for a moment the same list', async () => {
  cloud = await startInBrowser('loner')
  await openPage(TodayPage, 'today')
  await expect.poll(() => rows().length).toBeGreaterThan(9)
  await askMarkAsRead('user/tomas/category/global.all')
  const askRefresh = vi.spyOn(corvane, 'askRefresh')
  const now = vi.spyOn(Date, 'now')
  const leaveFor = (hours: number) => {
    corvane.service('tabsManager').broadcastAppStateChange(false)
    // The clock moves between leaving and coming back. `Date.now()` already gives the mocked time
    // on the second call, so the hours add up: 1 and then 9 ahead, with an absence of 8.
    now.mockReturnValue(Date.now() + hours * 3_600_000)
    corvane.service('tabsManager').broadcastAppStateChange(true)
  }
  leaveFor(1)
  expect(askRefresh).not.toHaveBeenCalled()
  leaveFor(8)
  now.mockRestore()
  await expect.element(caughtUp).toBeVisible()
})

test('who reads in Explore when it is hidden gets their own articles', async () => {
  cloud = await startInBrowser('loner')
  await openPage(TodayPage, 'today')
  await tab('Explore').click()
  const trending = page.getByRole('heading', { name: 'Trending in tech' })
  await expect.element(trending).toBeVisible()
  // The active tab disappears here, and the page has to fall back to Me by itself.
  corvane.service('preferences').setPreference('exploreStream', 'off')
  await expect.element(trending).not.toBeInTheDocument()
  await expect.poll(() => rows().length).toBeGreaterThan(9)
})

test('layout and density are chosen for this page alone', async () => {
  cloud = await startInBrowser('loner')
  await openPage(TodayPage, 'today')
  await page.getByRole('button', { name: 'More options' }).click()
  await expect.poll(() => page.getByRole('dialog').element().getAnimations()).toEqual([])
  // There is no await between the two clicks, so both choices are made before anything else can
  // run.
  for (const name of ['Comfortable', 'Cards']) {
    const radio = page.getByRole('radio', { name }).element() as HTMLElement
    radio.click()
  }
  await expect.poll(() => rows()[0]?.className).toMatch(/density-comfortable.* cards/)
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  const preferences = corvane.service('preferences')
  expect(preferences.getPagePreference('entryOverviewSize.mobile', { contextId: 'my' })).toBe('cards')
  // The choice is stored under the context of the page, and the general value stays what it was.
  expect(preferences.getPreference('entryOverviewSize.mobile')).toBe('magazine')
})
