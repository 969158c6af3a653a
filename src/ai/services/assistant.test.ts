/*
 * Checks the assistant services against a local cloud that records the requests it gets. A test
 * starts the services it names, calls them through the global corvane and then compares both the
 * results and the requests. Much of what is held here concerns requests that must not happen:
 * repeated questions, input that is too short, or lookups with nothing to look up. The cleanup
 * after each test must flush before it drops the shared state, or delayed saves would reach the
 * next test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import type { EntryJson } from '../../model/entry/entry-json'
import { makeEntry } from '../../model/entry/fake-entry.testing'
import { normalizeFeeds } from '../../model/library/normalize-feeds'
import { queryClient } from '../../services/queries/query-client'

afterEach(async () => {
  // Sends what is saved with a delay, as long as this test's cloud is there.
  await corvane.askFlush()
  // The query client is shared by the whole module, so answers left in it would spare the next
  // test requests that it counts.
  queryClient.clear()
  vi.unstubAllGlobals()
})

test('finds things by what is typed, of the wanted types and their kin', async () => {
  const { sent } = await startServices('admin', ['ixo'])
  const ixo = corvane.service('ixo')
  // Reduces the answer to labels, so the expectations read as plain lists; the options keep the
  // type of the service's own parameter.
  const find = async (words: string, options?: Parameters<typeof ixo.askAutocompleteParts>[1]) =>
    (await ixo.askAutocompleteParts(words, options)).entities.map(({ label }) => label)

  expect(await find('ta-417')).toEqual(['Paper Heron'])
  expect(await find('corrie', { filterTypes: ['org'], boostTypes: ['vendor'] })).toEqual([
    'Corrie Savings Bank',
  ])
  // Looks at the latest request, which belongs to the search for "corrie". The one wanted type,
  // org, is widened to its relatives, and the boosted type moves to the front of the same three.
  const query = new URL(sent.at(-1)?.url ?? '').searchParams
  expect([query.get('type'), query.get('boostType')]).toEqual([
    'org,publisher,vendor',
    'vendor,org,publisher',
  ])

  // Emptied so that the next check sees the requests of one search alone.
  sent.length = 0
  // For this type the entities are fetched by id, and the search endpoint is not asked at all.
  expect(await find('rans', { filterTypes: ['malwareType'] })).toEqual(['Ransomware'])
  expect(sent.map(({ url }) => new URL(url).pathname)).toEqual(['/cloud/v3/entities/.mget'])
})

test('suggests what the cloud knows of a kind, once, without what is chosen already', async () => {
  const { listRequests } = await startServices('admin', ['ixo'])
  const ixo = corvane.service('ixo')
  const actors = await ixo.askTopicSuggestions({ hint: 'threatActor' })
  expect(actors.map(({ label }) => label)).toEqual(['Paper Heron'])
  // The sole known actor is already selected, so nothing is left to suggest.
  expect(await ixo.askTopicSuggestions({ hint: 'threatActor', selectedParts: actors })).toEqual([])
  expect(await ixo.askTopicSuggestions({ hint: 'customKeyword' })).toEqual([])
  // Three calls and one request: the second call reuses the first answer, and the custom keyword
  // hint asks for nothing.
  expect(listRequests()).toHaveLength(1)
  await ixo.askTopicSuggestions({ hint: 'threatActor', forceRefresh: true })
  expect(listRequests()).toHaveLength(2)
})

test('topics to explore: found by two letters, with their sources', async () => {
  // Stands in for the feeds service: feeds are normalized without being stored, and the user
  // follows none.
  const feeds = { askEnrichAndCacheFeeds: normalizeFeeds, askUserSubscribedFeeds: async () => [] }
  const { listRequests } = await startServices('admin', ['ixo', 'suggesto'], { feeds })
  const ixo = corvane.service('ixo')
  // The hash sign does not count as a letter, so "#t" has one and is answered without a request.
  expect(await ixo.askTopicAutocomplete('#t', 5)).toEqual([])
  expect(listRequests()).toEqual([])
  expect(await ixo.askTopicAutocomplete('#tec', 5)).toEqual([{ id: 'tech', label: 'tech' }])
  expect(await ixo.askDiscoveryTopic('tech')).toMatchObject({
    topic: 'tech',
    feedInfos: expect.arrayContaining([expect.objectContaining({ title: 'Copperfold' })]),
  })
  expect(await ixo.askDiscoveryTopic('tech', 'ja')).toBeUndefined()

  const featured = await corvane.service('suggesto').askDiscoverTopics(3)
  expect(featured[0]).toMatchObject({
    label: 'tech',
    featured: { topics: expect.arrayContaining(['tech']) },
  })
  // Three topics must come with three different featured entries, so a repeated one would shrink
  // the set.
  expect(new Set(featured.map(({ featured }) => featured.id)).size).toBe(3)
})

test('feedback says what it is about', async () => {
  const { sent } = await startServices('admin', ['ixo'])
  const ixo = corvane.service('ixo')
  // The body of a request can be read once, so this may be called a single time in the test, after
  // all the feedback is sent.
  const readBodies = () => Promise.all(sent.map((request) => request.json()))
  await ixo.askSaveFeedback('1/2', 'nlp/f/entity/1', -1, 'entityMenu', 'cyberAttack')
  await ixo.askSaveFeedback('1/2', undefined, 1, 'cyberAttackPrompt', 'cyberAttack')
  // Rejected before anything is sent, which the list of just two bodies below confirms.
  await expect(ixo.askSaveFeedback('1/2', 'vulnerability/1', 1, 'entityMenu')).rejects.toThrow('unsupported')
  // An entity id decides the type: with one, the body says entity even though cyberAttack was
  // passed too; without one, the passed type is used.
  expect(await readBodies()).toEqual([
    { feedback: -1, feedbackOrigin: 'entityMenu', type: 'entity', entityId: 'nlp/f/entity/1' },
    { feedback: 1, feedbackOrigin: 'cyberAttackPrompt', type: 'cyberAttack' },
  ])
  // The slash in the entry id has to arrive encoded, or it would split the path.
  expect(new URL(sent[0]?.url ?? '').pathname).toMatch(/feedback\/1%2F2$/)
})

test('a story comes with its articles; one whose articles are gone is no story', async () => {
  // Gives back an entry for whatever id is asked, so at first no article is missing.
  const lookUp = vi.fn(async (ids: string[]) => ids.map((id) => makeEntry({ id })))
  const { ask } = await startServices('admin', ['meme'], { reader: { askLookupEntries: lookUp } })
  const meme = corvane.service('meme')

  const trending = await meme.askTrendingEntries('tech', 'en')
  // The raw entry is fetched from the cloud because the story id is taken from its first cluster.
  const [first]: EntryJson[] = await ask('/v3/entries/.mget', { method: 'POST', body: [trending[0]?.id] })
  const storyId = first?.clusters?.[0]?.id ?? ''
  const story = await meme.askMemeEntries(storyId)
  expect(story?.referenceEntry.id).toBe(first?.id)
  expect(story?.referenceEntry.getMeme()?.label).toBe(first?.title)
  expect(story?.relatedEntries.length).toBeGreaterThan(0)
  // The article that stands for the story must not be repeated among the related ones.
  expect(story?.relatedEntries).not.toContain(story?.referenceEntry)

  vi.spyOn(console, 'error').mockImplementation(() => {})
  // From here on the lookup answers with an entry nobody asked for, as if the story's own articles
  // were gone.
  lookUp.mockResolvedValue([makeEntry({ id: 'another' })])
  expect(await meme.askMemeEntries(storyId)).toBeUndefined()
  expect(await meme.askMemeEntries('topic/f/meme/nothing')).toBeUndefined()
  // Forgets the earlier calls but keeps the answer set above, so the last check counts from zero.
  lookUp.mockClear()
  expect(await meme.askTrendingEntries('tech', 'ja')).toEqual([])
  expect(lookUp).not.toHaveBeenCalled()
})

test('suggestions hold for a day, until one is answered, and never for somebody else', async () => {
  const cloud = await startServices('admin', ['suggestions', 'prompts'])
  const suggestions = corvane.service('suggestions')
  const [first, again] = await Promise.all([suggestions.askIxoSuggestions(), suggestions.askIxoSuggestions()])
  // The identity check shows that two simultaneous callers share one answer, not two equal ones.
  expect(again).toBe(first)
  expect(cloud.listRequests()).toEqual(['GET /v3/suggestions'])
  const { id = '', streamId = '' } = first[0] ?? {}

  const place = { streamId, activeTab: 'content' } as const
  const prompts = corvane.service('prompts')
  const preferences = corvane.service('preferences')
  // The layout sets the position: 12 with titles only, and 5 further down where no layout is
  // given.
  expect(await prompts.askIxoSuggestion({ ...place, layout: 'titleOnly' })).toMatchObject({
    id,
    position: 12,
  })
  // Dates are in milliseconds, with 86,400,000 to a day. Two days after the last suggestion none
  // is shown, after four days one is, so the pause ends somewhere between.
  preferences.setPreference('lastIxoSuggestionDate', Date.now() - 2 * 86_400_000)
  expect(await prompts.askIxoSuggestion(place)).toBeUndefined()
  preferences.setPreference('lastIxoSuggestionDate', Date.now() - 4 * 86_400_000)
  expect(await prompts.askIxoSuggestion(place)).toMatchObject({ id, position: 5 })
  expect(await prompts.askIxoSuggestion({ ...place, activeTab: 'priority' })).toBeUndefined()

  // The call is not awaited, so the test polls the cloud until the dismissed suggestion has left
  // its list.
  suggestions.askSaveSuggestionFeedback({ id, feedback: 'dismiss' })
  await vi.waitFor(async () => {
    const open = await cloud.ask('/v3/suggestions')
    expect(open.suggestions).toHaveLength(first.length - 1)
  })
  expect(await suggestions.askIxoSuggestions()).toHaveLength(first.length - 1)

  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await cloud.setFaults({ path: 'suggestions', status: 500 })
  await suggestions.askRefresh()
  // A failing cloud gives an empty list instead of an error. That list must not be kept, since the
  // next question after the fault is lifted has to bring the suggestions back.
  expect(await suggestions.askIxoSuggestions()).toEqual([])
  await cloud.setFaults()
  expect(await suggestions.askIxoSuggestions()).toHaveLength(first.length - 1)
})

test('the same keyword is asked for once', async () => {
  const { listRequests } = await startServices('admin', ['suggestions'])
  const suggestions = corvane.service('suggestions')
  const [found, same] = await Promise.all([
    suggestions.askAIFeedKeywordSuggestions('data & sci'),
    suggestions.askAIFeedKeywordSuggestions('data & sci'),
  ])
  expect(same).toBe(found)
  // The empty object matches whatever is second, so this fixes the number of results and the label
  // of the first.
  expect(await suggestions.askAIFeedKeywordSuggestions('science')).toMatchObject([
    { label: 'Data science' },
    {},
  ])
  expect(await suggestions.askLayerSuggestions([{ type: 'campaign' }])).toMatchObject([
    { label: 'Operation Wet Ink' },
  ])
  // One request for the two equal questions, one for "science" and one for the layer.
  expect(listRequests()).toHaveLength(3)
})
