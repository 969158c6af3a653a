/*
 * Runs the folder services against a simulated cloud that can delay, refuse or lose answers and
 * can sign in as different members. `start` brings the services up and hands them out together
 * with the cloud, so a test can change something through a service and then ask the cloud what
 * really became of it. `listen` records events, and `fileElsewhere` changes a folder behind the
 * services' backs. The later tests overlap calls or break them off halfway, because the order of
 * requests and the lifetime of kept lists matter most there.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import type { Collection } from '../../model/library/collection'
import { AiFeedIdPrefix } from '../../model/stream/stream-id'

// Some tests provoke failures on purpose, and the services log them, as `askAddFeeds` does with a
// warning.
beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
})

afterEach(async () => {
  // The flush comes before the stop, and the mocks are restored last, so that whatever the
  // shutdown logs is still muted.
  await corvane.askFlush()
  corvane.stop('the test is over')
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * Derived from `startServices`, so that the accepted members follow its signature.
 */
type Member = Parameters<typeof startServices>[0]

const tidewright = 'feed/https://tidewright.example/rss'
const ports = `${AiFeedIdPrefix}ports-and-piers`
/**
 * The prefix of an id tells the space: `user/` is personal, `enterprise/` is the team's. The
 * helpers below choose their endpoint by it.
 */
const [work, cities, harbour, fair] = [
  'user/mira/category/work',
  'user/mira/category/cities',
  'enterprise/halyard/category/harbour',
  'enterprise/halyard/category/fair',
] as const

/**
 * Starts as an admin unless a test needs other rights. `fakes` replaces services that a test wants
 * to observe or keep out of the way.
 */
async function start(member: Member = 'admin', fakes: Parameters<typeof startServices>[2] = {}) {
  const names = ['personalcollections', 'enterprisecollections', 'collections', 'feeds', 'alerts'] as const
  const cloud = await startServices(member, [...names, 'websitefeeds'], fakes)
  const [personal, team] = [corvane.service('personalcollections'), corvane.service('enterprisecollections')]
  /** The sources that the cloud has in a folder. */
  const askFeedIds = async (id: string) => {
    // Asks the cloud itself and not a service, so a stale kept list can't make a test pass. The
    // result is undefined when the folder doesn't exist and an empty array when it has no sources.
    // Archived team folders are included, as they would otherwise look deleted.
    const folders: Collection[] = await cloud.ask(
      id.startsWith('user/') ? '/v3/collections' : '/v3/enterprise/collections?includeArchived=true',
    )
    return folders.find((folder) => folder.id === id)?.feeds.map((feed) => feed.id)
  }
  return { cloud, personal, team, folders: corvane.service('collections'), askFeedIds }
}

/** Records the events of a service from now on, such as `onFeedChanged feed/…`. */
function listen(service: { registerObserver(observer: (event: string, about?: string) => void): void }) {
  const events: string[] = []
  // Events without an argument are recorded by their bare name, because `filter(Boolean)` drops
  // the missing part before the join.
  service.registerObserver((event, about) => events.push([event, about].filter(Boolean).join(' ')))
  return events
}

const noRules = {
  priorities: { askMovePriorities: async () => {} },
  mutefilters: { askMoveMuteFilters: async () => {} },
}

/** Adds a source to a folder on another device. */
function fileElsewhere(
  cloud: Pick<Awaited<ReturnType<typeof startServices>>, 'ask'>,
  folderId: string,
  feedId: string,
) {
  // The request goes past the services, so their kept lists don't learn of the new source. That is
  // what makes it look like another device.
  const space = folderId.startsWith('user/') ? '' : 'enterprise/'
  const path = `/v3/${space}collections/${encodeURIComponent(folderId)}/feeds`
  return cloud.ask(path, { method: 'POST', body: { id: feedId } })
}

const labelsOf = (folders: { label: string }[]) => folders.map(({ label }) => label)

test('the user finds their folders in their own order, and the special ones where they belong', async () => {
  const { cloud, personal } = await start()
  expect(labelsOf(await personal.askListRankedCollections())).toEqual([
    'Cities',
    'Kitchen',
    'Science',
    'Slow news',
    'Work',
    'Uncategorized',
  ])
  // Listening starts after the first list has loaded, so only the change of order is recorded.
  const changes = listen(personal)
  // `gone` is the id of no folder. It must not disturb the order: Work comes first as the
  // preference says, and Cities follows as the first of the unranked ones.
  corvane.service('preferences').setPreference('categoriesOrderingId', JSON.stringify([work, 'gone']))
  expect(changes).toEqual(['onCollectionsOrderChanged'])
  expect(labelsOf(await personal.askListRankedCollections()).slice(0, 2)).toEqual(['Work', 'Cities'])
  // Two ranked lists cost one request, since a new order only sorts the kept list again.
  expect(cloud.listRequests()).toEqual(['GET /v3/collections'])

  const all = 'user/mira/category/global.all'
  // The folder for everything is built in the app and carries no sources itself. They come from
  // `askListCollectionFeeds`, which gathers them from the real folders.
  expect(await personal.askLookupCollection(all)).toMatchObject({ label: 'All Personal Feeds', feeds: [] })
  // The ranked list above has no such folder, yet a lookup by its id still finds one.
  const favorites = await personal.askLookupCollection('user/mira/category/global.must')
  expect(favorites).toMatchObject({ label: 'Favorites (old)', isGlobalMust: true })
  const feeds = (await personal.askListCollectionFeeds(all)).map(({ id }) => id)
  expect(feeds).toContain(tidewright)
  // A source that sits in several folders must be counted once, so the set is as long as the list.
  expect(new Set(feeds).size).toBe(feeds.length)
})

test('the team’s folders are those of its members; nobody else asks for any', async () => {
  const { team, cloud } = await start('viewer')
  expect(labelsOf(await team.askListSubscribedCollections())).toEqual(['Small shops'])
  expect(labelsOf(await team.askListNonSubscribedCollections())).toContain('Harbour project')
  // Archived folders can still be looked up by their id.
  expect(await team.askLookupCollection(fair)).toMatchObject({ collectionArchived: true })
  expect(await team.askIsSubscribed('enterprise/halyard/category/global.all')).toBe(true)
  expect(await team.askIsSubscribed(harbour)).toBe(false)
  await team.askSubscribeCollection(harbour)
  expect(await team.askIsSubscribed(harbour)).toBe(true)
  // Following a folder also expands it in the drawer, as creating one does.
  expect(corvane.service('preferences').getPreference(harbour)).toBe('show')

  await cloud.signInAs('loner')
  // Forgets the requests so far, including those of the sign-in, so that the empty list at the end
  // proves that the three lookups sent nothing.
  cloud.sent.length = 0
  expect(await team.askListSubscribedCollections()).toEqual([])
  expect(await team.askLookupCollection(harbour)).toBeUndefined()
  expect(await team.askListCollectionSubscribedUsers(harbour)).toEqual([])
  expect(cloud.listRequests()).toEqual([])
})

test('a new folder takes sources, renames one of them, and everybody hears of it', async () => {
  const { personal, team, askFeedIds } = await start()
  // Both services have to behave alike here, down to the order of their events.
  for (const service of [personal, team]) {
    const events = listen(service)
    // A silent save holds back the events, but the folder is still marked as expanded.
    const { id } = await service.askSave({ label: 'Coast' }, { silently: true })
    expect(events).toEqual([])
    expect(corvane.service('preferences').getPreference(id)).toBe('show')

    // The cloud doesn't take the second source. The call resolves all the same, because a missing
    // source is only an error when it was the single one asked for.
    await service.askAddFeeds(id, [{ id: tidewright }, { id: 'feed/https://unheard.example' }])
    await service.askRenameFeed(id, { id: tidewright, title: 'Tides' })
    expect((await service.askLookupCollectionByLabel('Coast'))?.getFeed(tidewright)?.title).toBe('Tides')
    // The last four events belong to the rename, which adds one source again with a new title. The
    // events of the first two adds come before them and are cut off.
    expect(events.slice(-4)).toEqual([
      `onFeedChanged ${tidewright}`,
      'onFeedsChanged',
      `onCollectionChanged ${id}`,
      'onCollectionsChanged',
    ])
    // The same source on its own: one id asked for, none in the answer, so the call rejects.
    await expect(service.askAddFeed(id, { id: 'feed/https://unheard.example' })).rejects.toThrow(
      'Failed to add feed/https://unheard.example',
    )
    await service.askRemoveFeed(id, tidewright)
    // Empty, so the refused source was not stored by the first call either.
    expect(await askFeedIds(id)).toEqual([])
    await expect(service.askSave({ label: 'Coast' })).rejects.toThrow('duplicate label')
  }
})

test('a folder whose name is shown cut keeps all of it when something else is saved', async () => {
  const { cloud, team } = await start()
  // 13 characters a hundred times make 1300, far more than the shown label may have.
  const label = 'Harbours and '.repeat(100)
  const { id } = await team.askSave({ label })
  // Drops the kept list, so that the lookup gets the folder as it is read from the cloud, with its
  // label cut.
  await team.askRefresh()
  const folder = await team.askLookupCollection(id)
  expect(folder?.label.length).toBeLessThan(600)
  // Sends back the cut label, as a form would that was opened to edit the description. The service
  // has to notice that the name was not changed.
  await team.askSave({ id, label: folder?.label ?? '', description: 'All of them' })
  // Only the cloud can tell whether the whole label survived, as the service would show it cut
  // again.
  const folders: Collection[] = await cloud.ask('/v3/enterprise/collections')
  expect(folders.find((saved) => saved.id === id)).toMatchObject({ label, description: 'All of them' })
})

test('many sources leave a folder a hundred at a time', async () => {
  const { cloud, personal } = await start()
  // 250 sources need three requests: two full ones and a rest of 50.
  const ids = Array.from({ length: 250 }, (_, number) => `feed/https://source-${number}.example`)
  await personal.askRemoveFeeds(work, ids)
  const removals = cloud.sent.filter(({ method }) => method === 'DELETE')
  const bodies = await Promise.all(removals.map((request) => request.json()))
  expect(bodies.map((body) => body.length)).toEqual([100, 100, 50])
  // Joined again, the parts give the same ids in the same order, so none is lost or sent twice
  // where they meet.
  expect(bodies.flat().map(({ id }) => id)).toEqual(ids)
})

test('a list that was asked for before a change, or before somebody else came, is nobody’s list later', async () => {
  const { cloud, personal } = await start()
  await cloud.setFaults({ method: 'GET', path: '^/v3/collections$', delay: 50 })
  // Not awaited: this request is still on its way when the folder is saved, and its answer may not
  // know the folder.
  const early = personal.askListCollections()
  const { id } = await personal.askSave({ label: 'Brand new' })
  expect(await personal.askLookupCollection(id)).toBeDefined()
  // Once the early answer is in, it must not replace the newer list. The same lookup is therefore
  // made before and after it.
  await early
  expect(await personal.askLookupCollection(id)).toBeDefined()

  await personal.askRefresh()
  // The list may be refused when the account changes. The catch is attached at once, so that a
  // rejection during the sign-in doesn't count as unhandled.
  const late = personal.askListCollections().catch(() => [])
  await cloud.signInAs('editor')
  await late
  // The editor gets their own folders, although the admin's request ended after the sign-in had
  // begun.
  expect(labelsOf(await personal.askListCollections())).toEqual(['Garden', 'Voices'])
})

test('what one account has begun is not gone on with in the next one’s name', async () => {
  const { askFeedIds, cloud, folders, team } = await start()
  // Making a team folder takes more than one request. The delay keeps the first one open until the
  // session has changed.
  await cloud.setFaults({ method: 'POST', path: '^/v3/enterprise/collections$', delay: 150 })
  // The error becomes the result, so that it can be checked later and isn't unhandled while the
  // login is awaited.
  const making = team.askSave({ label: 'Half made' }).catch((error) => error)
  // The same user signs in again without signing out first.
  await corvane.askLoginWithSession(cloud.sessions.editor)
  expect(await making).toBeInstanceOf(Error)
  const made = await team.askLookupCollectionByLabel('Half made')
  // The folder was made, but nobody follows it: the subscription that should come next was not
  // sent under the new session.
  expect(made?.users).toEqual([])

  // Now the lists are slow, so the removal is still finding out which folders hold the source when
  // the session changes.
  await cloud.setFaults({ method: 'GET', path: 'collections$', delay: 150 })
  const removing = folders.askRemoveFeedFromAll(tidewright).catch((error) => error)
  await corvane.askLoginWithSession(cloud.sessions.admin)
  expect(await removing).toBeInstanceOf(Error)
  // The source is still there, so no removal went out in the name of the next account.
  expect(await askFeedIds(harbour)).toContain(tidewright)
})

test('when the answer to a change is lost, the next look shows what the cloud has made of it', async () => {
  const { cloud, personal, team } = await start()
  // Loads the list first. Without a kept list, the lookup below would fetch anyway and prove
  // nothing.
  await personal.askListCollections()
  // With `lost`, the cloud carries out the request but its answer doesn't arrive, so the caller
  // sees a failure although the folder exists.
  await cloud.setFaults({ method: 'POST', path: '^/v3/collections$', lost: true })
  await expect(personal.askSave({ label: 'Lost and found' })).rejects.toThrow()
  expect(await personal.askLookupCollectionByLabel('Lost and found')).toBeDefined()

  // This time the folder is made and the subscription after it fails.
  await cloud.setFaults({ method: 'POST', path: '^/v3/subscriptions', status: 500 })
  const changes = listen(team)
  await expect(team.askSave({ label: 'Made, but not followed' })).rejects.toThrow()
  // The save rejects, but the cloud has one more folder, so observers still have to be told.
  expect(changes).toEqual(['onCollectionsChanged'])
})

test('quick taps end as the last one said, and a source that is moved back at once stays somewhere', async () => {
  const { cloud, personal, folders, askFeedIds } = await start()
  // Sent beside each other, the first of these requests would arrive last.
  await cloud.setFaults({ method: 'DELETE', path: 'feeds', delay: 30 })
  // Started together without waiting. They have to reach the cloud in the order of the calls, so
  // the last add decides.
  await Promise.all([
    personal.askRemoveFeed(cities, tidewright),
    personal.askAddFeed(cities, { id: tidewright }),
    personal.askRemoveFeed(cities, tidewright),
    personal.askAddFeed(cities, { id: tidewright }),
  ])
  expect(await askFeedIds(cities)).toContain(tidewright)

  const feed = { id: ports }
  // Two opposite moves at once: the second one begins before the first has filed the source in its
  // new folder.
  await Promise.all([folders.askMoveFeed(feed, work, cities), folders.askMoveFeed(feed, cities, work)])
  // A move to the same folder must not end with the source removed from it.
  await folders.askMoveFeed(feed, work, work)
  expect(await askFeedIds(work)).toContain(ports)
  expect(await askFeedIds(cities)).not.toContain(ports)
  // The AI feed itself has to survive as well. It would be gone if it had been taken for unused
  // between two folders.
  expect(await cloud.ask('/v3/alerts/ports-and-piers')).toBeTruthy()
})

test('who renames a folder while a source leaves it does not bring the source back; an archived one keeps all', async () => {
  const { cloud, personal, team, askFeedIds } = await start()
  const folder = await personal.askLookupCollection(work)
  if (!folder) throw new Error('no folder')
  // Not awaited, so the save below starts while the removal is under way, with a `folder` that
  // still lists the source.
  const removed = personal.askRemoveFeed(work, ports)
  await personal.askSave({ ...folder, label: 'Office' })
  await removed
  expect(await askFeedIds(work)).not.toContain(ports)
  // Exactly one source is missing: the rename neither restored it nor took others along.
  expect(await askFeedIds(work)).toHaveLength(folder.feeds.length - 1)

  const archived = await team.askLookupCollection(fair)
  if (!archived?.feeds.length) throw new Error('no sources')
  await team.askSave({ ...archived, label: 'Fairs' })
  // The last POST is the save itself. Its body has to name each source of the archived folder,
  // since `toMatchObject` also compares the length of arrays.
  const saved = cloud.sent.findLast(({ method }) => method === 'POST')
  expect(await saved?.json()).toMatchObject({ feeds: archived.feeds.map(({ id }) => ({ id })) })
})

test('an AI feed is deleted with the last folder that holds it, not before', async () => {
  const { cloud, personal, team } = await start()
  // Asks the cloud for the AI feed and reads a refusal as its absence.
  const isThere = () =>
    cloud.ask('/v3/alerts/ports-and-piers').then(
      () => true,
      () => false,
    )
  // A quick user removes the source from one folder before the other one has it.
  await cloud.setFaults({ method: 'POST', path: '/feeds/', delay: 30 })
  // The delayed add is still open when the removal ends. A check for remaining folders at that
  // moment would find none, so it has to wait for the add.
  await Promise.all([personal.askRemoveFeed(work, ports), personal.askAddFeed(cities, { id: ports })])
  expect(await isThere()).toBe(true)

  // Loads the team's list before the colleague's change, so the kept list doesn't know that
  // Harbour holds the source.
  await team.askListCollections()
  // A colleague adds it to a folder that this phone has already loaded.
  await cloud.ask(`/v3/enterprise/collections/${encodeURIComponent(harbour)}/feeds`, {
    as: 'editor',
    method: 'POST',
    body: { id: ports },
  })
  // Cities was the last personal folder with it. The kept lists would say that the feed is unused,
  // and only a fresh look shows Harbour.
  await personal.askRemoveFeed(cities, ports)
  expect(await isThere()).toBe(true)

  // An archived folder counts as a holder too, so deleting Work leaves the feed alone.
  await team.askArchiveCollection(harbour)
  await personal.askAddFeed(work, { id: ports })
  await personal.askDeleteCollection(work)
  expect(await isThere()).toBe(true)

  await team.askUnarchiveCollection({ id: harbour, label: 'Harbour project' })
  // The same trap from the other side: the personal list is loaded, and then Cities gets the
  // source unnoticed.
  await personal.askListCollections()
  await fileElsewhere(cloud, cities, ports)
  await team.askRemoveFeedFromAll(ports)
  expect(await isThere()).toBe(true)

  // Work is deleted and the team has let go of the source, so Cities is the last holder and the
  // feed goes with it.
  await personal.askRemoveFeed(cities, ports)
  expect(await isThere()).toBe(false)
})

test('a folder moves between personal and team space with its rules, and with what another device has filed', async () => {
  // The fakes and the observer write into one list, so that their order can be compared as well.
  const steps: string[] = []
  const { cloud, folders, personal, team, askFeedIds } = await start('admin', {
    priorities: { askMovePriorities: async (from: string) => steps.push(`priorities of ${from}`) },
    mutefilters: { askMoveMuteFilters: async (from: string) => steps.push(`mute filters of ${from}`) },
  })
  folders.registerObserver({ onCollectionMovedToTeam: () => steps.push('told') })
  const folder = await personal.askLookupCollection(work)
  if (!folder) throw new Error('no folder')
  // Makes sure that the source is new to the folder. It is filed elsewhere after `folder` was
  // read, so a move that copied only `folder.feeds` would lose it.
  expect(folder.containsFeed(tidewright)).toBe(false)
  await fileElsewhere(cloud, work, tidewright)
  const feedIds = (await askFeedIds(work))?.sort()
  corvane.service('preferences').setFavorites([work])
  const moved = await folders.askMoveCollectionToTeam(folder)
  // The folder gets a new id in the other space, and the favorite has to follow it.
  expect(corvane.service('preferences').getFavorites()).toEqual([moved.id])
  expect(steps).toEqual(['told', `priorities of ${work}`, `mute filters of ${work}`])
  expect(feedIds).toContain(tidewright)
  expect((await askFeedIds(moved.id))?.sort()).toEqual(feedIds)
  expect(await askFeedIds(work)).toBeUndefined()
  expect(await team.askIsSubscribed(moved.id)).toBe(true)
})

// The faults hit the steps of a move in turn: the new folder is made but the answer is lost, the
// subscription fails, or the old folder can't be deleted.
test.each([
  { method: 'POST', path: '^/v3/(enterprise/)?collections$', lost: true },
  { method: 'POST', path: '^/v3/subscriptions', status: 500 },
  { method: 'DELETE', path: 'collections', status: 500 },
])('a folder whose move broke off at $method $path arrives at the next try', async (fault) => {
  const { cloud, folders, personal, team, askFeedIds } = await start('admin', noRules)
  // Looks the folder up again at each try, as a user would who taps once more, and takes the
  // direction from its id.
  const askMove = async (id: string) => {
    const folder = await folders.askLookupCollection(id)
    if (!folder) throw new Error('no folder')
    return id.startsWith('user/')
      ? folders.askMoveCollectionToTeam(folder)
      : folders.askMoveCollectionToPersonal(folder)
  }
  // Typed as a string because `work` is a literal type, and the id changes with each move.
  let id: string = work
  for (const destination of [team, personal]) {
    await cloud.setFaults(fault)
    const isBroken = await askMove(id).then(
      () => false,
      () => true,
    )
    // Called without a fault, this lifts the earlier one, so the next try can succeed.
    await cloud.setFaults()
    // Moves to personal space don't ask for subscriptions, as nobody has to follow a folder of their own.
    if (!isBroken) continue
    // Another source arrives between the two tries. The second try has to bring it along and not
    // settle for what the first one copied.
    await fileElsewhere(
      cloud,
      id,
      destination === team ? tidewright : 'feed/https://lanternstreet.example/feed.xml',
    )
    const feedIds = (await askFeedIds(id))?.sort()
    const moved = await askMove(id)
    expect((await askFeedIds(moved.id))?.sort()).toEqual(feedIds)
    expect(await askFeedIds(id)).toBeUndefined()
    const labels = labelsOf(await destination.askListCollections())
    // One folder with this name: the next try goes on with the half-made copy and doesn't add a
    // second one.
    expect(labels.filter((label) => label === 'Work')).toHaveLength(1)
    id = moved.id
  }
  // At least one move must have got through. Otherwise the loop could skip both directions and the
  // test would pass without checking anything.
  expect(id).not.toBe(work)
})

test('after a refused move, a colleague’s folder of the same name stays theirs, and one’s own stays', async () => {
  const { cloud, folders, personal, team, askFeedIds } = await start('admin', noRules)
  const folder = await personal.askLookupCollection(work)
  if (!folder) throw new Error('no folder')
  // A plain refusal, so no folder was made. The next try must not expect a copy of its own in the
  // team space.
  await cloud.setFaults({ method: 'POST', path: '^/v3/enterprise/collections$', status: 400 })
  await expect(folders.askMoveCollectionToTeam(folder)).rejects.toThrow()
  await cloud.setFaults()
  const { id } = await team.askSave({ label: 'Work', feeds: [] })
  await expect(folders.askMoveCollectionToTeam(folder)).rejects.toThrow('duplicate label')
  // The folder of the same name stays empty, as the sources of the refused move were not poured
  // into it.
  expect(await askFeedIds(id)).toEqual([])
  expect(await askFeedIds(work)).toHaveLength(folder.feeds.length)
})

test('a move whose last answer is lost is done; a label that is taken is told at each try', async () => {
  const { cloud, folders, personal, team, askFeedIds } = await start('admin', noRules)
  const folder = await personal.askLookupCollection(work)
  if (!folder) throw new Error('no folder')
  // This one even has the same sources, so equal contents don't make it a leftover of the move.
  const { id } = await team.askSave({ label: 'Work', feeds: folder.feeds })
  // The second round shows that a failed try doesn't leave a mark that lets the next one take over
  // the folder.
  for (let attempt = 0; attempt < 2; attempt++) {
    await expect(folders.askMoveCollectionToTeam(folder)).rejects.toThrow('duplicate label')
  }
  await team.askDeleteCollection(id)
  // Deleting the old folder is the last step. It happens, but its answer is lost, and the move
  // still has to resolve.
  await cloud.setFaults({ method: 'DELETE', path: 'collections', lost: true })
  await folders.askMoveCollectionToTeam(folder)
  expect(await askFeedIds(work)).toBeUndefined()
})

test('every folder has a label, whoever follows it, and so have all of them together', async () => {
  const { folders } = await start()
  expect(await folders.askLabelsIndex()).toMatchObject({
    [work]: 'Work',
    'enterprise/halyard/category/shops': 'Small shops',
    'user/mira/category/global.all': 'All Personal Feeds',
    'enterprise/halyard/category/global.all': 'All Team Feeds',
    'user/mira/category/global.enterprise': 'All My Team Feeds',
    'user/mira/category/global.all,enterprise/halyard/category/global.all': 'All Feeds',
  })
  // The index knows more folders than the list: this admin doesn't follow Small shops, but its
  // label can still be shown.
  expect(labelsOf(await folders.askListCollections())).not.toContain('Small shops')
  // The array passes the id as a single key, not as a path to be split.
  expect(await folders.askCollectionsIndex({ withArchived: true })).toHaveProperty([fair])
})
