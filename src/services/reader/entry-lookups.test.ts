/*
 * Follows single articles through the three ways to look them up, and checks both what comes back
 * and what is sent. The first read makes one article known, which the later steps expect to get
 * back as the same object.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startReader } from './start-reader.testing'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('single articles are asked for when they are not known yet, many at a time, or by their address', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries('user/tomas/category/reading', {}, 3)
  const [entry] = entries
  if (!entry) throw new Error('no articles')

  // Emptied so that the next check proves that a known article causes no request.
  cloud.sent.length = 0
  expect(await reader.askLookupEntry(entry.id)).toBe(entry)
  expect(cloud.sent).toEqual([])
  await expect(reader.askLookupEntry('unknown/1')).rejects.toThrow('Article not found')

  // The cloud refuses requests for more than a thousand articles.
  const ids = [entry.id, ...Array.from({ length: 1000 }, (_, place) => `unknown/${place}`)]
  // These are 1001 ids. The known one stands first, so it is within the thousand that are sent.
  expect(await reader.askLookupEntries(ids)).toEqual([entry])
  await expect(reader.askLookupEntries(['unknown/1'])).rejects.toThrow('Article not found')

  const address = entry.getBestLink({ fallback: true })
  expect(await reader.askLookupEntryByUrl(`${address}#comments`)).toBe(entry)
  // The fragment has been cut off before sending.
  expect(await cloud.sent.at(-1)?.json()).toEqual({ alternate: [{ href: address }] })
  // A damaged answer has to fail in the processing step, with a different message from that of a
  // failed request.
  await cloud.setFaults({ path: '^/v3/entries$', cut: true })
  await expect(reader.askLookupEntryByUrl(address)).rejects.toThrow('Failed to process content')
})
