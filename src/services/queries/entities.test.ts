/*
 * Checks how entities are looked up by id: in shared batches, with answers kept in `queryClient`,
 * and with errors that are not kept. Each test replaces the cloud with its own answers and then
 * calls `fetchEntities` or `enrichEntities`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeAnswers, fakeCloud, storeSession } from '../../core/base/fake-cloud.testing'
import { enrichEntities, fetchEntities } from './entities'
import { queryClient } from './query-client'

beforeEach(() => storeSession())

afterEach(() => {
  // The cache outlives a test, and the id "a" occurs in more than one, so a kept answer would
  // spare the next test its request.
  queryClient.clear()
  vi.unstubAllGlobals()
})

test('lookups of one task share requests of fifty ids, and their answers are kept', async () => {
  const sizes: number[] = []
  fakeCloud(async (request) => {
    const ids: string[] = await request.json()
    sizes.push(ids.length)
    return Response.json(ids.map((id) => (id === 'unknown' ? {} : { id, label: `Label ${id}` })))
  })
  const ids = Array.from({ length: 119 }, (_, index) => String(index))

  const [all, again] = await Promise.all([fetchEntities([...ids, 'unknown']), fetchEntities(ids)])
  expect(all.map(({ id }) => id)).toEqual(ids)
  expect(again).toEqual(all)
  expect(await enrichEntities([{ id: 'unknown' }, { text: 'tea' }, { id: '7' }])).toEqual([
    { id: 'unknown' },
    { text: 'tea' },
    { id: '7', label: 'Label 7' },
  ])
  // 119 ids and "unknown" make 120, hence 50, 50 and 20. The second lookup and `enrichEntities`
  // add no request, so even the missing entity is remembered.
  expect(sizes).toEqual([50, 50, 20])
})

test('a vulnerability has what the cloud leaves out, also when asked for with statistics', async () => {
  const id = 'vulnerability/m/entity/CVE-2024-1'
  const complete = { id, label: 'CVE-2024-1', type: 'vulnerability', enterpriseFeatures: ['IxoSecurity'] }
  // The batch answers without a label, the single request with "Leak", so the label reveals which
  // of the two was used.
  fakeAnswers({
    '/v3/entities/.mget': [{ id }],
    [`/v3/entities/${encodeURIComponent(id)}`]: { id, label: 'Leak' },
    '/v3/entities/unknown': new Response(''),
  })
  expect(await fetchEntities([id])).toEqual([complete])
  expect(await fetchEntities([id, 'unknown'], { withStats: true })).toEqual([{ ...complete, label: 'Leak' }])
})

test('an answer that cannot be read fails the lookup, and the next one asks again', async () => {
  for (const answer of [{}, [[]], [{ label: 'without an id' }]]) {
    fakeAnswers({ '/v3/entities/.mget': answer })
    await expect(fetchEntities(['a'])).rejects.toThrow('invalid entities response')
  }
  fakeAnswers({ '/v3/entities/.mget': [{ id: 'a' }] })
  expect(await fetchEntities(['a'])).toHaveLength(1)
})

test('a cloud that hangs is not waited for, and asked again the next time', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  fakeCloud(() => new Promise(() => {}))
  // The expectation is attached before the clock moves, or the rejection would occur with nobody
  // handling it.
  const lookup = expect(fetchEntities(['a'])).rejects.toThrow('No answer')
  await vi.advanceTimersByTimeAsync(10_000)
  await lookup
  fakeAnswers({ '/v3/entities/.mget': [{ id: 'a' }] })
  expect(await fetchEntities(['a'])).toHaveLength(1)
  vi.useRealTimers()
})
