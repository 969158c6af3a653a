/*
 * Runs the board services against a cloud that lists the requests it received and can be told to
 * fail. Tests call start, which signs in a member and hands back the cloud with the personal, team
 * and combined services. Those services keep their answers between calls, so several tests ask the
 * cloud directly to see what was really stored. The tests of interrupted work set a fault, expect
 * a rejection, clear the fault and try again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import type { TagJson } from '../../model/library/tag'

beforeEach(() => {
  // Silences the expected messages of the fault tests; restoreAllMocks puts the console back after
  // each test.
  for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
})

afterEach(async () => {
  await corvane.askFlush()
  corvane.stop('the test is over')
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const [sunday, ideas] = ['user/mira/tag/sunday', 'enterprise/halyard/tag/ideas'] as const
const readLater = 'user/mira/tag/global.saved'

async function start(member: Parameters<typeof startServices>[0] = 'admin') {
  const cloud = await startServices(member, ['personaltags', 'enterprisetags', 'tags'])
  const [personal, team] = [corvane.service('personaltags'), corvane.service('enterprisetags')]
  return { cloud, personal, team, boards: corvane.service('tags') }
}

/**
 * Keeps the order of the tags, and duplicates too.
 */
const labelsOf = (tags: { label: string }[]) => tags.map(({ label }) => label)

test('Read later comes before the user’s own boards, until somebody puts them in order', async () => {
  const { cloud, personal } = await start()
  expect(await personal.askLookupTag(readLater)).toMatchObject({ label: 'Read later' })
  // Read later is built from its id and a fixed label, so looking it up needs no request.
  expect(cloud.listRequests()).toEqual([])

  const own = await personal.askListTags({ excludeGlobal: true })
  // No order is stored yet, so rankTags returns the list as askListTags built it, with Read later
  // in front.
  expect(await personal.askListRankedTags()).toMatchObject([{ id: readLater }, ...own])
  const last = own.at(-1)
  // The stored order names just one board. With own boards a, b, c and the order [c], the result
  // is c, Read later, a, b: what the order doesn't name follows in its former sequence.
  corvane.service('preferences').setPreference('personalTagsOrderingId', JSON.stringify([last?.id]))
  expect(await personal.askListRankedTags()).toMatchObject([last, { id: readLater }, ...own.slice(0, -1)])
})

test('new boards of one name are numbered, also those of a double tap', async () => {
  const { cloud, personal } = await start()
  // The three saves start together but share the key for new boards, so they run in turn. Each
  // looks for a free name only when its turn comes, and so sees the names that the earlier ones
  // took.
  const ids = await Promise.all([1, 2, 3].map(() => personal.askSave({ label: 'News' })))
  const boards = await personal.askListTags({ excludeGlobal: true })
  expect(ids.map((id) => boards.find((tag) => tag.id === id)?.label)).toEqual(['News', 'News 2', 'News 3'])
  // Each save stores its id here when it finishes, so the last one in the queue remains.
  expect(corvane.service('preferences').getPreference('lastBoardPref')).toBe(ids[2])

  const [id = ''] = ids
  // The member belongs to a team, so making the board public overrides the showNotes that is
  // passed here.
  await personal.askSave({ id, label: 'News 2 B', isPublic: true, showNotes: true })
  expect(await personal.askLookupTag(id)).toMatchObject({ label: 'News 2 B', showNotes: false })
  await cloud.setFaults({ method: 'DELETE', path: '^/v3/tags', lost: true })
  await expect(personal.askDeleteTag(id)).rejects.toThrow()
  await cloud.setFaults()
  // The caller saw the first attempt fail and can't know how far it got, so repeating it must
  // succeed.
  await personal.askDeleteTag(id)
  expect(await personal.askLookupTag(id)).toBeUndefined()
})

test('who makes a board of the team follows it; archived ones are found, but not listed', async () => {
  const { team } = await start()
  const { id } = await team.askSave({ label: 'Quay walls' })
  // Nothing here subscribes explicitly: askSave does it for a board that has no id yet.
  expect(await team.askIsSubscribed(id)).toBe(true)
  await team.askUnsubscribeTag(id)
  // Unfollowing leaves the board in the team's list, and the list of boards not followed is the
  // difference of the two.
  expect(labelsOf(await team.askListNonSubscribedTags())).toContain('Quay walls')

  await team.askArchiveTag(id)
  expect(labelsOf(await team.askListTags())).not.toContain('Quay walls')
  // The current boards no longer contain it, so the lookup goes on to the archived ones.
  expect(await team.askLookupTag(id)).toMatchObject({ tagArchived: true })
  await team.askUnarchiveTag({ id, label: 'Quay walls' })
  expect(labelsOf(await team.askListTags())).toContain('Quay walls')
})

test('a board’s followers change; the list of one’s own boards only when one is among them', async () => {
  const { team } = await start()
  const onTagsChanged = vi.fn()
  team.registerObserver({ onTagsChanged })
  await team.askSubscribeUser(ideas, 'jonas')
  expect(await team.askListTagSubscribedUsers(ideas)).toContainEqual(
    expect.objectContaining({ userId: 'jonas' }),
  )
  // The new follower isn't the signed-in user, whose own list stays as it was. Only onTagChanged
  // is told for the board.
  expect(onTagsChanged).not.toHaveBeenCalled()
  await team.askUnsubscribeUser(ideas, 'mira')
  expect(onTagsChanged).toHaveBeenCalledOnce()
  expect(await team.askIsSubscribed(ideas)).toBe(false)
})

test('a board moves into the team with its articles', async () => {
  const { boards, cloud, personal } = await start()
  const onBoardMovedToTeam = vi.fn()
  boards.registerObserver({ onBoardMovedToTeam })
  const board = await personal.askLookupTag(sunday)
  if (!board) throw new Error('no board')
  const position = { destinationId: ideas, relation: 'top' } as const
  // The favorite shows that the move replaces the old id in the preferences too.
  corvane.service('preferences').setFavorites([sunday])
  const moved = await boards.askMoveTagToTeam(board, position)
  expect(corvane.service('preferences').getFavorites()).toEqual([moved.id])
  expect(onBoardMovedToTeam).toHaveBeenCalledExactlyOnceWith(moved, position)
  // Asks the cloud and not the team service, so that the time of the last article is the stored
  // one and not one kept in the app.
  const listed: TagJson[] = await cloud.ask('/v3/enterprise/tags')
  expect(listed.find(({ id }) => id === moved.id)?.lastEntryAdded).toBe(board.lastEntryAdded)

  // Read later comes from the personal list, while the two entries for all boards are added by
  // askLabelsIndex itself.
  expect(await boards.askLabelsIndex()).toMatchObject({
    [moved.id]: board.label,
    [readLater]: 'Read later',
    'enterprise/halyard/tag/global.all': 'All Team Boards',
    'user/mira/tag/global.all': 'All Personal Boards',
  })
  expect(await boards.askLookupTag(sunday)).toBeUndefined()
})

test('a board whose move broke off arrives at the next try, with what was saved since', async () => {
  const { boards, cloud, personal } = await start()
  const board = await personal.askLookupTag(sunday)
  if (!board) throw new Error('no board')
  const idsOn = async (id: string): Promise<string[]> =>
    (await cloud.ask(`/v3/streams/ids?count=100&streamId=${encodeURIComponent(id)}`)).ids
  // The copy in the team is made before the old board is deleted, so this fault leaves both in
  // place and the move marked as begun.
  await cloud.setFaults({ method: 'DELETE', path: '^/v3/tags', status: 500 })
  await expect(boards.askMoveTagToTeam(board)).rejects.toThrow()
  await cloud.setFaults()

  const { ids } = await cloud.ask('/v3/streams/ids?count=100&streamId=user/mira/category/work')
  const before = await idsOn(sunday)
  // Picks an article that isn't on the board yet; one that is already there would not show whether
  // the second attempt adds what is missing.
  const entryIds = [ids.find((id: string) => !before.includes(id))]
  await cloud.ask(`/v3/tags/${encodeURIComponent(sunday)}`, { method: 'PUT', body: { entryIds } })
  const moved = await boards.askMoveTagToTeam(board)
  // Both sides are sorted because only the set of articles matters. A duplicate on the new board
  // would still fail the comparison.
  expect((await idsOn(moved.id)).sort()).toEqual([...entryIds, ...before].sort())
  expect(await boards.askLookupTag(sunday)).toBeUndefined()
})

test('after a refused move, a colleague’s board of the same name stays theirs, and one’s own stays', async () => {
  const { boards, cloud, personal, team } = await start()
  const board = await personal.askLookupTag(sunday)
  if (!board) throw new Error('no board')
  // Refuses the creation itself, so unlike in the previous test no copy exists when the move
  // fails.
  await cloud.setFaults({ method: 'POST', path: '^/v3/enterprise/tags$', status: 400 })
  await expect(boards.askMoveTagToTeam(board)).rejects.toThrow()
  await cloud.setFaults()
  await team.askSave({ label: board.label })
  // If the move still counted as begun, the board of the same name would be taken for its copy and
  // the personal one deleted. Instead, the creation is tried again and refused.
  await expect(boards.askMoveTagToTeam(board)).rejects.toThrow('duplicate label')
  expect(await boards.askLookupTag(sunday)).toBeDefined()
})

test('somebody without a team has no boards of one, and asks for none', async () => {
  const { cloud, team } = await start('loner')
  // Without business access, each list is empty before a request is made, and the lookup searches
  // two such lists.
  expect(await team.askListTags()).toEqual([])
  expect(await team.askListRankedSubscribedTags()).toEqual([])
  expect(await team.askLookupTag(ideas)).toBeUndefined()
  expect(cloud.listRequests()).toEqual([])
})
