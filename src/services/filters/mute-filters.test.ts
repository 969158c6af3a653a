/*
 * Tests the mute filters and saved searches of a user and a team against a local cloud. `start`
 * returns the joint, the personal and the team's mute filter services, and `labelsOf` reads the
 * result through the joint one. A mute filter's id is made from its content, so a change gives it
 * a new id, and several tests look a filter up by an old one. Others change data behind the
 * services' back or make the cloud's requests fail.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import { formatMuteFilterId } from '../../model/library/mute-filter'

const science = 'user/mira/category/science'
const harbour = 'enterprise/halyard/category/harbour'
const water = { streamId: science, term: { text: 'water' } }
/**
 * Made from the folder and the term alone. The tests below find the filter under this id whatever
 * its `duration` or `active` is.
 */
const waterId = formatMuteFilterId(water)

afterEach(() => {
  vi.unstubAllGlobals()
})

async function start(member: Parameters<typeof startServices>[0] = 'admin') {
  const cloud = await startServices(member, [
    ...(['mutefilters', 'personalmutefilters', 'enterprisemutefilters'] as const),
    ...(['personalfilters', 'enterprisefilters'] as const),
    ...(['collections', 'personalcollections', 'enterprisecollections'] as const),
  ])
  const [all, own, team] = [
    corvane.service('mutefilters'),
    corvane.service('personalmutefilters'),
    corvane.service('enterprisemutefilters'),
  ]
  // Returns a pair: first the labels of the stream's own filters, then those that act everywhere
  // in its space.
  const labelsOf = async (streamId: string) => {
    const { muteFilters, globalMuteFilters } = await all.askListStreamMuteFilters(streamId)
    return [muteFilters, globalMuteFilters].map((filters) => filters.map(({ label }) => label))
  }
  return { all, cloud, labelsOf, own, team }
}

test('a stream has its own mute filters and those of all folders of its space', async () => {
  const { labelsOf, own } = await start()
  expect(await labelsOf(science)).toEqual([['Semiconductors'], ['site:gossip.example']])
  expect(await labelsOf('feed/https://a.test')).toEqual([[], ['site:gossip.example']])
  // The user's global filter doesn't reach into the team's space, so the second list is empty.
  expect(await labelsOf(harbour)).toEqual([['regatta'], []])
  expect(await labelsOf('user/mira/category/global.all')).toEqual([
    ['parking', 'minutes', 'Semiconductors', 'transfer', 'horoscope'],
    ['site:gossip.example'],
  ])
  // This answer is one flat list, with the global filter among the others instead of apart.
  const acting = await own.askListFiltersForFeed('user/mira/category/cities')
  expect(acting.map(({ label }) => label)).toEqual(['parking', 'site:gossip.example', 'horoscope'])
  // A filter whose folder is gone is still listed, with a placeholder as its folder's label.
  const labels = (await own.askListFilters()).map(({ streamLabel }) => streamLabel)
  expect(labels).toEqual([
    'Cities',
    'Slow news',
    'Science',
    'All Personal Feeds',
    '[deleted folder]',
    'All Feeds',
  ])
})

test('muting the same again changes how long it lasts', async () => {
  const { labelsOf, own } = await start()
  await own.askSave({ ...water, duration: 'day' })
  // Has the same folder and term, hence the same id, so it replaces the first save and `water` is
  // listed once.
  await own.askSave({ ...water, duration: 'week' })
  expect((await labelsOf(science))[0]).toEqual(['Semiconductors', 'water'])
  expect(await own.askMetadata(waterId)).toMatchObject({ duration: 'week' })
  await own.askDelete(waterId)
  await expect(own.askMetadata(waterId)).rejects.toThrow(`Mute Filter not found. id=${waterId}`)
  await expect(own.askDelete('water')).rejects.toThrow('Error deleting Mute Filter with id: water')
})

test('a pause undoes nothing that another device has changed', async () => {
  const { cloud, own } = await start()
  await own.askSave(water)
  // Loads the list before the other device makes its change, so what the service has read lacks
  // the new `duration`. A pause that wrote that older state back would lose `week`.
  await own.askListFilters()
  await cloud.ask('/v3/mutefilters', { method: 'PUT', body: { ...water, duration: 'week' } })
  await own.askSetActive(waterId, false)
  expect(await own.askMetadata(waterId)).toMatchObject({ active: false, duration: 'week' })
})

test('a changed filter is found by its old id, also when it is changed back', async () => {
  const { labelsOf, own, team } = await start()
  await own.askSave(water)
  const ice = { streamId: science, term: { text: 'ice' } }
  // The later changes start before the first one has an answer, so they only know the first id.
  await Promise.all([
    own.askUpdate({ ...water, id: waterId, term: { text: 'snow' } }),
    own.askUpdate({ ...ice, id: waterId }),
    own.askSetActive(waterId, false),
  ])
  // The three changes run one after another, from water to snow to ice to paused. Only `ice` is
  // left, and the first id still leads to it.
  expect((await labelsOf(science))[0]).toEqual(['Semiconductors', 'ice'])
  expect(await own.askMetadata(waterId)).toMatchObject({ label: 'ice', active: false })
  // Changing back closes a circle, from water to ice to water. The lookup must end at the present
  // filter and not go round.
  await own.askUpdate({ ...water, id: formatMuteFilterId(ice) })
  expect((await own.askMetadata(waterId)).label).toBe('water')

  const onMuteFiltersChanged = vi.fn()
  own.registerObserver({ onMuteFiltersChanged })
  // The team's service is given the id of a personal filter and a team folder, which moves the
  // filter between the spaces. The personal side must lose it and tell its observers once, while
  // the team's side finds it by the old id.
  await team.askUpdate({ ...water, id: waterId, streamId: harbour })
  expect(onMuteFiltersChanged).toHaveBeenCalledOnce()
  expect((await team.askMetadata(waterId)).streamId).toBe(harbour)
  expect(await labelsOf(science)).toEqual([['Semiconductors'], ['site:gossip.example']])
})

test('a change that the cloud refuses leaves the old filter in place', async () => {
  const { all, cloud, labelsOf, own } = await start()
  await own.askSave(water)
  // Makes each PUT to the list of mute filters fail. The update and the move must both reject
  // before anything of the old filter is lost.
  await cloud.setFaults({ method: 'PUT', path: '/mutefilters$', status: 500 })
  await expect(own.askUpdate({ ...water, id: waterId, term: { text: 'ice' } })).rejects.toThrow()
  await expect(all.askMoveMuteFilters(science, harbour)).rejects.toThrow()
  await cloud.setFaults()
  expect((await labelsOf(science))[0]).toEqual(['Semiconductors', 'water'])
  // Meanwhile, another device adds a filter.
  await cloud.ask('/v3/mutefilters', { method: 'PUT', body: { streamId: science, term: { text: 'ice' } } })
  // The move must also take `ice`, which was added without the service's knowledge. The filter
  // that the target folder had already stays in front.
  await all.askMoveMuteFilters(science, harbour)
  expect((await labelsOf(science))[0]).toEqual([])
  expect((await labelsOf(harbour))[0]).toEqual(['regatta', 'Semiconductors', 'water', 'ice'])
})

test('after a lost answer the lists are asked for again, because the cloud may have made the change', async () => {
  const { cloud, labelsOf, own } = await start()
  await own.askSave(water)
  const onMuteFiltersChanged = vi.fn()
  own.registerObserver({ onMuteFiltersChanged })
  // Here the cloud carries out the request and only its answer is lost. The fault is set for PUT
  // although the test deletes, since the deletion is sent that way.
  await cloud.setFaults({ method: 'PUT', path: '/mutefilters$', lost: true })
  await expect(own.askDelete(waterId)).rejects.toThrow()
  // The call may reject before the lists are renewed, so the test waits for the event before it
  // reads the labels.
  await vi.waitFor(() => expect(onMuteFiltersChanged).toHaveBeenCalledOnce())
  expect((await labelsOf(science))[0]).toEqual(['Semiconductors'])
})

test('saved searches: by folder, gone when deleted, and none of a team for who has none', async () => {
  const { cloud: teamCloud } = await start()
  const team = corvane.service('enterprisefilters')
  const [filter] = await team.askListFiltersForFeed('user/mira/category/global.enterprise')
  expect(filter).toMatchObject({ label: 'Press releases', streamLabel: 'All Team Feeds' })
  expect(await team.askListFiltersForFeed(harbour)).toEqual([])
  const id = filter?.id ?? ''
  await team.askDelete(id)
  // Checks only that these two requests were made, whatever their order and whatever else was
  // sent.
  expect(teamCloud.listRequests()).toEqual(
    expect.arrayContaining([
      'GET /v3/enterprise/filters/',
      `DELETE /v3/enterprise/filters/${encodeURIComponent(id)}`,
    ]),
  )
  await expect(team.askFilterInfo(id)).rejects.toThrow(`Filter not found. id=${id}`)

  // Starts again as a member without a team. Both team services must then answer with empty lists
  // and send nothing at all.
  const { cloud, team: muteFilters } = await start('loner')
  expect(await corvane.service('enterprisefilters').askListFilters()).toEqual([])
  expect(await muteFilters.askListFilters()).toEqual([])
  expect(cloud.sent).toEqual([])
})
