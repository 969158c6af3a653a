/*
 * Checks `TopicDatasets` by what it returns and by which requests it sends. The first four tests
 * run against faked answers: `fakeCloud` and `fakeAnswers` hand back an array in which the
 * requests pile up, and the tests read addresses, methods and headers from it. The last test
 * starts services instead and follows one article through labelling. A session and a staff host
 * are set before each test, so the test that empties the host doesn't affect the others.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import { fakeAnswers, fakeCloud, storeSession } from '../../core/base/fake-cloud.testing'
import { fakeServices } from '../../core/base/fake-services.testing'
import { settings } from '../../core/base/settings'
import { TopicDatasets } from './topic-datasets'

beforeEach(async () => {
  await storeSession()
  settings.aiStaffBase = 'https://staff.test'
})

afterEach(() => vi.unstubAllGlobals())

test('a list with statistics serves those who need none, not the reverse', async () => {
  const sent = fakeCloud(() => Response.json([]))
  const datasets = new TopicDatasets()
  await datasets.askListTopicDatasets(false)
  await datasets.askListTopicDatasets()
  await datasets.askListTopicDatasets(false)
  // Three calls leave two requests. The second finds no list with statistics and has to ask, while
  // the third wants none but is served from the list that the second one left.
  expect(sent.map(({ url }) => new URL(url).search)).toEqual(['?withStats=false', '?withStats=true'])
})

test('names stay whole in addresses, and each list of articles has its own query', async () => {
  const sent = fakeCloud(() => Response.json({}))
  const datasets = new TopicDatasets()
  // Unencoded, the slash would add a path segment and the question mark would start the query.
  await datasets.deleteCustomList({ topicDatasetId: '7', collectionName: 'a/b?' })
  await datasets.askListDatasetEntries({ topicDatasetId: '7', activeTab: 'reviewNegative' })
  await datasets.askListDatasetEntries({ topicDatasetId: '7', activeTab: 'activeLearning' })
  expect(sent.map(({ method, url }) => `${method} ${url.split('/datasets/')[1]}`)).toEqual([
    'DELETE 7/custom-lists/a%2Fb%3F',
    'GET 7/examples?label=NEGATIVE&count=40',
    'GET 7/active-learning?',
  ])
})

test('what a search finds comes with its labels, and with the words that speak for the topic', async () => {
  const sent = fakeAnswers({
    '/ml-topics-datasets/datasets/7': { curationInfo: { positiveKeywords: ['kelp'] } },
    '/ml-topics-datasets/datasets/7/search': { items: [{ entryId: 'a' }], continuation: 'next' },
    '/v3/entries/.mget': [{ id: 'a' }],
  })
  const askParseJSONFeed = vi.fn(async () => ({ entries: [] }))
  fakeServices({ reader: { askParseJSONFeed } })
  const datasets = new TopicDatasets()
  // This has to come before the search, which highlights `kelp` only if the info of dataset 7 has
  // been read already.
  await datasets.askDatasetInfo({ topicDatasetId: '7' })
  const found = await datasets.askSearchDataset('7', { layers: [], source: { items: [] } })
  expect(found.curationStates).toEqual([{ entryId: 'a' }])
  expect(askParseJSONFeed).toHaveBeenCalledWith(
    { items: [{ id: 'a' }], continuation: 'next' },
    { highlightableKeywords: { kelp: { highlight: true } } },
  )
  // The requests are, in order, the info, the search and the entries, and only the search goes
  // without the header.
  expect(sent.map(({ headers }) => headers.has('Authorization'))).toEqual([true, false, true])
})

test('a topic without a dataset is no failure; without a host nothing is sent', async () => {
  const missing = Response.json({ errorType: 'NotFound' }, { status: 404 })
  const sent = fakeAnswers({ '/ml-topics-datasets/datasets/wikidata/Q1': missing })
  const datasets = new TopicDatasets()
  expect(await datasets.askWikidataDatasetId({ wikidataTopicId: 'Q1' })).toEqual({})
  // Empties the very array that the fake keeps filling, so the last check sees only what is sent
  // after the host is gone.
  sent.length = 0
  settings.aiStaffBase = ''
  await expect(datasets.askListTopicDatasets()).rejects.toThrow('no tools')
  await expect(datasets.askEntryDatasetIds('a')).rejects.toThrow('no tools')
  expect(sent).toEqual([])
})

test('an article is an example of what it was labelled for, until the label is taken back', async () => {
  await startServices('admin', [])
  settings.aiStaffBase = `${settings.cloudBase}/v3`
  const datasets = new TopicDatasets()
  const entryId = 'copperfold/nine-screws-how-a-factory-on-the-edge-of-town-taught-a-country-to-repair+1:0='
  const listLabels = async () => {
    const names = new Map((await datasets.askListTopicDatasets(false)).map(({ id, name }) => [id, name]))
    // Asked anew on each call, unlike the list of names, so the second call can see that the label
    // is gone.
    const examples = await datasets.askEntryDatasetIds(entryId)
    return examples.map(({ datasetId, label }) => `${names.get(datasetId)} ${label}`)
  }
  const created = await datasets.askCreateTopicDataset({ name: 'Screws', resourceIds: ['nlp/f/topic/1'] })
  const topicDatasetId = created?.id ?? ''
  const curation = { entryId, topicDatasetId }
  await datasets.askCurateEntry({ ...curation, curationLabel: 'NEGATIVE' })
  const example = { entryId, label: 'POSITIVE', resourceLabel: 'Repair' } as const
  await datasets.askAddEntryToResourceDataset({ ...example, resourceId: 'nlp/f/topic/repair' })
  expect(await listLabels()).toEqual(['Right to repair POSITIVE', 'Screws NEGATIVE'])
  await datasets.askCurateEntry({ ...curation, curationLabel: 'UNLABELED' })
  expect(await listLabels()).toEqual(['Right to repair POSITIVE'])
})
