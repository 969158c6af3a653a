/*
 * Runs the row menus and the unfollow question in a real browser against a local cloud, signed in
 * as different members. Each test goes through show, which starts the cloud, builds the content
 * and renders it; afterwards the cloud is stopped and the spies are undone. The table checks which
 * items each member gets, the next test follows a title into a route, and the last one removes a
 * source and reads from the cloud which folders still hold it.
 */
import type { ReactNode } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../../local/cloud/start-in-browser.testing'
import type { Collection } from '../../../../model/library/collection'
import type { Feed } from '../../../../model/library/feed'
import { parseRoute } from '../../../../navigation/route'
import { UnfollowSourceDrawer } from '../../shared/UnfollowSourceDrawer'
import { LeftnavBoardMenu } from './LeftnavBoardMenu'
import { LeftnavFolderMenu } from './LeftnavFolderMenu'
import { LeftnavPriorityMenu } from './LeftnavPriorityMenu'
import { LeftnavSourceMenu } from './LeftnavSourceMenu'

/**
 * Taken from startInBrowser itself, so the tables can only name members that it accepts.
 */
type Member = Parameters<typeof startInBrowser>[0]

/**
 * These ids must match the local cloud's data. The last test counts on the admin having Lantern
 * Street in two own folders and one of the team.
 */
const harbour = 'enterprise/halyard/category/harbour'
const lanternStreet = 'feed/https://lanternstreet.example/feed.xml'
const tidewright = 'feed/https://tidewright.example/rss'

/**
 * Set by show and stopped after each test, so a test has to call show before it ends.
 */
let cloud: Awaited<ReturnType<typeof startInBrowser>>

afterEach(() => {
  cloud.stop()
  vi.restoreAllMocks()
})

/**
 * The content comes as a function because its lookups need the services that startInBrowser sets
 * up. The container is rendered alone first, so it is in the page before a drawer mounts.
 */
async function show(member: Member, ask: () => Promise<ReactNode> | ReactNode) {
  cloud = await startInBrowser(member)
  const content = await ask()
  const { rerender } = await render(<div id="drawer-container" />)
  await rerender(
    <>
      <div id="drawer-container" />
      {content}
    </>,
  )
}

/**
 * A function and not a value, so that expect.poll can read the buttons afresh until they match.
 */
const listItems = () =>
  page
    .getByRole('dialog')
    .getByRole('button')
    .elements()
    .map(({ textContent }) => textContent)

const noop = () => {}

/**
 * If the lookup finds nothing, no menu is rendered and the expected items never appear, so the
 * test fails there.
 */
async function teamFolderMenu() {
  const folder = await corvane.service('enterprisecollections').askLookupCollection(harbour)
  return folder && <LeftnavFolderMenu team collection={folder} onClose={noop} onDeleteClick={noop} />
}

async function teamBoardMenu() {
  const board = await corvane.service('enterprisetags').askLookupTag('enterprise/halyard/tag/ideas')
  return board && <LeftnavBoardMenu team board={board} onClose={noop} onDeleteClick={noop} />
}

async function teamPriorityMenu() {
  const priority = await corvane.service('priorities').askPriority('enterprise/halyard/priority/water')
  return priority && <LeftnavPriorityMenu team priority={priority} onClose={noop} onDeleteClick={noop} />
}

/**
 * Gets no onDeleteClick, unlike the team's folder, and is expected to offer nothing but Mark as
 * Read.
 */
async function allFeedsMenu() {
  const all = await corvane
    .service('personalcollections')
    .askLookupCollection('user/mira/category/global.all')
  return all && <LeftnavFolderMenu collection={all} onClose={noop} />
}

/** Of a source that only the team has. */
async function teamSourceMenu() {
  const feed = await corvane.service('feeds').askLookupFeed(tidewright)
  return feed && <LeftnavSourceMenu source={feed} onClose={noop} onUnfollowClick={noop} />
}

// The lists are compared in order as well as in content. One source menu serves both editor and
// loner: only the loner has the source in a folder of their own, which adds Rename and Unfollow.
test.each<[Member, string, () => Promise<ReactNode>, string[]]>([
  [
    'admin',
    'a folder of the team',
    teamFolderMenu,
    ['Mark as Read', 'Rename', 'Add to Favorites', 'Manage Feeds', 'View Members', 'Unfollow', 'Archive'],
  ],
  ['editor', 'a folder of the team', teamFolderMenu, ['Mark as Read', 'Add to Favorites', 'Unfollow']],
  ['editor', 'a board of the team', teamBoardMenu, ['Mark as read', 'Add to Favorites', 'Unfollow']],
  ['editor', 'a priority of the team', teamPriorityMenu, ['Mark as Read', 'Add to Favorites']],
  ['admin', 'all folders', allFeedsMenu, ['Mark as Read']],
  [
    'editor',
    'a source of the team',
    teamSourceMenu,
    ['Mark as Read', 'Add to Favorites', 'Following in...', 'See Similar Feeds'],
  ],
  [
    'loner',
    'a source of their own',
    teamSourceMenu,
    ['Mark as Read', 'Rename', 'Add to Favorites', 'Following in...', 'See Similar Feeds', 'Unfollow'],
  ],
])('what the %s can do with %s', async (member, _, ask, items) => {
  await show(member, ask)
  await expect.poll(listItems).toEqual(items)
})

test('a title reaches the page whole, whatever signs it has', async () => {
  // The menu takes just these three fields from a source, hence the cast. The question mark,
  // percent sign and slash would change the meaning of a route if they weren't encoded.
  const source = { id: 'feed/a?b', streamId: 'feed/a?b', title: "What's new? 100% /r" } as Feed
  await show('loner', () => <LeftnavSourceMenu source={source} onClose={noop} onUnfollowClick={noop} />)
  // Set after show, when the service exists, and before the click. It keeps the page from opening
  // and records the route.
  const askOpenNewPage = vi.spyOn(corvane.service('tabsManager'), 'askOpenNewPage').mockResolvedValue()
  await page.getByRole('button', { name: 'See Similar Feeds' }).click()
  const [route] = askOpenNewPage.mock.calls[0] ?? []
  expect(parseRoute(route)).toMatchObject({ type: 'discover', key: `sources/source/${source.title}` })
})

// Without the tick the team's 'Small shops' still holds the source; with it no folder does.
test.each([
  [false, ['Small shops']],
  [true, []],
])('a source leaves all own folders; those of the team only with a tick: %j', async (isTicked, left) => {
  const onClose = vi.fn()
  await show('admin', () => (
    <UnfollowSourceDrawer streamId={lanternStreet} streamLabel="Lantern Street" onClose={onClose} />
  ))
  await expect.element(page.getByText("Remove 'Lantern Street' from 2 Folders?")).toBeVisible()
  await expect.element(page.getByText("It will be removed from 'Cities' and 'Slow news'.")).toBeVisible()
  if (isTicked) {
    await page.getByRole('checkbox', { name: "Also remove it from 1 Team Folder, 'Small shops'." }).click()
  }
  await page.getByRole('button', { name: 'Yes, Remove' }).click()
  // The cloud is asked only after the drawer has closed, and it must close exactly once.
  await expect.poll(() => onClose.mock.calls.length).toBe(1)

  // Read from the cloud and not from the app's services, so the check sees what was stored.
  const folders: Collection[] = [
    ...(await cloud.ask('/v3/collections')),
    ...(await cloud.ask('/v3/enterprise/collections')),
  ]
  const holders = folders.filter(({ feeds }) => feeds.some(({ id }) => id === lanternStreet))
  expect(holders.map(({ label }) => label)).toEqual(left)
})
