/*
 * Checks that notes and feedback end up the same in the cloud and on the article, above all when
 * answers are lost, late or refused. Each test starts with one loaded article, sets faults in the
 * test cloud, and then compares the article with what the cloud returns when asked directly. The
 * faults stay until they are replaced, so tests clear them before a step that has to succeed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { JSONEntry } from '../../model/entry/entry'
import { startReader } from './start-reader.testing'

const highlight = { text: 'sea', start: 4, end: 7, version: 2 }

let cloud: Awaited<ReturnType<typeof startReader>>
let entry: JSONEntry

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  cloud = await startReader('admin')
  const { entries } = await corvane.service('reader').askMoreEntries('user/mira/category/kitchen', {}, 1)
  entry = entries[0] as JSONEntry
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * Goes past the reader, so it shows what is stored even when the article in the app says something
 * else.
 */
async function readFromCloud(): Promise<JSONEntry['jsonInfo']> {
  const [json] = await cloud.ask(`/v3/entries/${encodeURIComponent(entry.id)}`)
  return json
}

test('a note is written, changed and deleted in the cloud and on the article', async () => {
  const reader = corvane.service('reader')
  await reader.askAddAnnotation(entry, { comment: 'Salt', highlight })
  const [note] = entry.listAnnotations()
  expect(note).toMatchObject({ comment: 'Salt', highlight, authorUser: { userId: 'mira' } })
  const id = note?.id ?? ''
  await reader.askUpdateAnnotation(entry.id, id, { comment: 'Pepper', highlight })
  expect((await readFromCloud()).annotations).toMatchObject([{ id, comment: 'Pepper' }])
  expect(entry.lookupAnnotation(id)?.comment).toBe('Pepper')

  await cloud.setFaults({ method: 'DELETE', path: '^/v3/annotations', lost: true })
  // The answer is lost, so the app keeps the note although the cloud may have deleted it. The
  // second attempt must succeed even if there is nothing left to delete.
  await expect(reader.askDeleteAnnotation(entry.id, id)).rejects.toThrow()
  await cloud.setFaults()
  await reader.askDeleteAnnotation(entry.id, id)
  expect([entry.listAnnotations(), (await readFromCloud()).annotations]).toEqual([[], []])
})

// Neither fault may count as a refusal, because after a refusal the app does not search for the
// note.
test.each([
  ['after a silence', { status: 504 }],
  ['with the connection', {}],
])('a note whose answer was lost %s is there once, also when it is sent again', async (_, fault) => {
  const reader = corvane.service('reader')
  await cloud.setFaults({ path: '^/v3/annotations$', lost: true, ...fault })
  // Resolves although the answer is lost: the search finds the stored note and uses it in place of
  // the answer.
  await reader.askAddAnnotation(entry, { comment: 'Salt' })
  expect(entry.listAnnotations()).toMatchObject([{ comment: 'Salt' }])

  // All other requests fail, too.
  await cloud.setFaults({ path: '^/v3/annotations$', lost: true, ...fault }, { path: '', status: 500 })
  cloud.sent.length = 0
  // The search fails as well this time, so the caller gets the error and the reader remembers the
  // note as lost.
  await expect(reader.askAddAnnotation(entry, { comment: 'Pepper' })).rejects.toThrow()
  expect(cloud.listRequests()[0]).toBe('POST /v3/annotations')
  // A note whose fate is unknown is not shown; only "Salt" is there.
  expect(entry.listAnnotations()).toHaveLength(1)

  await cloud.setFaults()
  // Browsers repeat a request themselves when the connection breaks.
  await cloud.ask('/v3/annotations', { method: 'POST', body: { comment: 'Pepper', entryId: entry.id } })
  // The cloud now holds "Pepper" twice, from the lost request and from the direct one. Saving
  // again adopts one of them, sends no third and deletes the other.
  await reader.askAddAnnotation(entry, { comment: 'Pepper' })
  // Polled because the copy is deleted in the background, after the save has already resolved.
  await expect
    .poll(async () => (await readFromCloud()).annotations?.map(({ comment }) => comment))
    .toEqual(['Salt', 'Pepper'])
  expect(entry.listAnnotations()).toHaveLength(2)
})

test('a note whose answer comes after somebody else has signed in is not on their article', async () => {
  const reader = corvane.service('reader')
  await cloud.setFaults({ method: 'POST', path: '^/v3/annotations$', delay: 500 })
  const writing = reader.askAddAnnotation(entry, { comment: 'Salt' })
  // The request has to be on its way before the user changes, or it would not belong to the first
  // user.
  await vi.waitFor(() => expect(cloud.listRequests()).toContain('POST /v3/annotations'))
  await corvane.askLoginWithSession(cloud.sessions.editor)
  const theirs = await reader.askLookupEntry(entry.id)
  await writing
  // The note is stored for its author all the same; only the article object of the new user stays
  // without it.
  expect((await readFromCloud()).annotations).toHaveLength(1)
  expect(theirs.listAnnotations()).toEqual([])
})

test('feedback shows at once, and goes when the cloud does not take it', async () => {
  const reader = corvane.service('reader')
  const feedback = { type: 'less-like-this', reason: 'old', description: 'Seen before' }
  await reader.askSaveEntryFeedback(entry.id, feedback)
  expect((await readFromCloud()).feedback).toMatchObject({ reason: 'old' })
  await cloud.setFaults({ path: '^/v3/entries/feedback', status: 500 })
  await expect(reader.askDeleteEntryFeedback(entry.id)).rejects.toThrow()
  // The failed deletion brings back what was there before, without the type, which is sent to the
  // cloud but not kept on the article.
  expect(entry.getFeedback()).toEqual({ reason: 'old', description: 'Seen before' })
  // Without a type the call is rejected before anything is shown or sent.
  await expect(reader.askSaveEntryFeedback(entry.id, { reason: 'old' })).rejects.toThrow('Missing required')
})
