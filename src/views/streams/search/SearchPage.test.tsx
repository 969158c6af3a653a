/*
 * Runs the search page in a browser against a local cloud whose answers can be made to fail, hang
 * or come back empty. Each test starts its own cloud before it opens the page, and `afterEach`
 * stops it. A fault set with `setFaults` stays until a call without arguments lifts it, which is
 * how the tests show that the page recovers.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { SearchPage } from './SearchPage'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

/**
 * Reads the document afresh at each call, so it can be polled while results come in.
 */
const titles = () => [...document.querySelectorAll('.entry__title')].map(({ textContent }) => textContent)
const field = page.getByRole('searchbox')

async function search(text: string) {
  await field.fill(text)
  await userEvent.keyboard('{Enter}')
}

test.each([
  ['fails', { status: 500 }],
  ['hangs', { hang: true }],
])('what has been found stays when the next page %s, and that can be tried again', async (_, fault) => {
  // Silences the console for a failure that the test brings about on purpose.
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('admin')
  await openPage(SearchPage, 'search/in?term=the&time=halfYear&scope=topic/global.popular')
  await expect.element(page.getByRole('button', { name: 'Across the web' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Last 6 months' })).toBeVisible()
  // The first page of results has to be there before the fault is set, or the fault would hit it
  // instead of the next one.
  await expect.poll(() => titles().length).toBe(40)

  await cloud.setFaults({ path: '^/v3/search/contents', ...fault })
  // Only the timeouts are faked, and they also move on with real time, so that the page keeps
  // working while the test skips ahead.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const list = document.querySelector('.PageElement.overTabBar')
  // Reaching the end of the list is what makes the page ask for more.
  list?.scrollTo(0, list.scrollHeight)
  const failure = page.getByText('Something went wrong')
  // `advanceTimersByTime` returns `vi`, which is truthy, so each poll skips a second and then
  // gives the elements found.
  await expect.poll(() => vi.advanceTimersByTime(1000) && failure.elements()).toHaveLength(1)
  // The failure stands beside the 40 titles and does not replace them.
  expect(titles()).toHaveLength(40)
  await cloud.setFaults()
  await page.getByRole('button', { name: 'Reload' }).click()
  await expect.poll(() => titles().length).toBeGreaterThan(40)
})

test('a search that begins with an empty page goes on to the next one', async () => {
  cloud = await startInBrowser('admin')
  const continuation = btoa(JSON.stringify([Date.now(), '', 0])).replaceAll('=', '')
  // No items, yet a continuation: the search is not over, so the page must not say that nothing
  // was found.
  const nothingYet = JSON.stringify({ id: 'search', items: [], continuation })
  await cloud.setFaults({ path: '^/v3/search/contents', status: 200, body: nothingYet })
  await openPage(SearchPage, 'search/in?term=the&time=halfYear')
  await expect.element(page.getByText('Loading')).toBeVisible()
  await cloud.setFaults()
  await expect.poll(() => titles().length).toBeGreaterThan(0)
  await expect.element(page.getByRole('status').filter({ hasText: 'Articles found' })).toBeInTheDocument()
})

test('a search that hangs can be begun again', async () => {
  cloud = await startInBrowser('admin')
  await cloud.setFaults({ path: '^/v3/search/contents', hang: true })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  await openPage(SearchPage, 'search/in?term=the&time=halfYear')
  await expect.element(page.getByText('Loading')).toBeVisible()
  // Skips the wait after which a hanging search offers to be loaded again.
  vi.advanceTimersByTime(10_000)
  await cloud.setFaults()
  await page.getByRole('button', { name: 'Reload' }).click()
  await expect.poll(() => titles().length).toBeGreaterThan(0)
})

test('what is typed is looked for when it says anything', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('loner')
  await openPage(SearchPage, 'search')
  // Operators and empty quotes leave nothing to look for, so the examples stay.
  await search('AND OR ""')
  await expect.element(page.getByText('Learn by example')).toBeVisible()
  await search('kelp -compost')
  await expect.poll(() => titles().join()).toMatch(/kelp/i)
  expect(titles().join()).not.toMatch(/compost/)
  await expect.element(page.getByText('End of search results')).toBeInTheDocument()
  await search('zeppelinitis')
  await expect.element(page.getByText("Sorry, we couldn't find any articles for")).toBeVisible()

  await cloud.setFaults({ path: '^/v3/search/contents', status: 400, body: 'Check the advanced operators' })
  await search('tram')
  await expect.element(page.getByText('please double check the syntax')).toBeVisible()
  await cloud.setFaults()
  // The same text as before: submitting it again has to repeat the question because the last
  // answer was an error.
  await search('tram')
  await expect.poll(() => titles().length).toBeGreaterThan(0)
})

test('the filters stay in sight while the header comes back', async () => {
  cloud = await startInBrowser('loner')
  await openPage(SearchPage, 'search')
  await corvane.service('tabsManager').askOpenPage('search')
  await field.click()
  await page.getByRole('button', { name: 'Back' }).click()
  // Holds the running animations at their first frame, so that the check below does not depend on
  // timing.
  for (const animation of document.getAnimations()) {
    animation.pause()
    animation.currentTime = 0
  }
  const filter = page.getByRole('button', { name: 'Last 30 days' }).element()
  await expect
    .poll(() => {
      // Asks the browser what lies on top at a point just inside the button's corner; anything
      // that covers the filter would be found instead.
      const { left, top } = filter.getBoundingClientRect()
      return filter.contains(document.elementFromPoint(left + 10, top + 10))
    })
    .toBe(true)
})
