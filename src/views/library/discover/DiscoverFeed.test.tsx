/*
 * Renders the card with faked services and checks its text and the routes that taps open.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import type { FeedShape } from '../../../model/library/feed'
import { DiscoverFeed } from './DiscoverFeed'

function startApp() {
  const askOpenNewPage = vi.fn(async (_route: string) => {})
  fakeServices(
    {
      enterprisecollections: {},
      feeds: { askIsSubscribed: async () => false },
      personalcollections: {},
      tabsManager: { askOpenNewPage },
    },
    { getUserId: () => 'ada' },
  )
  return askOpenNewPage
}

// `textContent` joins the elements without blanks, hence "1follower1article". A missing velocity
// is passed on as 0, which reads as 1 article per month. Private sources show no followers, and in
// the last row neither the script address nor the relevance of 0 leaves a trace.
test.each<[FeedShape, string]>([
  [{ state: 'dormant', subscribers: 1 }, 'Inactive1follower1article per month'],
  [{ state: 'dead', private: true }, 'Unreachable1article per month'],
  [{ state: 'dead.notaccessed', private: true, velocity: 3 }, '3articles per week'],
  [{ website: 'javascript:alert(1)', relevanceScore: 0, subscribers: 2000 }, '2Kfollowers1article per month'],
])('tells of %o', async (feed, expected) => {
  startApp()
  const { container } = await render(<DiscoverFeed feed={{ id: 'feed/a', ...feed }} />)
  expect(container.textContent).toBe(expected)
})

// The button lies inside the tappable card. Exactly two routes after two clicks prove that the
// click on the button did not open the source as well.
test('a tap opens the source, one on its button only the folders', async () => {
  const askOpenNewPage = startApp()
  await render(<DiscoverFeed feed={{ id: 'feed/a', title: 'Tidewright', description: 'Coasts' }} />)
  await page.getByRole('button', { name: 'Follow Tidewright' }).click()
  await page.getByText('Coasts').click()
  expect(askOpenNewPage.mock.calls.map(([route]) => route)).toEqual([
    'followFeed/feed%2Fa',
    'subscription/feed%2Fa',
  ])
})
