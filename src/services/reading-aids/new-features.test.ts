/*
 * Starts the app's services with a local cloud and checks which announcement a user gets and when
 * it counts as seen. The start helper skips the pause before the search by moving a fake clock,
 * and can swap the website's campaigns for given ones. Tests must wait for isFound before they
 * read the service, because the search goes on with requests after the pause.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import type { CampaignSettings } from '../../model/new-features/new-feature-popups'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/** Starts the app with the campaigns of the local website, or with others. */
async function start(member: Parameters<typeof startServices>[0], campaigns?: CampaignSettings) {
  const askOpenNewPage = vi.fn(async () => {})
  // Must come before the services start, so that their pause runs on the fake clock. Dates stay
  // real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const folders = ['collections', 'personalcollections', 'enterprisecollections'] as const
  await startServices(member, ['newfeatures', 'reader', 'feeds', ...folders], {
    tabsManager: { askOpenNewPage },
    tags: { askLabelsIndex: async () => ({}) },
    priorities: { askListPriorities: async () => [] },
  })
  // Kept before the stub replaces it, or the stub would call itself.
  const toCloud = fetch
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) =>
    campaigns && url.endsWith('/_next/config.json')
      ? Promise.resolve(Response.json({ starFeatureSettings: campaigns }))
      : toCloud(url, init),
  )
  const newFeatures = corvane.service('newfeatures')
  // Observed before the clock moves, so that the event can't be missed.
  const isFound = new Promise<void>((resolve) => {
    newFeatures.registerObserver({ onStarFeatureEntryChanged: resolve })
  })
  // As long as the pause in NewFeatures. The campaigns are fetched after it, so the stub above is
  // in place in time.
  vi.advanceTimersByTime(3000)
  vi.useRealTimers()
  return { askOpenNewPage, isFound, newFeatures }
}

test('the newest post of our blog is announced until somebody has seen it', async () => {
  const { askOpenNewPage, isFound, newFeatures } = await start('viewer')
  await isFound
  expect(newFeatures.showStarFeaturePopup()).toBe(true)
  expect(newFeatures.getStarFeatureInfo()).toMatchObject({
    type: 'post',
    header: 'New: mute a topic for a week',
    illustrationUrl: expect.stringContaining('/pictures/'),
  })
  await newFeatures.getStarFeatureInfo()?.onClick?.()
  expect(askOpenNewPage).toHaveBeenCalledWith(expect.stringMatching(/^entry\/tandro-blog%2F/))
  // The click stored the post's own time as last seen, and only a later time is announced.
  expect(newFeatures.showStarFeaturePopup()).toBe(false)
})

const event = (title: string, month: number) => ({
  starFeature: { id: title, type: 'event' as const, title, publishedAt: `2099-0${month}-01` },
})
/**
 * The test campaign is the newest but is kept for our own team, so neither member gets June. A
 * universal one wins even though January is the oldest.
 */
const campaigns = { everyone: event('March', 3), threatIntel: event('May', 5), test: event('June', 6) }

test.each([
  ['analyst', campaigns, 'May'],
  ['viewer', campaigns, 'March'],
  ['viewer', { ...campaigns, universal: event('January', 1) }, 'January'],
] as const)(
  'the %s hears of the newest campaign for them, or of the one for all',
  async (member, given, title) => {
    const { isFound, newFeatures } = await start(member, given)
    await isFound
    expect(newFeatures.getStarFeatureInfo()?.campaignTitle).toBe(title)
    expect(newFeatures.showStarFeaturePopup()).toBe(true)
  },
)

test('whoever has just signed up hears of nothing', async () => {
  const { isFound, newFeatures } = await start('newcomer', campaigns)
  // The campaign is found all the same; it is the age of the account that holds back the popup.
  await isFound
  expect(newFeatures.showStarFeaturePopup()).toBe(false)
})
