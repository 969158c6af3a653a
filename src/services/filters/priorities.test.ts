/*
 * Runs the personal, team and combined priority services against a cloud that `start` sets up for
 * a chosen member. Changes go through one service and are read back through it or another, or are
 * sent straight to the cloud to act as another device. The folder ids and `layers` are shared,
 * while every test starts its own cloud and flushes its pending changes before the next.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import type { Layer } from '../../model/ai/layer'

const science = 'user/mira/category/science'
const work = 'user/mira/category/work'
const harbour = 'enterprise/halyard/category/harbour'
const allOwn = 'user/mira/category/global.all'
const allOfTeam = 'enterprise/halyard/category/global.all'
const layers: Layer[] = [{ type: 'matches', parts: [{ text: 'tide' }], salience: 'mention' }]

afterEach(async () => {
  // Unsaved changes would otherwise be sent after this cloud has stopped.
  await corvane.askFlush()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * The folder ids with `user/mira` fit the default member `admin`; the test that starts as `editor`
 * needs `user/ada` instead.
 */
async function start(member: Parameters<typeof startServices>[0] = 'admin') {
  const cloud = await startServices(member, [
    ...(['priorities', 'personalpriorities', 'enterprisepriorities', 'reader'] as const),
    ...(['collections', 'personalcollections', 'enterprisecollections'] as const),
  ])
  const [all, own, team] = [
    corvane.service('priorities'),
    corvane.service('personalpriorities'),
    corvane.service('enterprisepriorities'),
  ]
  return { cloud, all, own, team }
}

const labelsOf = (items: { label: string }[]) => items.map(({ label }) => label)

test('a folder has its own priorities and those of all folders of its space', async () => {
  const { all, cloud, own, team } = await start()
  await own.askSave({ label: 'Tides', streamIds: [allOwn], layers })
  await team.askSave({ label: 'Tides of the team', streamIds: [allOfTeam], layers })
  const list = async (streamId: string) => {
    const { priorities, globalPriorities } = await all.askListStreamPriorities(streamId)
    return [labelsOf(priorities), labelsOf(globalPriorities)]
  }
  expect(await list(work)).toEqual([['Like the workshop board'], ['Tides']])
  expect(await list(harbour)).toEqual([['High water', 'Our partners'], ['Tides of the team']])
  expect(await list(allOwn)).toEqual([['Astronomy', 'Elections', 'Like the workshop board'], ['Tides']])
  expect(await list('user/mira/category/global.enterprise')).toEqual(await list(allOfTeam))
  // Empties the log of requests in place, so that the check below sees just those caused by the
  // feed. There are none, because a stream that isn't a folder is answered before a list is asked
  // for.
  cloud.sent.length = 0
  expect(await list('feed/https://a.test')).toEqual([[], []])
  expect(cloud.sent).toEqual([])
})

test('a saved priority is listed and counted; the same rule again is the same priority', async () => {
  const { all, own } = await start()
  const onPriorityChanged = vi.fn()
  own.registerObserver({ onPriorityChanged })
  const rule = { label: 'Tides', streamIds: [science], layers }
  const id = await own.askSave(rule)
  expect(await all.askPriority(id)).toMatchObject({ label: 'Tides', streamLabel: 'Science', isGlobal: false })
  // Holds right after the save, because `save` gives the reader some time to refresh its unread
  // counts before it returns the id.
  expect(corvane.service('reader').isSubscribedToPriority(id)).toBe(true)
  expect(await own.askSave(rule)).toBe(id)

  // This happens when its folder is moved to the place where it already is.
  await own.askUpdate({ ...rule, id })
  // The cloud returns the same id for an unchanged rule, and `askUpdate` then stops before its
  // delete. Without that stop it would delete the priority it has just saved.
  expect(await all.askPriority(id)).toBeDefined()

  const preferences = corvane.service('preferences')
  preferences.setFavorites([id])
  preferences.setPreference('prioritiesOrderingId', JSON.stringify([id, 'other']))
  await own.askUpdate({ ...rule, id, label: 'High tides' })
  const renamed = (await own.askListPriorities()).find(({ label }) => label === 'High tides')
  expect(preferences.getFavorites()).toEqual([renamed?.id])
  expect(preferences.getPreference('prioritiesOrderingId')).toBe(JSON.stringify([renamed?.id, 'other']))
  // One call in all: saving without an id doesn't fire this event, and neither does the update
  // that changed nothing.
  expect(onPriorityChanged.mock.calls).toEqual([[id, renamed?.id]])
  expect(await all.askPriority(id)).toBeUndefined()
})

test('of two quick updates the last one stays, also when it leads into the team', async () => {
  const { all, own, team } = await start()
  const rule = { label: 'Tides', streamIds: [science], layers }
  const id = await own.askSave(rule)
  // Both updates carry the first id. They run one after the other, and the second looks up the id
  // that the first has left behind, so it replaces Low. Otherwise Low would remain beside High.
  await Promise.all(['Low', 'High'].map((label) => own.askUpdate({ ...rule, id, label })))
  await own.askRefresh()
  // Still uses the first id. The old priority is personal, so the team's service saves the new one
  // and has the personal service delete the old one.
  await team.askUpdate({ ...rule, id, label: 'Team', streamIds: [harbour] })
  const labels = labelsOf(await all.askListPriorities())
  expect(labels.filter((label) => ['Tides', 'Low', 'High', 'Team'].includes(label))).toEqual(['Team'])
})

test('who pauses a priority keeps what another device has changed', async () => {
  const { cloud, own } = await start()
  const [priority] = await own.askListPriorities()
  if (!priority) throw new Error('no priority')
  // Goes past the service, whose kept list still has the old label. Pausing from that list would
  // write the old label back.
  await cloud.ask('/v3/priorities', { method: 'POST', body: { ...priority, label: 'Stars' } })
  await own.askSetActive(priority.id, false)
  expect(await cloud.ask('/v3/priorities')).toContainEqual(
    expect.objectContaining({ id: priority.id, label: 'Stars', active: false }),
  )
})

test('a failed save leaves the old priority in place', async () => {
  const { cloud, own } = await start()
  const before = await own.askListPriorities()
  const [priority] = before
  if (!priority) throw new Error('no priority')
  await cloud.setFaults({ method: 'POST', path: '/priorities$', status: 504 })
  // `askUpdate` saves before it deletes, so a rejected save leaves the old priority untouched.
  await expect(own.askUpdate({ ...priority, label: 'New' })).rejects.toThrow('request timed out')
  await expect(own.askSave({ label: 'New', layers })).rejects.toThrow('request timed out')
  await cloud.setFaults()
  expect(labelsOf(await own.askListPriorities())).toEqual(labelsOf(before))
  await expect(own.askSave({ label: 'New' })).rejects.toThrow('Missing required property `layers`.')
})

test('the left navigation lists the chosen ones that are counted, in the order of the user', async () => {
  const { all, own } = await start('editor')
  const preferences = corvane.service('preferences')
  await own.askSave({ label: 'Tides', streamIds: ['user/ada/category/global.all'], layers })
  const list = async () => labelsOf(await all.askListRankedPriorities())
  expect(await list()).toEqual(['High water', 'Our partners', 'Tides'])

  const onPrioritiesOrderChanged = vi.fn()
  all.registerObserver({ onPrioritiesOrderChanged })
  // Names one of the three: it comes first, and the others stay sorted by label.
  preferences.setPreference('prioritiesOrderingId', '["enterprise/halyard/priority/partners"]')
  expect(onPrioritiesOrderChanged).toHaveBeenCalledOnce()
  expect(await list()).toEqual(['Our partners', 'High water', 'Tides'])

  // A personal priority counts as created by the user, hence Tides in the first list. High water
  // belongs to the team and gets there through its creator.
  const choices = { createdByUserOnly: ['High water', 'Tides'], globalOnly: ['Tides'], none: [] } as const
  for (const [choice, labels] of Object.entries(choices)) {
    preferences.setPreference('showPrioritiesInNavigationPref', choice as keyof typeof choices)
    expect(await list()).toEqual(labels)
  }
})

test('priorities move with their folder, but for those like a board, and other folders keep theirs', async () => {
  const { all, cloud, own, team } = await start()
  await own.askSave({ label: 'Tides', streamIds: [work], layers })
  await own.askSave({ label: 'Here and there', streamIds: [work, science], layers })
  // Fills the kept list before the other device adds its priority, so the move finds that one only
  // by loading the list again.
  await own.askListPriorities()
  const rule = { label: 'From another device', streamIds: [work], layers }
  await cloud.ask('/v3/priorities', { method: 'POST', body: rule })
  await all.askMovePriorities(work, harbour)
  const list = async (service: Pick<typeof own, 'askListPriorities'>) =>
    (await service.askListPriorities()).map(({ label, streamIds }) => [label, ...streamIds])
  // Here and there loses `work` but keeps `science`. The one that learns from a board stays in
  // `work`, because this move leads into the team. The two that were only in `work` are gone.
  expect(await list(own)).toEqual([
    ['Astronomy', 'user/mira/category/Slow news'],
    ['Elections', 'user/mira/category/cities'],
    ['Here and there', science],
    ['Like the workshop board', work],
  ])
  expect(await list(team)).toContainEqual(['Tides', harbour])
  expect(await list(team)).toContainEqual(['From another device', harbour])
  expect(await list(team)).toContainEqual(['Here and there', harbour])
})
