/*
 * Opens the stream pages in a browser against a local cloud and checks what a reader sees: empty
 * states, following, deletion, refreshing and the key that marks all as read. Each test starts the
 * cloud as some user, or as nobody, before it opens a page. Some changes go through the app's own
 * services, which can tell the page; others are sent straight to the cloud, as another phone
 * would, so that the app has to find them out by itself.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { openPage } from '../../../../local/phone/open-page.testing'
import { pageRoute } from '../../../model/address/page-route'
import { finger } from '../../../ui/motion/finger.testing'
import { FeedPage } from './FeedPage'
import { PersonalCollectionPage } from './PersonalCollectionPage'
import { PersonalTagPage } from './PersonalTagPage'
import { TeamCollectionPage } from './TeamCollectionPage'
import { TeamTagPage } from './TeamTagPage'

/**
 * Every test has to assign this first, since the hook below stops whatever it holds.
 */
let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => cloud.stop())

/**
 * A feed's id is its address after "feed/", and the route is built from that id.
 */
const feedRoute = (address: string) => pageRoute('subscription', `feed/${address}`)
const pallas = 'https://pallasdispatch.example/rss.xml'
const tandro = 'https://www.tandro.example'

// Each row gives the user, the page, its route and a text that must appear; undefined means signed
// out. The texts may be just a part of what is shown: "Log in to access" finds "Log in to access
// this Feed".
test.each([
  ['admin', FeedPage, feedRoute(`${tandro}/email/mira.p2q8`), "Don't see any content yet?"],
  ['admin', FeedPage, feedRoute(`${tandro}/web/pool-hours`), 'Almost done!'],
  ['admin', FeedPage, feedRoute('https://nowhere.example/rss'), 'Feed not found'],
  ['admin', PersonalCollectionPage, 'collection/content/user/mira/category/none', 'Feed not found'],
  ['newcomer', PersonalTagPage, 'board/content/user/noor/tag/global.saved', 'No Read Later stories yet'],
  [undefined, PersonalTagPage, 'board/content/user/-/tag/global.saved', 'Log in to access your Read Later'],
  [undefined, TeamTagPage, 'board/content/enterprise/halyard/tag/ideas', 'Log in to access this Board'],
  [
    undefined,
    TeamCollectionPage,
    'collection/content/enterprise/halyard/category/harbour',
    'Log in to access',
  ],
] as const)('%s finds nothing to read (%o, %s): "%s"', async (who, Page, route, text) => {
  cloud = await startInBrowser(who)
  await openPage(Page, route)
  await expect.element(page.getByText(text)).toBeVisible()
})

test('a source can be followed until it is; one that takes its place takes its page', async () => {
  cloud = await startInBrowser('newcomer')
  await openPage(FeedPage, feedRoute(pallas))
  const heading = page.getByRole('heading', { level: 1 })
  await expect.element(heading).toHaveTextContent('Pallas Dispatch')
  // Looked for in the banner only, so that a Follow button elsewhere on the page can't be mistaken
  // for that of the header.
  const follow = page.getByRole('banner').getByRole('button', { name: 'Follow' })
  await expect.element(follow).toBeVisible()
  // Importing the feed into a folder makes the user a subscriber. The page is not opened again, so
  // Follow can go only if the page hears of the change.
  await corvane.service('personalcollections').askImportFeeds('News', [{ id: `feed/${pallas}` }])
  await expect.element(follow).not.toBeInTheDocument()
  await expect.element(page.getByRole('button', { name: 'Mark as read' })).toBeVisible()

  const other = 'feed/https://tidewright.example/rss'
  // The event is fired by hand with the id that is on show as the old one; with any other the page
  // would stay as it is. The route remains that of the first source, yet the heading must change.
  corvane.service('keywordalerts').fire('onKeywordAlertReplaced', `feed/${pallas}`, other)
  await expect.element(heading).toHaveTextContent('Tidewright')
})

test('a favorite needs an account', async () => {
  cloud = await startInBrowser(undefined)
  await openPage(FeedPage, feedRoute(pallas))
  // The sign-up is replaced by a stub, so the page stays open and the button can be looked at
  // afterwards.
  const startFlow = vi.spyOn(corvane.service('auth'), 'startFlow').mockReturnValue()
  const favorite = page.getByRole('button', { name: 'Add to Favorites' })
  await favorite.click()
  expect(startFlow).toHaveBeenCalledWith('signup', feedRoute(pallas))
  // Still named "Add to Favorites", so the click has not marked the source as a favorite.
  await expect.element(favorite).toBeVisible()
})

test('a folder that is deleted while it is open makes way for the start page', async () => {
  cloud = await startInBrowser('admin')
  await openPage(PersonalCollectionPage, 'collection/content/user/mira/category/kitchen')
  await expect.element(page.getByRole('heading', { name: 'Kitchen' })).toBeVisible()
  // The spy is set before the deletion, or the call could be missed. It lets the real method run.
  const askStartPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenDefaultStartPage')
  await corvane.service('personalcollections').askDeleteCollection('user/mira/category/kitchen')
  await vi.waitFor(() => expect(askStartPage).toHaveBeenCalledOnce(), 5000)
})

test('a pull shows what another phone has read, also after one that hangs', async () => {
  cloud = await startInBrowser('admin')
  await openPage(PersonalCollectionPage, 'collection/content/user/mira/category/kitchen')
  const row = page.getByRole('button', { name: 'Recall: Alpine cheese' })
  await expect.element(row).not.toHaveTextContent('Read')
  // The unread count is compared as well as the row, since a refresh has to bring both up to date.
  const count = () => corvane.service('reader').getStreamUnreadCount('user/mira/category/kitchen')
  const before = count()
  const pull = async () => {
    await finger.down(200, 200)
    await finger.move(200, 400)
    await finger.up()
  }
  await cloud.setFaults({ path: '/contents$', hang: true })
  // Spied on only now, after the page has loaded, so that a call can come only from the pull.
  const askMoreEntries = vi.spyOn(corvane.service('reader'), 'askMoreEntries')
  await pull()
  // The fault may be lifted only once the request is on its way; otherwise the first pull might
  // not hang at all.
  await vi.waitFor(() => expect(askMoreEntries).toHaveBeenCalled())
  await cloud.setFaults()

  const entryIds = [row.element().closest('[data-entry-id]')?.getAttribute('data-entry-id')]
  const body = { action: 'markAsRead', type: 'entries', entryIds }
  // Sent to the cloud and not through the reader service, so the app still believes the article
  // unread until a refresh tells it otherwise.
  await cloud.ask('/v3/markers', { method: 'POST', body })
  // A touch ends the waiting; the next one can pull.
  await pull()
  await pull()
  await expect.element(row).toHaveTextContent('Read')
  await expect.poll(count).toBe(before - 1)
})

test('where another phone has read everything, nothing is left to review', async () => {
  cloud = await startInBrowser('admin')
  const id = 'user/mira/category/cities'
  // The counts are fetched before the cloud marks everything as read, so the app starts out with
  // numbers that are out of date.
  await corvane.service('reader').askUnreadCounts()
  const body = { action: 'markAsRead', type: 'categories', categoryIds: [id], asOf: Date.now() }
  await cloud.ask('/v3/markers', { method: 'POST', body })
  await openPage(PersonalCollectionPage, `collection/content/${id}`)
  // Only the first page of a tab tells how much is left.
  await corvane.service('tabsManager').askOpenPage(`collection/content/${id}`)
  await expect.element(page.getByText('All done!')).toBeVisible()
  // An exact name, because otherwise a longer one that contains these words would match too.
  await expect.element(page.getByRole('button', { name: 'Your progress', exact: true })).toBeVisible()
})

test('an empty folder looks for articles again when somebody wants to see all', async () => {
  cloud = await startInBrowser('admin')
  const { id } = await corvane.service('personalcollections').askSave({ label: 'Rivers' })
  await openPage(PersonalCollectionPage, `collection/content/${id}`)
  const showAll = page.getByRole('button', { name: 'View all articles' })
  await expect.element(showAll).toBeVisible()
  const body = [{ id: `feed/${pallas}` }]
  // The feed is added behind the app's back, so the page can learn of it only by asking again on
  // the click. The id is encoded because its slashes would otherwise split the path.
  await cloud.ask(`/v3/collections/${encodeURIComponent(id)}/feeds/.mput`, { method: 'POST', body })
  await showAll.click()
  await expect.element(page.getByRole('heading', { name: 'Most popular' })).toBeVisible()
})

test('what the team has annotated is everybody’s already, and nothing to follow', async () => {
  cloud = await startInBrowser('viewer')
  await openPage(TeamTagPage, 'board/content/enterprise/halyard/tag/global.annotated')
  // Waiting for this button first proves that the board has loaded: on a pending page Follow would
  // be missing as well, and the next check would prove nothing.
  await expect.element(page.getByRole('button', { name: 'Mark as read' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Follow' })).not.toBeInTheDocument()
})

test('the key that marks all as read means the page that is in sight', async () => {
  cloud = await startInBrowser('admin')
  await openPage(PersonalCollectionPage, 'collection/content/user/mira/category/cities')
  await expect.element(page.getByRole('heading', { name: 'Cities' })).toBeVisible()
  // Resolves without marking anything, so that the presses don't change the list and can simply be
  // counted.
  const mark = vi.spyOn(corvane.service('reader'), 'askMarkStreamAsRead').mockResolvedValue()
  const tabsManager = corvane.service('tabsManager')
  await tabsManager.askOpenNewPage('blank')
  // Holds Shift down while A is pressed, then lets it go.
  const press = () => userEvent.keyboard('{Shift>}A{/Shift}')
  // Three presses must do nothing: this one with a blank page on top, the next with the left
  // navigation open, the third with a dialog open.
  await press()
  await tabsManager.askBack({ skipAnimation: true })
  const leftnav = corvane.service('mobileleftnav')
  leftnav.open()
  await press()
  leftnav.close()
  await userEvent.keyboard('?')
  await expect.element(page.getByRole('dialog')).toBeVisible()
  await press()
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(mark).not.toHaveBeenCalled()
  // With nothing in front of the folder the same key works. Without this last press, the test
  // would also pass if the shortcut were dead.
  await press()
  await vi.waitFor(() => expect(mark).toHaveBeenCalledOnce())
})
