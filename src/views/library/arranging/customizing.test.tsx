/*
 * Runs `CustomizeEntityPage` in a browser against a local cloud, for several kinds of streams and
 * members. The tests cover the rows on offer, preferences per stream, and removal when the cloud
 * agrees, refuses or hangs. Each test calls `open` first, which starts the cloud that the cleanup
 * stops. Outcomes are checked on the page and often also in the cloud or the services.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { pageRoute } from '../../../model/address/page-route'
import type { Collection } from '../../../model/library/collection'
import { getStreamPageUri } from '../../../model/stream/stream-id'
import { CustomizeEntityPage } from './CustomizeEntityPage'

type Member = Parameters<typeof startInBrowser>[0]

const lanternStreet = 'feed/https://lanternstreet.example/feed.xml'
const tidewright = 'feed/https://tidewright.example/rss'
const harbour = 'enterprise/halyard/category/harbour'
const cities = 'user/mira/category/cities'

let cloud: Awaited<ReturnType<typeof startInBrowser>>

beforeEach(() => {
  // Refused requests are part of these tests, so errors and warnings are kept out of the console.
  for (const level of ['error', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
})

afterEach(async () => {
  // Pending writes must go out while the cloud still runs, so the flush comes before the stop.
  await corvane.askFlush()
  cloud.stop()
  vi.restoreAllMocks()
})

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * The text of a switch ends in its state: "Unread only is on" becomes "Unread only". The tables
 * below thus don't depend on whether it is on.
 */
const listRows = () =>
  [...document.querySelectorAll('.MobileMenuItem')].map((row) => row.textContent.replace(/is o(n|ff)$/, ''))

/**
 * The label 'it' is merely what the page is told at first. Later messages say "Cities", so the
 * name must have come from the cloud.
 */
async function open(member: Member, streamId: string, label = 'it') {
  cloud = await startInBrowser(member)
  await openPage(CustomizeEntityPage, pageRoute('customizeEntity', streamId), { props: { label } })
}

test.each<[Member, string, title: string, rows: string[]]>([
  [
    'admin',
    harbour,
    'Customize Team Folder',
    ['Unread only', 'Train Tandro AI', 'Rename', 'View Feeds', 'Add teammates', 'Unfollow'],
  ],
  [
    'editor',
    harbour,
    'Customize Team Folder',
    ['Unread only', 'Rename', 'View Feeds', 'Add teammates', 'Unfollow'],
  ],
  [
    'admin',
    lanternStreet,
    'Customize Feed',
    ['Unread only', 'Open in website directly', 'Rename', 'Following in...', 'Remove'],
  ],
  // Only the team follows this source.
  ['editor', tidewright, 'Customize Feed', ['Unread only', 'Open in website directly']],
  [
    'admin',
    'user/mira/category/global.all',
    'Customize Feeds',
    ['Unread only', 'Train Tandro AI', 'View Feeds'],
  ],
  ['admin', 'user/mira/tag/sunday', 'Customize Board', ['Rename', 'Delete']],
  ['admin', 'enterprise/halyard/priority/water', 'Customize Team Priority', ['Unread only']],
  ['admin', 'user/mira/tag/global.saved', 'Customize Boards', []],
  ['admin', 'user/mira/tag/global.annotated', 'Customize Boards', []],
])('what the %s can do with %s', async (member, streamId, title, rows) => {
  await open(member, streamId)
  await expect.element(page.getByRole('heading', { name: title, exact: true })).toBeVisible()
  // Waits until the page is drawn, because `listRows` reads the document once and does not retry.
  await expect.element(page.getByRole('radio', { name: 'Magazine' })).toBeVisible()
  expect(listRows()).toEqual(rows)
  // The heading "More options" must vanish along with the last row.
  expect(page.getByText('More options').elements()).toHaveLength(rows.length > 0 ? 1 : 0)
})

test('a choice counts for this stream alone', async () => {
  await open('admin', lanternStreet)
  // `force` skips the check that the radio itself can receive the click.
  await page.getByRole('radio', { name: 'Cards' }).click({ force: true })
  await page.getByRole('radio', { name: 'Most popular' }).click({ force: true })
  await button('Unread only is on').click()
  await expect.element(button('Unread only is off')).toBeVisible()
  await corvane.askFlush()

  // After the flush, the preferences are loaded again, so the values read below have made the way
  // to the cloud and back.
  await corvane.service('preferences').askRefresh()
  const read = (streamId: string) =>
    ['entryOverviewSize.mobile', 'entrySort', 'hideReadArticlesFilter'].map((name) =>
      corvane.service('preferences').getPagePreference(name, { contextId: getStreamPageUri(streamId) }),
    )
  expect(read(lanternStreet)).toEqual(['cards', 'most popular', 'off'])
  // The other source was not touched and shows the values that hold without a choice.
  expect(read(tidewright)).toEqual(['magazine', 'popular + latest', 'on'])
})

test('a source leaves the own folders, and stays where it was when the cloud refuses', async () => {
  await open('admin', lanternStreet)
  await button('Remove').click()
  await expect.element(page.getByText('Remove Lantern Street from 2 folders?')).toBeVisible()
  await expect.element(page.getByText('Also remove it from 1 team folder, Small shops.')).toBeVisible()
  // The phone's back button only closes the question.
  await corvane.service('tabsManager').onBackButton()
  // The question is gone, but the page is still open, so "Remove" can be tapped again.
  await expect.element(button('Yes, remove')).not.toBeInTheDocument()
  await button('Remove').click()
  await cloud.setFaults({ method: 'DELETE', path: 'collections', status: 500 })
  await button('Yes, remove').click()
  // An enabled button shows that the failed request is over and that the question stayed open for
  // another try.
  await expect.element(button('Yes, remove')).toBeEnabled()

  // Without arguments the earlier fault is lifted, and the same button now succeeds.
  await cloud.setFaults()
  await button('Yes, remove').click()
  await expect.element(page.getByText('Customize Feed')).not.toBeInTheDocument()
  const holds = ({ feeds }: Collection) => feeds.some(({ id }) => id === lanternStreet)
  expect((await cloud.ask('/v3/collections')).some(holds)).toBe(false)
  // The checkbox was left unticked, so the source stays in the team folder although it has left
  // the two own ones.
  expect((await cloud.ask('/v3/enterprise/collections')).some(holds)).toBe(true)
})

test('after an own folder, the start page stands there', async () => {
  await open('admin', cities)
  const openStartPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenDefaultStartPage')
  const showMessage = vi.spyOn(corvane.service('toast'), 'showMessage')
  // The mocked answer keeps the start page from really opening; the call alone is checked.
  openStartPage.mockResolvedValue(true)
  await button('Delete').click()
  await expect.element(page.getByText('Delete Cities folder')).toBeVisible()
  await button('Yes, delete').click()
  await expect.poll(() => showMessage.mock.calls).toEqual([['Cities feed deleted']])
  expect(openStartPage).toHaveBeenCalledOnce()
  expect(await corvane.service('personalcollections').askLookupCollection(cities)).toBeUndefined()
})

test('while the cloud hangs, people can go on, and its late answer leads nobody away', async () => {
  await open('admin', cities)
  const openStartPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenDefaultStartPage')
  const showMessage = vi.spyOn(corvane.service('toast'), 'showMessage')
  await cloud.setFaults({ method: 'DELETE', path: 'collections', delay: 3000 })
  await button('Delete').click()
  await expect.element(button('Yes, delete')).toBeVisible()
  // Set up only after the question is visible. Just the two timeout functions are replaced, and
  // `shouldAdvanceTime` lets the fake clock run on with real time, so that waiting for elements
  // still works.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  await button('Yes, delete').click()
  // Takes the drawer past its patience at once. The cloud's answer is still outstanding, as the
  // missing message below confirms.
  await vi.advanceTimersByTimeAsync(10_000)
  await expect.element(button('Yes, delete')).not.toBeInTheDocument()
  await button('Done').click()
  await expect.element(page.getByText('Customize Folder')).not.toBeInTheDocument()
  expect(showMessage).not.toHaveBeenCalled()
  vi.useRealTimers()

  // The cloud answers after 3000 ms, so a limit of 5000 ms leaves room for it.
  await expect.poll(() => showMessage.mock.calls, { timeout: 5000 }).toEqual([['Cities feed deleted']])
  // The user has left the page by now. The late success is told in a toast but must not move them
  // to the start page.
  expect(openStartPage).not.toHaveBeenCalled()
})
