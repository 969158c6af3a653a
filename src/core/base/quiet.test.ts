/*
 * Checks that `untilQuiet` waits for a failing request as well as for one that another's answer
 * starts.
 */
import { expect, test } from 'vitest'
import { countRequest, untilQuiet } from './quiet'

test('it is quiet when every answer has come or failed, and whatever that has led to', async () => {
  const ended: string[] = []
  const request = (name: string, end: () => unknown) =>
    countRequest(new Promise((resolve) => setTimeout(resolve, 20)).then(end)).finally(() => ended.push(name))
  void request('folders', () => request('articles', () => undefined))
  // Without this `catch`, the expected failure would surface as an unhandled rejection.
  request('counts', () => Promise.reject(new Error('No connection'))).catch(() => undefined)
  await untilQuiet()
  expect(ended.toSorted()).toEqual(['articles', 'counts', 'folders'])
})
