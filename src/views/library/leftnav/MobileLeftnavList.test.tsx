/*
 * Checks the drawer in a browser against a cloud that `startInBrowser` starts for a kind of
 * member, or for nobody. Most tests go through `openDrawer`, which starts that cloud, puts spies
 * on the services, renders the drawer and opens it, in this order. They then click what a reader
 * would click, and look at the rows, the headings and the calls that the spies have noted.
 * Failures come from `setFaults`, which makes chosen requests fail, hang or lose their answer
 * until it is called again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import '../../../ui/theme/theme.css'
import { MobileLeftnav } from './MobileLeftnav'

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * In document order, so that a comparison also checks how the sections follow each other.
 */
const listHeadings = () =>
  page
    .getByRole('heading')
    .elements()
    .map((heading) => heading.textContent)

let cloud: Awaited<ReturnType<typeof startInBrowser>>

// Several tests make requests fail on purpose, and what gets logged about that would clutter the
// output.
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
})

afterEach(() => {
  // Called without a check, so each test has to start a cloud before anything else in it can fail.
  cloud.stop()
  // Here rather than in the test that fakes them, so that real timers return even when that test
  // fails.
  vi.useRealTimers()
  vi.restoreAllMocks()
})

async function openDrawer(member?: Parameters<typeof startInBrowser>[0]) {
  cloud = await startInBrowser(member)
  // Answers true without opening a page, and is in place before the first render, so that no click
  // gets past it.
  const askOpenPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenPage').mockResolvedValue(true)
  await render(<MobileLeftnav />)
  corvane.service('mobileleftnav').open()
  // This spy only watches: `showError` still does its work.
  return { askOpenPage, toast: vi.spyOn(corvane.service('toast'), 'showError') }
}

test('signed out it invites to sign up', async () => {
  await openDrawer()
  const startFlow = vi.spyOn(corvane.service('auth'), 'startFlow').mockReturnValue()
  await button('Get started for free').click()
  expect(startFlow).toHaveBeenCalledWith('signup')
  expect(corvane.service('mobileleftnav').isOpen()).toBe(false)
})

test('who follows nothing is led to the sources, and gets the list with the first folder', async () => {
  const { askOpenPage } = await openDrawer('newcomer')
  await button('Add content').click()
  expect(askOpenPage).toHaveBeenCalledWith('discover')

  // The drawer is open before the folder is saved, so it has to pass from the invitation to the
  // list by itself.
  corvane.service('mobileleftnav').open()
  await corvane.service('personalcollections').askSave({ label: 'Cities' })
  await expect.element(button('Cities')).toBeVisible()
})

test.each([
  [
    'admin',
    ['Favorites', 'Tandro AI Priorities', 'Team Feeds', 'Team Boards', 'Personal Feeds', 'Personal Boards'],
    'board/content/enterprise/halyard/tag/global.annotated',
  ],
  ['loner', ['Feeds'], 'board/content/user/tomas/tag/global.annotated'],
] as const)('what the %s finds', async (member, headings, annotated) => {
  const { askOpenPage } = await openDrawer(member)
  // Polled, because the sections appear as their content arrives.
  await expect.poll(listHeadings).toEqual(headings)
  await button('Annotated').click()
  expect(askOpenPage).toHaveBeenCalledWith(annotated)
  expect(corvane.service('mobileleftnav').isOpen()).toBe(false)
})

test('favorites stand in their order, without what has gone', async () => {
  await openDrawer('admin')
  const ids = [
    'feed/gone',
    'user/mira/tag/global.saved',
    'user/mira/tag/sunday',
    'user/mira/category/science',
  ]
  // Six rows are expected from these four ids: Read Later at the top, the three favorites that
  // exist in the given order, then Science among the feeds and Sunday reads among the boards.
  corvane.service('preferences').setFavorites(ids)
  const listFirst = () => page.getByRole('button', { name: /^(Read Later|Sunday reads|Science)$/ }).elements()
  // Read Later stands above the sections as well, and each of the others in its own.
  await expect
    .poll(() => listFirst().map(({ textContent }) => textContent))
    .toEqual(['Read Later', 'Read Later', 'Sunday reads', 'Science', 'Science', 'Sunday reads'])

  // With nothing left to show, the heading has to go too.
  corvane.service('preferences').setFavorites(['feed/gone'])
  await expect.element(page.getByText('Favorites')).not.toBeVisible()
})

test('priorities go and come back as the reader wants it; once hidden, the edited drawer still has their menu', async () => {
  await openDrawer('admin')
  await expect.element(button('High water')).toBeVisible()
  const setVisibility = (visibility: 'all' | 'none') =>
    corvane.service('preferences').setPreference('showPrioritiesInNavigationPref', visibility)
  const hasMenu = () => listHeadings().includes('Tandro AI Priorities')
  setVisibility('none')
  await expect.poll(hasMenu).toBe(false)
  corvane.service('mobileleftnav').toggleEdit()
  await expect.poll(hasMenu).toBe(true)
  setVisibility('all')
  await expect.element(page.getByText('High water')).toBeInTheDocument()
})

test.each([
  { path: '/(collections|tags|boards|priorities)$', status: 500 },
  { path: '/v3/collections$', hang: true },
])('what can not be loaded is told once, and had by another try: %j', async (fault) => {
  // Only timeouts are faked, so animation frames and dates stay real. `shouldAdvanceTime` lets the
  // faked clock run along with the real one, and the test skips the long waits by advancing it.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  // Not by `openDrawer`, because the faults have to be set before the first render asks for
  // anything.
  cloud = await startInBrowser('admin')
  await cloud.setFaults(fault)
  await render(<MobileLeftnav />)
  corvane.service('mobileleftnav').open()
  // First for the list, which then shows what it has, and then for its sections.
  for (const patience of [3000, 10_000]) await vi.advanceTimersByTimeAsync(patience)
  await expect.element(page.getByText('Something went wrong')).toBeVisible()
  await expect.element(button('Today')).toBeVisible()

  // Without an argument no request fails any more, so Reload can succeed.
  await cloud.setFaults()
  await button('Reload').click()
  await expect.element(button('Science')).toBeVisible()
  await expect.element(button('Good ideas')).toBeVisible()
  await expect.element(page.getByText('Something went wrong')).not.toBeInTheDocument()
})

test('a refresh shows what another device has done; so does a change whose answer is lost', async () => {
  await openDrawer('admin')
  await expect.element(button('Science')).toBeVisible()
  // Asked of the cloud directly, past the app's services, as another device would do it.
  await cloud.ask('/v3/collections', { method: 'POST', body: { label: 'Islands' } })
  await cloud.ask('/v3/boards', { method: 'POST', body: { label: 'Ferries' } })
  await cloud.setFaults({ path: '^/v3/profile$', status: 500 })
  // The refresh as a whole fails because of the profile, and still has to bring the new folder and
  // board.
  await expect(corvane.askRefresh()).rejects.toThrow()
  await expect.element(button('Islands')).toBeVisible()
  await expect.element(button('Ferries')).toBeVisible()

  // The deletions take effect although they are answered with an error: both calls reject, and yet
  // the rows have to go.
  await cloud.setFaults({ method: 'DELETE', path: '/(collections|tags)/', status: 500, lost: true })
  const [folders, boards] = [corvane.service('personalcollections'), corvane.service('personaltags')]
  await expect(folders.askDeleteCollection('user/mira/category/science')).rejects.toThrow()
  await expect(boards.askDeleteTag('user/mira/tag/sunday')).rejects.toThrow()
  await expect.element(button('Science')).not.toBeInTheDocument()
  await expect.element(button('Sunday reads')).not.toBeInTheDocument()

  // What is shown already needs no complaint.
  await cloud.setFaults({ path: '/(collections|tags|boards|priorities)$', status: 500 })
  await corvane.askRefresh()
  await expect.element(button('Islands')).toBeVisible()
  await expect.element(page.getByText('Something went wrong')).not.toBeInTheDocument()
})

test('who can not be signed out is told', async () => {
  const { toast } = await openDrawer('loner')
  vi.spyOn(corvane, 'askLogout').mockRejectedValue(new Error('no answer'))
  await button('Logout').click()
  // One call, with the very error that the logout was rejected with.
  await expect.poll(() => toast.mock.calls).toEqual([[new Error('no answer')]])
})
