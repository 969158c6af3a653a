/*
 * Checks that malformed answers from the cloud cost no more than their malformed parts. Most tests
 * start the services with a local cloud, use setFaults to put a chosen body in place of an answer,
 * and look at what a service makes of it. The last ones call the readers of tokens and parts
 * directly, without a cloud.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../local/cloud/start-services.testing'
import { readTokenAnswer, readTokens } from '../core/base/token-answer'
import { readParts } from '../model/ai/layer'

// Vitest calls a function returned from beforeEach as a cleanup, so void keeps the spy from being
// returned.
beforeEach(() => void vi.spyOn(console, 'log').mockReturnValue())
afterEach(() => {
  corvane.stop('the test is over')
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const folder = 'enterprise/halyard/category/harbour'

/** What the cloud answers, what a service is asked, and what it makes of the answer. */
const cases: [path: string, answer: unknown, ask: () => Promise<unknown>, made: unknown][] = [
  [
    '/v3/slack/users',
    [null, { id: 'U1' }, { name: {} }, { id: 2, name: 'ann' }],
    () => corvane.service('enterprise').askListSlackUsers(),
    [{ name: 'ann' }],
  ],
  [
    '/v3/slack/channels',
    [{ channelId: 'C1', channelName: null }, { channelName: 'ops' }],
    () => corvane.service('enterprise').askListSlackChannels(),
    [{ channelName: 'ops' }],
  ],
  [
    '/v3/subscriptions/collections',
    [{ collectionSubscriptions: [null, { id: 7 }, { id: folder }] }],
    () => corvane.service('enterprisecollections').askListSubscribedCollections(),
    [{ id: folder }],
  ],
  [
    '/v3/markers/counts',
    { unreadcounts: [null, { id: 'feed/a', count: '12' }, { id: 'feed/b', count: null, capped: 'no' }] },
    async () => [...(await corvane.service('reader').askRefreshUnreadCounts()).values()],
    [
      { id: 'feed/a', count: 12, capped: false },
      { id: 'feed/b', count: 0, capped: false },
    ],
  ],
  [
    '/v3/search/discovery',
    [null, { label: 'no id' }, { id: 'tech', label: {} }],
    () => corvane.service('ixo').askTopicAutocomplete('tech', 3),
    [{ id: 'tech' }],
  ],
  [
    '/v3/search/entities',
    { entities: [null, { id: 'a', label: 'Kelp', badges: {}, aliases: [null, 'Seaweed'], description: 7 }] },
    async () => (await corvane.service('ixo').askAutocompleteParts('kelp')).entities,
    [{ id: 'a', label: 'Kelp', aliases: ['Seaweed'] }],
  ],
  [
    '/v3/suggestions/keyword',
    { suggestions: [null, 'kelp', { text: 'seaweed', label: 7 }] },
    () => corvane.service('suggestions').askAIFeedKeywordSuggestions('kelp'),
    [{ text: 'seaweed' }],
  ],
  [
    '/v3/entities/heron',
    {
      relationships: { actors: [null, { entity: null }], malwares: 7 },
      stats: { graph: { '2024-03-04': '3' } },
    },
    () => corvane.service('insights').askIocEntityInfo('heron'),
    { relationships: { actors: [], malwares: [] }, graphData: [{ data: [{ count: 3 }] }] },
  ],
]

// In the first case four users come in and one is left: null, the one without a name and the one
// whose name is an object are dropped. Counts are converted instead, so '12' becomes 12 and null
// becomes 0.
test.each(cases)('what is sound in an odd answer of %s is used', async (path, answer, ask, made) => {
  const names = ['collections', 'enterprisecollections', 'insights', 'ixo', 'reader', 'suggestions'] as const
  const { setFaults } = await startServices('editor', [...names])
  // The anchors limit the odd answer to this one path. Status 200 matters, since the body has to
  // reach the reader as a success.
  await setFaults({ path: `^${path}$`, status: 200, body: JSON.stringify(answer) })
  // toMatchObject ignores additional properties but demands arrays of equal length, so an entry
  // that should have been dropped still fails the test.
  expect(await ask()).toMatchObject(made as object)
})

test('an answer without its list means that there is nothing, one with something else in its place fails', async () => {
  const { setFaults } = await startServices('editor', ['ixo'])
  // Used twice for the same path, so the later body has to take the place of the earlier one.
  const answer = (body: string) => setFaults({ path: '^/v3/search/entities$', status: 200, body })
  await answer('{"entities":null}')
  expect(await corvane.service('ixo').askAutocompleteParts('kelp')).toMatchObject({ entities: [] })
  // An object where the list belongs is not taken for an empty list: the caller gets an error
  // instead of a false nothing.
  await answer('{"entities":{}}')
  await expect(corvane.service('ixo').askAutocompleteParts('kelp')).rejects.toThrow(SyntaxError)
})

test('whatever is wrong with a profile, its owner is signed in', async () => {
  const { restart, setFaults } = await startServices('editor', [])
  const profile = {
    id: null,
    fullName: 7,
    picture: {},
    plan: null,
    enterpriseStatus: 'active',
    enterpriseRoles: 7,
  }
  await setFaults(
    { path: '^/v3/profile$', status: 200, body: JSON.stringify(profile) },
    { path: '^/v3/enterprise$', status: 200, body: '{"slackAuth":7,"supportContact":[null]}' },
  )
  // The first start has sound answers; only this one reads the odd profile and team. The user id
  // checked below can't come from that profile, whose id is null.
  await restart()
  expect(corvane.getUserId()).toBe('ada')
})

test.each([
  ['7200', 2],
  [null, 1],
])('a token that lasts %j seconds lasts %i hours', (expires_in, hours) => {
  const { tandroExpirationTime } = readTokens(readTokenAnswer({ access_token: 'token', expires_in }))
  // There are 3,600,000 milliseconds in an hour, so the text '7200' gives 2, and a missing
  // duration counts as one hour. Rounding absorbs the moment that passes between reading the token
  // and this line.
  expect(Math.round((tandroExpirationTime - Date.now()) / 3_600_000)).toBe(hours)
})

test('whoever joins a team keeps what the answer lacks, and stays signed in', () => {
  const old = {
    tandroId: 'ada',
    tandroToken: 'old',
    tandroRefreshToken: 'r',
    tandroExpirationTime: 1,
    plan: 'pro',
  }
  // The new access token replaces the old one, while the null refresh token and the absent plan
  // are taken from `old`.
  const joined = readTokens(readTokenAnswer({ access_token: 'new', refresh_token: null }), old)
  expect(joined).toMatchObject({ tandroToken: 'new', tandroRefreshToken: 'r', plan: 'pro' })
})

test('an odd value deep in lists within lists does not hold up the app', () => {
  let part: object = { id: 7 }
  // Wraps the part, whose id is a number, in 24 lists. If reading took twice the work at each
  // level, that would make about 16.8 million reads; the outermost part still has to come back.
  for (let level = 0; level < 24; level++) part = { causes: [part] }
  expect(readParts([part])).toHaveLength(1)
})
