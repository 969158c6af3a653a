/*
 * Runs the discover page in a browser against a cloud for tests, whose answers can be made to fail
 * or to come late. Each test starts its own cloud and stores it in `cloud`, which is stopped
 * afterwards. Spies are set on the running services, so they have to come after the start.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { DiscoverPage } from './DiscoverPage'
import { discoverRoute } from './discover-tab'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

/**
 * Locators search anew at each use, so they can be made before a page is open.
 */
const field = page.getByRole('searchbox')
/**
 * Without `exact`, "tide" would also match "Tidewright" and "Remove tide".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('what fails says so, and can be tried again', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('loner')
  // The fault is cleared before the click on "Reload", so `shown` can come only from the second
  // request.
  const tryAgain = async (path: string, act: () => Promise<unknown>, shown: string) => {
    await cloud.setFaults({ path, status: 400 })
    await act()
    await expect.element(page.getByText('Something went wrong')).toBeVisible()
    await cloud.setFaults()
    await button('Reload').click()
    await expect.element(page.getByText(shown, { exact: true }).first()).toBeVisible()
  }
  // The order matters: the first call opens the page on which the other two type and submit.
  await tryAgain('/v3/topics/discover', () => openPage(DiscoverPage, 'discover'), 'Featured')
  await tryAgain('/v3/search/feeds', () => field.fill('tide'), 'Feeds')
  const submit = async () => {
    await field.click()
    await userEvent.keyboard('{Enter}')
  }
  await tryAgain('/v3/search/discovery', submit, 'Top feeds')
})

test('boards of the team come with the topics, also at a second try', async () => {
  for (const level of ['error', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
  cloud = await startInBrowser('admin')
  const showError = vi.spyOn(corvane.service('toast'), 'showError')
  // The pattern covers both requests, so boards and topics fail together. The page itself reports
  // that, and no toast may appear.
  await cloud.setFaults({ path: '/v3/(enterprise/tags|topics)', status: 400 })
  await openPage(DiscoverPage, 'discover')
  await expect.element(button('Reload')).toBeVisible()
  expect(showError).not.toHaveBeenCalled()

  // Only the boards are late now. The heading is counted without waiting as soon as a topic is
  // there, which fails if the topics are shown before the boards have arrived.
  await cloud.setFaults({ path: '/v3/enterprise/tags', delay: 600 })
  await button('Reload').click()
  await expect.element(button('Advertising')).toBeInTheDocument()
  expect(page.getByRole('heading', { name: 'Team Boards' }).elements()).toHaveLength(1)
})

test('suggestions stay until there are others', async () => {
  cloud = await startInBrowser('loner')
  await openPage(DiscoverPage, 'discover')
  await field.fill('tide')
  await expect.element(button('Tidewright')).toBeVisible()
  // Set after the first search, so that it counts only the request for "copper".
  const askAutocomplete = vi.spyOn(corvane.service('discover'), 'askAutocomplete')
  await cloud.setFaults({ path: '/v3/search/feeds', delay: 600 })
  await field.fill('copper')
  await vi.waitFor(() => expect(askAutocomplete).toHaveBeenCalledOnce())
  // The request is out but its answer is held back for 600 ms, so the old suggestion has to be
  // visible still.
  await expect.element(button('Tidewright')).toBeVisible()
  await expect.element(button('Copperfold')).toBeVisible()
  await expect.element(button('Tidewright')).not.toBeInTheDocument()
})

test('a quotation mark stays as it was typed, and the caret beside it; only the search gets a straight one', async () => {
  cloud = await startInBrowser('loner')
  await openPage(DiscoverPage, 'discover')
  const askAutocomplete = vi.spyOn(corvane.service('discover'), 'askAutocomplete')
  await field.click()
  // Five steps to the left lead from behind the closing mark to the front of "tram“". Had the
  // caret moved while typing, „last would end up in the wrong place.
  await userEvent.keyboard('tram“{ArrowLeft}{ArrowLeft}{ArrowLeft}{ArrowLeft}{ArrowLeft}„last ')
  await expect.element(field).toHaveValue('„last tram“')
  await vi.waitFor(() => expect(askAutocomplete.mock.lastCall?.[0]).toBe('"last tram"'))
})

test('an address is let finish before another tab takes it', async () => {
  cloud = await startInBrowser('loner')
  await openPage(DiscoverPage, 'discover')
  // The mocked answer keeps the page from really being left.
  const askOpenPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenPage').mockResolvedValue(true)
  await field.click()
  await userEvent.keyboard('reddit.com/r/netsec')
  expect(askOpenPage).not.toHaveBeenCalled()
  // Waits up to 3 seconds, longer than the usual limit of `waitFor`, because the page lets the
  // typing come to rest first.
  await vi.waitFor(() => expect(askOpenPage).toHaveBeenCalled(), 3000)
  // One call with the whole address shows that no shorter part of it, such as "reddit.com/r/n",
  // was handed over.
  expect(askOpenPage.mock.calls).toEqual([[discoverRoute('redditFeeds', 'search', 'reddit.com/r/netsec')]])
})

test('a recent search comes first when it is used again, and goes when it is removed', async () => {
  cloud = await startInBrowser('loner')
  const preferences = corvane.service('preferences')
  // Recorded in this order, "salt" is the latest. Using "tide" again moves it to the front, and
  // removing "copper" leaves "tide" and "salt".
  for (const text of ['tide', 'copper', 'salt']) preferences.recordSearch(text)
  await openPage(DiscoverPage, 'discover')
  await field.click()
  await button('tide').click()
  await expect.element(button('Tidewright tidewright.example')).toBeVisible()
  await expect.element(page.getByRole('status')).toHaveTextContent(/^\d+ feeds? found$/)
  await field.fill('')
  await button('Remove copper').click({ force: true })
  await expect.element(button('copper')).not.toBeInTheDocument()
  expect(preferences.getRecentSearches()).toEqual(['tide', 'salt'])
})

// The route asks for a source by a title that has no match. The title stays in the field, where it
// can be corrected.
test('a title that nobody knows ends with suggestions', async () => {
  cloud = await startInBrowser('loner')
  await openPage(DiscoverPage, discoverRoute('sources', 'source', 'nobody knows'))
  await expect.element(page.getByRole('heading', { name: 'Keyword Alerts' })).toBeVisible()
  await expect.element(field).toHaveValue('nobody knows')
})
