/*
 * Checks the Reddit and Twitter tabs in a browser: when a search is sent, what it finds, how a
 * failed one is repeated, and what is shown to those who can't connect. The account passed to
 * `startInBrowser` decides the starting point. "loner" has to connect Reddit first, "analyst" can
 * search Twitter right away, and without an account the user is signed out.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { startInBrowser } from '../../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../../local/phone/open-page.testing'
import { DiscoverPage } from '../DiscoverPage'
import { discoverRoute } from '../discover-tab'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

const field = page.getByRole('searchbox')
const button = (name: string) => page.getByRole('button', { name, exact: true })

/**
 * The keys of the found cards in the order of the page, or an empty list when no results are
 * drawn.
 */
const listFound = () =>
  [...document.querySelectorAll('.FoundSources [data-key]')].map((card) => card.getAttribute('data-key'))

test('Reddit is searched once it is connected, and asked once for what is typed', async () => {
  cloud = await startInBrowser('loner')
  await openPage(DiscoverPage, discoverRoute('redditFeeds'))
  await expect.element(button('Connect to Reddit')).toBeVisible()
  await expect.element(field).not.toBeInTheDocument()

  // The profile is marked before the event is fired, because the tab asks for the connection again
  // when it hears the event.
  corvane.service('profile').markIntegrationAsConnected('reddit')
  corvane.service('integrations').fire('onIntegrationConnectionChanged')
  const askFeeds = vi.spyOn(corvane.service('reddit'), 'askFeeds')
  await field.click()
  await userEvent.keyboard('r/netsec')
  // Enter was not pressed, so the rest of 800 ms is still running.
  expect(askFeeds).not.toHaveBeenCalled()
  await expect.element(button('netsec Subreddit Posts reddit.com')).toBeVisible()
  // Eight keys lead to a single request, with the complete text.
  expect(askFeeds.mock.calls).toEqual([['r/netsec']])

  // One more key makes the typed text differ from the rested one. The query is then empty, and the
  // old results must go at once.
  await userEvent.keyboard('2')
  expect(listFound()).toEqual([])
})

test.each([
  ['a word may be a person, a hashtag or a search', 'tide', ['tide', 'hashtag/tide', 'search?q=tide']],
  ['a page for phones is the same', 'https://mobile.twitter.com/corrie_harbour', ['corrie_harbour']],
])('%s', async (_, text, found) => {
  cloud = await startInBrowser('analyst')
  // The route brings the text along, so the search has to start without a key being pressed.
  await openPage(DiscoverPage, discoverRoute('twitterFeeds', 'search', text))
  await vi.waitFor(() => expect(listFound()).toEqual(found.map((path) => `feed/https://twitter.com/${path}`)))
})

test('a sign alone asks nothing, and what fails can be tried again', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser('analyst')
  await openPage(DiscoverPage, discoverRoute('twitterFeeds'))
  // Set before the lone sign is entered: a request sent for it would fail and show the message
  // that must be absent below.
  await cloud.setFaults({ path: '/v3/search/feeds', status: 400 })
  await field.click()
  await userEvent.keyboard('#{Enter}')
  await expect.element(button('#b2bmarketing')).not.toBeInTheDocument()
  await expect.element(page.getByText('Something went wrong')).not.toBeInTheDocument()
  await field.click()
  await userEvent.keyboard('tide{Enter}')
  await expect.element(page.getByText('Something went wrong')).toBeVisible()
  await cloud.setFaults()
  await field.click()
  // The text is the same as in the failed search, so only the repeat in `submit` can bring a new
  // request.
  await userEvent.keyboard('{Enter}')
  await expect.element(button('#tide Tweets twitter.com')).toBeVisible()
})

test('only an admin connects a team', async () => {
  // A viewer belongs to a team but is no admin, which leads to the first form of the Reddit
  // prompt.
  cloud = await startInBrowser('viewer')
  await openPage(DiscoverPage, discoverRoute('redditFeeds'))
  await expect.element(page.getByText(/^Ask an admin to connect your team/)).toBeVisible()
  await expect.element(button('Connect to Reddit')).not.toBeInTheDocument()
})

test('whoever is signed out signs up before they connect', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  cloud = await startInBrowser()
  const startFlow = vi.spyOn(corvane.service('auth'), 'startFlow').mockReturnValue()
  await openPage(DiscoverPage, discoverRoute('redditFeeds'))
  await button('Connect to Reddit').click()
  expect(startFlow.mock.calls).toEqual([['signup', discoverRoute('redditFeeds')]])
})
