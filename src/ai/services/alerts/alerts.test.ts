/*
 * Runs the AI feed service against a local cloud, together with the folder, board and feed
 * services that it relies on. The tests compare what the service returns with what the cloud
 * stores, and set faults in the cloud to see what a failure leaves behind. Answers are kept
 * between calls, so it matters in each test which feed was asked for before.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../../local/cloud/start-services.testing'
import { readEntries } from '../../../model/entry/read-entry'
import { AiFeedIdPrefix } from '../../../model/stream/stream-id'
import { queryClient } from '../../../services/queries/query-client'

afterEach(async () => {
  // Sends what is saved with a delay, as long as this test's cloud is there.
  await corvane.askFlush()
  // The query client is shared by the tests here. Without this, answers from one test's cloud
  // could turn up in the next.
  queryClient.clear()
  vi.unstubAllGlobals()
})

const teamFeeds = 'enterprise/halyard/category/global.all'

/**
 * Starts more than the alerts, since replacing an AI feed also adds it to folders, removes the old
 * one from them and looks up feeds.
 */
async function start() {
  const folders = ['collections', 'personalcollections', 'enterprisecollections'] as const
  const boards = ['tags', 'personaltags', 'enterprisetags'] as const
  const cloud = await startServices('admin', ['alerts', 'feeds', ...folders, ...boards])
  return { cloud, alerts: corvane.service('alerts') }
}

test('an AI feed is asked for once; its parts are completed when somebody needs them', async () => {
  const { alerts, cloud } = await start()
  // Both calls start before an answer is there, so the second has to join the request under way.
  // The check with toBe asks for the very same object.
  const [plain, again] = await Promise.all([alerts.askInfo('paper-heron'), alerts.askInfo('paper-heron')])
  expect(again).toBe(plain)
  expect(plain?.layers[0]?.parts?.[0]).not.toHaveProperty('aliases')
  const enriched = await alerts.askStreamAiFeed(`${AiFeedIdPrefix}paper-heron`, true)
  expect(enriched?.layers[0]?.parts?.[0]).toMatchObject({ aliases: ['TA-417'] })
  // Enriching builds on the kept answer, and the stream id leads to the same AI feed. So three
  // calls cost one request to the alerts.
  expect(cloud.listRequests().filter((request) => request.includes('alerts'))).toHaveLength(1)
  // An ordinary feed's id gives no AI feed id, and askInfo then returns without asking.
  expect(await alerts.askStreamAiFeed('feed/https://a.test')).toBeUndefined()
})

test('an AI feed that moves into the team looks at the team’s feeds; a failure changes nothing', async () => {
  const { alerts, cloud } = await start()
  const before = await alerts.askInfo('ports-and-piers')
  await cloud.setFaults({ method: 'PUT', path: 'alerts', status: 500 })
  await expect(alerts.askUpdateAllPersonalSource('ports-and-piers')).rejects.toThrow()
  // A failed PUT also forgets the kept answer, so this reads the cloud's copy again and shows that
  // it is unchanged.
  expect(await alerts.askInfo('ports-and-piers')).toEqual(before)

  await cloud.setFaults()
  await alerts.askUpdateAllPersonalSource('ports-and-piers')
  expect((await cloud.ask('/v3/alerts/ports-and-piers')).source.items).toEqual([
    { id: teamFeeds, type: 'stream' },
  ])
  // After the first move no item has the id of all personal feeds, so there is nothing left to
  // replace.
  expect(await alerts.askUpdateAllPersonalSource('ports-and-piers')).toBeUndefined()

  // A refusal by the cloud counts as nothing to do, while the server error below has to reach the
  // caller.
  expect(await alerts.askUpdateAllPersonalSource('gone')).toBeUndefined()
  // Works only with an AI feed that this test hasn't asked for yet: a kept answer would need no
  // GET and never meet the fault.
  await cloud.setFaults({ method: 'GET', path: 'alerts', status: 500 })
  await expect(alerts.askUpdateAllPersonalSource('paper-heron')).rejects.toThrow()
})

test('an AI feed that changes keeps languages and sources that come without a type', async () => {
  const { alerts, cloud } = await start()
  const path = '/v3/alerts/ports-and-piers'
  // Has no type on purpose: reading and writing back must not drop such a source.
  const harbour = { id: 'enterprise/halyard/category/harbour' }
  const { source } = await cloud.ask(path)
  const answer = { layers: [{ languages: ['de'] }], source: { items: [...source.items, harbour] } }
  // The pattern is anchored and limited to GET, so the made-up answer is read for this AI feed
  // alone and the PUT still reaches the cloud.
  await cloud.setFaults({ method: 'GET', path: `^${path}$`, status: 200, body: JSON.stringify(answer) })
  await alerts.askUpdateAllPersonalSource('ports-and-piers')
  // Has to come before the check, which would otherwise read the made-up answer in place of what
  // was stored.
  await cloud.setFaults()
  expect(await cloud.ask(path)).toMatchObject({
    layers: [{ languages: ['de'] }],
    source: { items: [{ id: teamFeeds }, harbour] },
  })
})

test('another title renames an AI feed; another rule makes a new one in all its folders', async () => {
  const { alerts, cloud } = await start()
  const [collections, feeds] = [corvane.service('collections'), corvane.service('feeds')]
  const old = await alerts.askInfo('ports-and-piers')
  if (!old) throw new Error('no AI feed')
  // Gives the AI feed one more folder. Recreating creates the new one in the first folder and adds
  // it to the others, so both steps need a folder to work on.
  await collections.askAddFeed('user/mira/category/cities', { id: old.feedId })
  // Sorted, so that lists can be compared whatever order the folders come in.
  const listFolders = async (feedId: string) =>
    (await feeds.askListAllCollectionsForFeed(feedId)).map(({ id }) => id).sort()
  const folders = await listFolders(old.feedId)
  expect(folders.length).toBeGreaterThan(1)

  // Only the labels of parts differ, which doesn't count as another rule. The save therefore just
  // renames.
  const renamed = old.layers.map((layer) => ({
    ...layer,
    parts: layer.parts?.map((part) => (typeof part === 'string' ? part : { ...part, label: 'Ships' })),
  }))
  expect(await alerts.askSaveAlert(old.id, 'Piers', { layers: renamed })).toMatchObject({
    isRecreated: false,
  })
  expect((await feeds.askLookupFeed(old.feedId))?.title).toBe('Piers')

  const preferences = corvane.service('preferences')
  // Marked before the rule changes, to see that the new AI feed inherits the star.
  preferences.toggleFavorite(old.feedId)
  // Fewer layers look for something else, so this save has to recreate.
  const rule = old.layers.slice(0, 1)
  const { webAlert, isRecreated } = await alerts.askSaveAlert(old.id, 'Ports', { layers: rule })
  expect(isRecreated).toBe(true)
  expect(await cloud.ask(`/v3/alerts/${webAlert.id}`)).toMatchObject({ title: 'Ports', layers: rule })
  expect([await listFolders(webAlert.feedId), await listFolders(old.feedId)]).toEqual([folders, []])
  expect(preferences.isFavorite(webAlert.feedId)).toBe(true)
  // The old id still leads to an answer, because the service remembers which AI feed took its
  // place.
  expect((await alerts.askInfo(old.id))?.id).toBe(webAlert.id)
  // No folder holds the old one any more, so it is gone.
  await expect(cloud.ask(`/v3/alerts/${old.id}`)).rejects.toThrow('no such AI feed')
})

test('while a new AI feed can’t come into every folder, the old one stays in all of them', async () => {
  const { alerts, cloud } = await start()
  const feeds = corvane.service('feeds')
  const old = await alerts.askInfo('ports-and-piers')
  if (!old) throw new Error('no AI feed')
  await corvane.service('collections').askAddFeed('user/mira/category/cities', { id: old.feedId })
  const before = await feeds.askListAllCollectionsForFeed(old.feedId)

  // Lets the new AI feed be created, but not added to further folders. That step comes before the
  // removal of the old one, which is then never reached.
  await cloud.setFaults({ method: 'POST', path: 'collections/.*/feeds', status: 500 })
  await expect(alerts.askSaveAlert(old.id, 'Ports', { layers: old.layers.slice(0, 1) })).rejects.toThrow()
  expect(await feeds.askListAllCollectionsForFeed(old.feedId)).toHaveLength(before.length)
})

test('a deleted AI feed is told, and asked for anew', async () => {
  const { alerts } = await start()
  // Puts an answer into the kept ones first. The last check then shows that deleting forgets it,
  // as a kept answer wouldn't fail.
  await alerts.askInfo('paper-heron')
  const onAlertDeleted = vi.fn()
  alerts.registerObserver({ onAlertDeleted })
  await alerts.askDelete('paper-heron')
  expect(onAlertDeleted).toHaveBeenCalledWith('paper-heron')
  await expect(alerts.askInfo('paper-heron')).rejects.toThrow('no such AI feed')
})

test('a saved query opens with everything called by its name, and sources for each way of picking them', async () => {
  const { alerts } = await start()
  const state = await alerts.askConvertSingleModeSearchOptionsToState({
    layers: [
      {
        type: 'matches',
        parts: [
          { id: 'nlp/f/topic/shipping' },
          { id: 'nlp/f/topic/shipping' },
          { id: 'enterprise/halyard/entityList/gone' },
        ],
      },
      { type: 'matches', parts: [{ text: 'regatta' }], negate: true },
    ],
    bundles: [
      { type: 'publicationBucket', id: 'discovery:all-topics' },
      { type: 'publicationBucket', id: 'byf:tech' },
      { type: 'publicationBucket', id: 'byf:nothing' },
      { type: 'stream', id: 'user/mira/category/gone' },
      { type: 'stream', id: 'user/mira/tag/workshop' },
    ],
  })
  // The topic given twice comes back once. The list that no longer exists stays, with a label that
  // says so.
  const labels = state.layers[0]?.parts?.map((part) => typeof part !== 'string' && part.label)
  expect(labels).toEqual(['Shipping', '[deleted Org Profile]'])
  expect(state).toMatchObject({ notLayers: [{ negate: true }], refineMode: 'allTandroMode' })
  // The saved query names no languages, and the state must not make up an empty entry for them.
  expect(state).not.toHaveProperty('languages')
  // Bundles keep their order, and those that can't be found keep their place under a substitute
  // label.
  expect(state.bundles.allTandroMode.map(({ label }) => label)).toEqual([
    'All Tandro sources',
    'Tech blogs',
    '[unknown bundle]',
    '[unknown folder]',
    'For the workshop',
  ])
  // This mode gets a source of its own, which isn't among the bundles of the saved query.
  expect(state.bundles.annotatedMode).toMatchObject([{ id: 'enterprise/halyard/tag/global.annotated' }])
  // Filtering, unlike converting, leaves out the folder that can't be found.
  const { bundles } = await alerts.askFilterBundles(state)
  expect(bundles.allTandroMode.map(({ label }) => label)).not.toContain('[unknown folder]')
})

test('top stories of an AI feed and of a collection of publications', async () => {
  const { alerts } = await start()
  const flags = { showMuted: false, unreadOnly: false }
  const ofBucket = await alerts.askStreamTopStories('byf:tech', flags)
  const sources = readEntries(ofBucket?.items).map(({ origin }) => origin?.title)
  // The set folds repeated titles into one, so this says that all stories come from a single
  // source.
  expect(new Set(sources)).toEqual(new Set(['Copperfold']))

  const info = await alerts.askInfo('ports-and-piers')
  if (!info) throw new Error('no AI feed')
  // Takes the same bucket as above and adds a rule about one topic, so that the two numbers of
  // stories can be compared.
  await alerts.askUpdateWebAlert(info.id, {
    ...info,
    layers: [{ type: 'matches', parts: [{ id: 'nlp/f/topic/repair' }], salience: 'about' }],
    source: { items: [{ id: 'byf:tech', type: 'publicationBucket' }] },
  })
  const stories = readEntries((await alerts.askWebAlertTopStories(info.id, flags))?.items)
  // Without a story the loop below would check nothing and still pass.
  expect(stories.length).toBeGreaterThan(0)
  for (const { commonTopics } of stories) {
    expect(commonTopics).toContainEqual(expect.objectContaining({ id: 'nlp/f/topic/repair' }))
  }
  // Fewer than from the bucket alone, which shows that the topic rule applies along with the
  // source.
  expect(stories.length).toBeLessThan(sources.length)
})
