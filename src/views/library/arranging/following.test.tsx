/*
 * Runs `FollowFeedPage` in a browser against a local cloud, together with `CreateCollectionPage`,
 * which it opens for new folders. The tests follow and unfollow single sources, an AI feed and a
 * starter kit, and cover signed-out users and refused requests. `open` must come first, since it
 * starts the cloud that `listHolders` asks. Comparing rows with `listHolders` shows whether page
 * and cloud agree.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { askArrived, openPage } from '../../../../local/phone/open-page.testing'
import { pageRoute } from '../../../model/address/page-route'
import type { Collection } from '../../../model/library/collection'
import { AiFeedIdPrefix } from '../../../model/stream/stream-id'
import { pageRegistry } from '../../../navigation/page-registry'
import { CreateCollectionPage } from './CreateCollectionPage'
import { FollowFeedPage } from './FollowFeedPage'

const lanternStreet = 'feed/https://lanternstreet.example/feed.xml'
const aiFeed = `${AiFeedIdPrefix}ports-and-piers`

let cloud: Awaited<ReturnType<typeof startInBrowser>>

beforeEach(() => {
  for (const level of ['error', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
  // "New" opens its page through the registry, so that page has to be known there before a test
  // taps the button.
  pageRegistry.fill({ 'CreateCollectionPage.tsx': async () => CreateCollectionPage })
})

afterEach(() => {
  cloud.stop()
  vi.restoreAllMocks()
})

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Takes headings and rows in document order, so a comparison also proves under which heading a
 * folder stands. The text runs together: "Slow news" with its mark reads "Slow newsAdded".
 */
const listRows = () =>
  [...document.querySelectorAll('.MobileMenuItem, h2')].map(({ textContent }) => textContent)

/**
 * `feedId` is left out for a starter kit, which comes in `props` instead.
 */
async function open(member: Parameters<typeof startInBrowser>[0], feedId?: string, props = {}) {
  cloud = await startInBrowser(member)
  await openPage(FollowFeedPage, pageRoute('followFeed', feedId), { props })
}

/** The folders that hold a source, as the cloud has them. */
async function listHolders(feedId: string) {
  // The team's folders are asked for only when the member has business access. Own folders come
  // first, which fixes the order of the expected names.
  const folders: Collection[] = [
    ...(await cloud.ask('/v3/collections')),
    ...(corvane.hasBusinessAccess() ? await cloud.ask('/v3/enterprise/collections') : []),
  ]
  return folders.filter(({ feeds }) => feeds.some(({ id }) => id === feedId)).map(({ label }) => label)
}

test('a tap takes a source out of one folder, or puts it there; what the cloud refuses is told', async () => {
  await open('admin', lanternStreet)
  await button('Cities Added').click()
  // The exact name "Cities" matches only once "Added" has gone from the row.
  await expect.element(button('Cities')).toBeVisible()
  await button('Harbour project').click()
  await expect.element(button('Harbour project Added')).toBeVisible()
  expect(listRows()).toEqual([
    ...['Team Folders', 'Harbour projectAdded'],
    ...['Personal Folders', 'Cities', 'Kitchen', 'Science', 'Slow newsAdded', 'Work', 'Uncategorized'],
    ...['Team Folders you do not follow', 'Small shopsAdded'],
  ])
  expect(await listHolders(lanternStreet)).toEqual(['Slow news', 'Harbour project', 'Small shops'])

  // Following is a POST, so only adding is refused from here on.
  await cloud.setFaults({ method: 'POST', path: 'collections', status: 403 })
  const showError = vi.spyOn(corvane.service('toast'), 'showError')
  await button('Kitchen').click()
  await expect.poll(() => showError.mock.calls.length).toBe(1)
  // The row is back to its plain name, without "Added": the refused change left no trace.
  await expect.element(button('Kitchen')).toBeVisible()
})

test('whoever is signed out signs up before they create a folder', async () => {
  await open(undefined, lanternStreet)
  const startFlow = vi.spyOn(corvane.service('auth'), 'startFlow').mockReturnValue()
  await button('Create first Folder').click()
  // The route of this page goes along with the signup, including the source.
  expect(startFlow.mock.calls).toEqual([['signup', pageRoute('followFeed', lanternStreet)]])
})

test('whoever has come by a link leaves for the start page', async () => {
  await open('loner', lanternStreet)
  const tabsManager = corvane.service('tabsManager')
  const askStartPage = vi.spyOn(tabsManager, 'askOpenDefaultStartPage').mockResolvedValue(true)
  // Opens the page by its route through the tabs manager, as a link would. "Done" then has to ask
  // for the start page.
  await tabsManager.askOpenPage(pageRoute('followFeed', lanternStreet))
  await askArrived()
  await button('Done').click()
  expect(askStartPage).toHaveBeenCalledOnce()
})

test('an AI feed is asked about before it leaves its last folder, for then it is gone', async () => {
  await open('admin', aiFeed)
  await button('Work Added').click()
  await expect.element(page.getByText("It will be removed from 'Work'.")).toBeVisible()
  await button('Cancel').click()
  await expect.element(button('Cancel')).not.toBeInTheDocument()
  // Cancelling must leave the feed in its folder in the cloud as well.
  expect(await listHolders(aiFeed)).toEqual(['Work'])

  // With Kitchen as a second holder, the feed can leave Work without a question.
  await button('Kitchen').click()
  await expect.element(button('Kitchen Added')).toBeVisible()
  await button('Work Added').click()
  await expect.element(button('Work')).toBeVisible()

  await button('Science').click()
  await expect.element(button('Science Added')).toBeVisible()
  const elsewhere = `/v3/collections/user%2Fmira%2Fcategory%2Fscience/feeds/${encodeURIComponent(aiFeed)}`
  // Takes the feed out of Science directly in the cloud, while the page still shows it there.
  // Kitchen is now the last holder, which the page can find out only by refreshing before it
  // decides.
  await cloud.ask(elsewhere, { method: 'DELETE' })
  await button('Kitchen Added').click()
  await button('Yes, Remove').click()
  await expect.element(button('Kitchen')).toBeVisible()
  // Once the last folder has let go of the feed, the cloud no longer knows its alert.
  await expect(cloud.ask('/v3/alerts/ports-and-piers')).rejects.toThrow('404')
})

test('a new folder keeps its name until the source lies in it', async () => {
  const onSourceFollowed = vi.fn()
  await open('newcomer', lanternStreet, { feedTitle: 'The Lantern', onSourceFollowed })
  await button('Create first Folder').click()
  await button('Culture').click()
  // Makes the step that puts sources into a folder fail, so the first "Create" can't finish.
  await cloud.setFaults({ path: 'feeds/.mput', status: 500 })
  await button('Create').click()
  const name = page.getByLabelText('Folder name')
  await expect.element(name).toHaveValue('Culture')
  // The callback must wait until the source really lies in a folder.
  expect(onSourceFollowed).not.toHaveBeenCalled()

  await cloud.setFaults()
  // The trailing space has to be gone from the stored label.
  await name.fill('Culture ')
  await button('Create').click()
  await expect.element(button('Culture Added')).toBeVisible()
  const [folder, ...others]: Collection[] = await cloud.ask('/v3/collections')
  expect(folder).toMatchObject({ label: 'Culture', feeds: [{ id: lanternStreet, title: 'The Lantern' }] })
  // Two taps on "Create", one of them failed, must leave a single folder.
  expect(others).toEqual([])
  expect(onSourceFollowed.mock.calls).toMatchObject([[lanternStreet, { id: folder?.id }]])
})

test('a starter kit goes into one folder, and nothing else happens meanwhile', async () => {
  // The second source has no title, which a starter kit allows.
  const feeds = [
    { id: lanternStreet, title: 'Lantern Street' },
    { id: 'feed/https://tidewright.example/rss' },
  ]
  await open('loner', undefined, { feeds, singleSelection: true, starterKitName: 'Slow' })
  const showMessage = vi.spyOn(corvane.service('toast'), 'showMessage')
  // The delay of 300 ms keeps the row busy long enough to see "New" disabled and then enabled
  // again.
  await cloud.setFaults({ method: 'POST', path: 'feeds/.mput', delay: 300 })
  await button('Reading').click()
  await expect.element(button('New')).toBeDisabled()
  await expect.element(button('New')).toBeEnabled()
  expect(showMessage).toHaveBeenCalledExactlyOnceWith('Slow added to Reading feed')
})
