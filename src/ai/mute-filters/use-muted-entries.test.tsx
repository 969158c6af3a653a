/*
 * Drives `useMutedEntries` with a fake reader whose pages are queued in advance. The calls it
 * receives show when the hook goes on to the next page and when it stops.
 */
import { expect, test, vi } from 'vitest'
import { renderHook } from 'vitest-browser-react'
import { fakeServices } from '../../core/base/fake-services.testing'
import { useMutedEntries } from './use-muted-entries'

const pageOf = (count: number, continuation?: string) => ({
  entries: Array.from({ length: count }, (_, index) => ({ id: `${continuation}${index}` })),
  continuation,
})

test('pages are asked for until there are enough, and no longer once something else is wanted', async () => {
  const askMutePreview = vi.fn()
  fakeServices({ reader: { askMutePreview } })
  // The first 5 entries are too few, so page 'a' is followed. That makes 35, of which the hook
  // keeps 20.
  askMutePreview.mockResolvedValueOnce(pageOf(5, 'a')).mockResolvedValueOnce(pageOf(30, 'b'))
  const query = { streamId: 'cities', term: { text: '"their “smart” meters"' } }
  const { rerender, result } = await renderHook((salience?: 'about') =>
    useMutedEntries({ ...query, salience }, 20),
  )
  await expect.poll(() => result.current.answer?.length).toBe(20)
  // The first argument, the query itself, is left out. The straight quotes around the phrase are
  // gone, while the curly ones inside it stay.
  expect(askMutePreview.mock.calls.map(([, ...rest]) => rest)).toEqual([
    ['their “smart” meters', 20, undefined],
    ['their “smart” meters', 20, 'a'],
  ])

  // Holds back the third answer, so that the query can change while it is pending.
  let answerLate = (_page: object) => {}
  askMutePreview.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
  await rerender('about')
  askMutePreview.mockResolvedValueOnce(pageOf(1))
  await rerender()
  await expect.poll(() => result.current.answer?.length).toBe(1)
  answerLate(pageOf(5, 'c'))
  await Promise.resolve()
  // Two calls for the first query and one for each change make 4. The late page has a
  // continuation, but its turn is over, so there is no fifth call.
  expect(askMutePreview).toHaveBeenCalledTimes(4)
  expect(result.current.answer).toHaveLength(1)
})
