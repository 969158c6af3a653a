/*
 * Checks the insights service against a local cloud, and two of its helpers, for relationships and
 * weekly counts, with plain data. Where the order or content of an answer matters, the test first
 * gets the cloud's own answer and compares the service's result with it. Recorded requests show
 * what is reused, how ids are encoded and which calls fail before anything is sent.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../../local/cloud/start-services.testing'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { queryClient } from '../../../services/queries/query-client'
import { countByWeek } from './indicator-details'
import { completeRelationships, readRelationships } from './threat-relationships'

afterEach(async () => {
  // Sends what is saved with a delay, as long as this test's cloud is there.
  await corvane.askFlush()
  // Needed for the tests that count requests, since answers kept from an earlier one would lower
  // the number.
  queryClient.clear()
  vi.unstubAllGlobals()
})

const heron = 'nlp/f/entity/gz:ta:paper-heron'
const lantern = 'nlp/f/entity/gz:mal:glass-lantern'
const everywhere = { items: [{ type: 'publicationBucket' as const, id: 'discovery:all-topics' }] }

/** The cloud no longer has the first article that is looked up. */
async function start() {
  const askLookupEntries = vi.fn(async (ids: string[]) => ids.slice(1).map((id) => makeEntry({ id })))
  const cloud = await startServices('analyst', ['insights', 'ixo'], { reader: { askLookupEntries } })
  return { cloud, insights: corvane.service('insights'), askLookupEntries }
}

test('articles keep what is said of them when others are gone; without articles none are looked up', async () => {
  const { cloud, insights, askLookupEntries } = await start()
  const path = `entityId1=${encodeURIComponent(heron)}&entityId2=${encodeURIComponent(lantern)}`
  const { items } = await cloud.ask(`/v3/ml/relationships/articles?${path}`)
  const found = await insights.askRelationshipArticles(heron, lantern)
  expect(items.length).toBeGreaterThan(1)
  // The first article is missing from the lookup, so pairing by position would give each entry the
  // salience of its neighbour. Comparing with the items after the first shows that pairs are made
  // by id.
  expect(found.map(({ entry, salience }) => ({ id: entry.id, salience }))).toEqual(items.slice(1))

  // Clears the recorded calls and keeps the implementation, so the check at the end covers just
  // the two empty answers.
  askLookupEntries.mockClear()
  const stories = await insights.askTopStories({ id: 'nlp/f/topic/none', lastNDays: 7, count: 5 })
  expect(stories.entries).toEqual([])
  expect(await insights.askRelationshipArticles(heron, 'none')).toEqual([])
  expect(askLookupEntries).not.toHaveBeenCalled()
})

test('technologies rank by how often they are named in that time', async () => {
  const { cloud, insights } = await start()
  const query = { id: 'a & b', layers: [], source: everywhere }
  const technologies = await insights.askTechnologiesByMostMentioned(query, 'FOREVER')
  const counts = await insights.askResourceCounts({ ...query, searchLayers: [], intervalType: 'FOREVER' })
  const order = counts?.technologies?.map(({ entity }) => entity.id) ?? []
  expect(order.length).toBeGreaterThan(1)
  // Only the front of the list is compared, as technologies that were not counted may follow the
  // ranked ones.
  expect(technologies.slice(0, order.length).map(({ id }) => id)).toEqual(order)

  const countRequests = () =>
    cloud.listRequests().filter((request) => request.includes('resource-count')).length
  // Taken after the first ranking and the direct count, so the same question must add nothing and
  // another interval exactly one.
  const before = countRequests()
  await insights.askTechnologiesByMostMentioned(query, 'FOREVER')
  expect(countRequests()).toBe(before)
  await insights.askTechnologiesByMostMentioned(query, 'LAST_7_DAYS')
  expect(countRequests()).toBe(before + 1)
  const table = await insights.askResourceCounts({ ...query, searchLayers: [], asCsv: true })
  // With asCsv the answer is text, a header line followed by rows, instead of a record.
  expect(table).toMatch(/^technologies,count\n/)
})

test('a name with signs of an address stays one name', async () => {
  const { cloud, insights } = await start()
  await insights.askKeyMetrics(heron, 30, 'user/petra/filter/A & B?')
  // Left unencoded, the ampersand would end the parameter early and the filter id would arrive cut
  // off.
  expect(new URL(cloud.sent[0]?.url ?? '').searchParams.get('filterId')).toBe('user/petra/filter/A & B?')
})

test('only threats and attacks have a picture of their techniques', async () => {
  const { cloud, insights } = await start()
  await expect(insights.askMitreNavigatorUrl(heron)).rejects.toThrow('intervalType is required')
  await expect(insights.askMitreNavigatorUrl('nlp/f/topic/1')).rejects.toThrow('invalid entityId')
  // Both refusals come from the arguments alone, so no request may have gone out by now.
  expect(cloud.sent).toEqual([])
  expect(await insights.askMitreNavigatorUrl(heron, 'FOREVER')).toMatch(/^https:/)
})

test('industries collect their companies, and the unknown one is last', async () => {
  const unknown = { id: 'nlp/f/topic/unknown-industry' }
  const [ports, banks] = [{ id: 'ports' }, { id: 'banks' }]
  // Ports is named by both targets, so it gets 2 + 3 = 5 articles and two companies; banks gets 3
  // from the second. The industry without an id is dropped, and the second target has no country
  // to add to the list.
  const answer = readRelationships({
    targets: [
      { articleCount: 2, countryIso2: 'NO', industries: [unknown, ports] },
      { articleCount: 3, industries: [banks, ports, {}] },
    ],
  })
  const { industries, targets } = await completeRelationships(answer ?? {})
  expect(
    industries.map(({ entity, articleCount, companies }) => [entity.id, articleCount, companies.length]),
  ).toEqual([
    ['ports', 5, 2],
    ['banks', 3, 1],
    [unknown.id, 2, 1],
  ])
  expect(targets).toEqual(['NO'])
})

test('weeks begin on Monday', () => {
  // 2024-03-03 was a Sunday.
  const weeks = countByWeek({ '2024-03-07': 4, '2024-03-03': 1, '2024-03-04': 2, '2024-03-05': 3 })
  // Sunday the 3rd closes the week that began on 26 February. The other three days fall into the
  // next one, 2 + 3 + 4 = 9, and the weeks come in order of time although the days were given out
  // of order.
  expect(weeks.map(({ bucket, data }) => [bucket.start, bucket.end, data[0]?.count])).toEqual([
    ['2024-02-26', '2024-03-03', 1],
    ['2024-03-04', '2024-03-10', 9],
  ])
})
