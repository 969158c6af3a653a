import { expect, test, vi } from 'vitest'
import { inFlightPromise } from './in-flight'

test('callers share the request under way, also its failure; the next call tries again', async () => {
  const start = vi.fn().mockRejectedValueOnce(new Error('down')).mockResolvedValue('list')
  const ask = (force = false) => inFlightPromise('Lists', 'askList', start, { force })

  const answers = await Promise.allSettled([ask(), ask()])
  expect(answers.map(({ status }) => status)).toEqual(['rejected', 'rejected'])
  expect(start).toHaveBeenCalledTimes(1)

  expect(await Promise.all([ask(), ask()])).toEqual(['list', 'list'])
  expect(start).toHaveBeenCalledTimes(2)

  await Promise.all([ask(), ask(true)])
  expect(start).toHaveBeenCalledTimes(4)
})
