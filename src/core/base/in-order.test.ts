import { afterEach, expect, test, vi } from 'vitest'
import { fakeServices } from './fake-services.testing'
import { inOrder } from './in-order'

let userId = 'ada'
fakeServices({}, { getUserId: () => userId })

afterEach(() => {
  userId = 'ada'
})

test('two quick taps on a toggle: the second one finds what the first has done, also when that failed', async () => {
  let isSaved = false
  const toggle = () =>
    inOrder('board:b', async () => {
      const wanted = !isSaved
      await Promise.resolve()
      isSaved = wanted
      return wanted
    })
  expect(await Promise.all([toggle(), toggle(), toggle()])).toEqual([true, false, true])

  const failed = inOrder('board:b', () => Promise.reject(new Error('refused')))
  const next = toggle()
  await expect(failed).rejects.toThrow('refused')
  expect(await next).toBe(false)
})

test('changes of different things do not wait for each other', async () => {
  void inOrder('board:hangs', () => new Promise(() => {}))
  expect(await inOrder('board:other', async () => 'done')).toBe('done')
})

test("a change that waited never reaches the next user's account", async () => {
  const first = inOrder('board:b', async () => 'saved')
  const change = vi.fn()
  const second = inOrder('board:b', change)
  userId = 'bob'
  // A change that has been called may still wait for its turn.
  await expect(first).rejects.toThrow()
  await expect(second).rejects.toThrow()
  expect(change).not.toHaveBeenCalled()
  expect(await inOrder('board:b', async () => 'saved')).toBe('saved')
})
