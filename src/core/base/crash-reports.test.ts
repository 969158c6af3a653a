/*
 * Checks which crash reports leave the device and what is cut out of them before they do. The
 * tests call the filters of `crash-reports` directly instead of starting the crash client, and put
 * a fake container in the global `corvane` to decide who is signed in and whether the team has
 * advanced privacy. `Math.random` is pinned wherever the sampling of reports could change a
 * result.
 */
import type { ErrorEvent } from '@sentry/browser'
import { afterEach, expect, test, vi } from 'vitest'
import { cutReport, cutStep, holdBackTraces, shouldSend } from './crash-reports'
import { fakeServices } from './fake-services.testing'

afterEach(() => vi.unstubAllGlobals())

const timeout = new Error('request timed out')
const mistake = new TypeError('x is undefined')
const nobody = { userId: undefined, isPrivate: false }
const member = { userId: 'ada', isPrivate: false }
const privateMember = { userId: 'ada', isPrivate: true }

// The columns are title, expected result, user, event and exception. The first two rows share the
// same timeout: a `section` tag is looked at before the noise check, so only the tagged one is
// sent.
test.each([
  ['noise that a view reports itself', true, member, { tags: { section: 'list' } }, timeout],
  ['noise', false, member, {}, timeout],
  ['a mistake', true, member, {}, mistake],
  ['a mistake in a team with advanced privacy', false, privateMember, {}, mistake],
  ['a mistake that nobody signed in has', false, nobody, {}, mistake],
  ['what is always worth knowing', true, nobody, { message: 'XHR Spam' }, undefined],
])('%s: %s', async (_, isSent, { userId, isPrivate }, event, originalException) => {
  // 0.5 is not below the limit of 0.1, so whatever is left to the draw is dropped. "XHR Spam" must
  // therefore be accepted before it.
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  fakeServices({ enterprise: { askIsAdvancedPrivacyOn: async () => isPrivate } }, { getUserId: () => userId })
  expect(await shouldSend(event as ErrorEvent, { originalException })).toBe(isSent)
})

test('reports tell neither what somebody reads and searches for nor the key of an invitation', () => {
  const cloud = 'https://cloud.test'
  const data = {
    'url.full': `${cloud}/v3/enterprise/invite/secret?ct=a`,
    'url.path': '/v3/enterprise/invite/secret',
    'url.query': 'streamId=feed/a',
    url: 'https://pictures.test/feed-a.png',
    type: 'fetch',
    duration: 4,
  }
  // `toEqual` treats a property that is undefined like a missing one, which is how `url.query`
  // disappears. The picture's address keeps only its host, because its path does not start with
  // `/v3/`.
  expect(cutStep({ data }).data).toEqual({
    'url.full': `${cloud}/v3/enterprise`,
    'url.path': '/v3/enterprise',
    url: 'https://pictures.test',
    type: 'fetch',
    duration: 4,
  })

  const lost = { message: 'feed/https://a.test did not load', value: 'Failed to add feed/https://a.test' }
  const errors = [
    lost.value,
    'Folder not found. id=user/ada/category/Slow news',
    'Mute Filter not found. id=user%2Fada%2Fcategory%2Fglobal.all text Slow news',
    `Unexpected token 'S', ..."title": Slow news"... is not valid JSON`,
    'JSON Parse error: Unexpected identifier "news"',
    'not in your team: ada@a.test',
  ]
  const steps = [
    { category: 'ui.click', message: 'button[aria-label="Follow a.test"]' },
    { category: 'console', message: lost.message, data: { arguments: [{ recentSearches: 'a.test' }] } },
  ]
  const report: ErrorEvent = {
    type: undefined,
    message: lost.message,
    exception: { values: errors.map((value) => ({ value })) },
    extra: { arguments: ['a.test'], __serialized__: { title: 'Slow news' } },
    breadcrumbs: steps.map(cutStep),
  }
  const sent = JSON.stringify(cutReport(report))
  // Searching the serialized report covers every field at once, including the breadcrumbs.
  expect(sent).not.toMatch(/a\.test|news/)
  // The harmless words must survive, or a report with all its texts emptied would pass too.
  expect(sent).toContain('… did not load')
  expect(sent).toContain('Mute Filter not found.')
})

test.each([true, false])(
  'traces of a team stay here when its advanced privacy is on: %s',
  async (isPrivate) => {
    fakeServices({ enterprise: { askIsAdvancedPrivacyOn: async () => isPrivate } })
    const send = vi.fn(async () => ({}))
    const transport = holdBackTraces({ send, flush: async () => true })
    for (const type of ['span', 'event'] as const) await transport.send([{}, [[{ type }, {}]]] as never)
    // The event passes both times; only the span depends on the team's wish.
    expect(send).toHaveBeenCalledTimes(isPrivate ? 1 : 2)
  },
)

test('one in ten of the mistakes is sent that happen before the container or its services exist', async () => {
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.09)
  // `afterEach` has removed the global, so there is no container at this point. 0.09 is just below
  // the limit.
  expect(await shouldSend({} as ErrorEvent, { originalException: mistake })).toBe(true)
  fakeServices({}, { getUserId: () => undefined, service: () => undefined })
  expect(await shouldSend({} as ErrorEvent, { originalException: mistake })).toBe(true)
  random.mockReturnValue(0.5)
  expect(await shouldSend({} as ErrorEvent, { originalException: mistake })).toBe(false)
})
