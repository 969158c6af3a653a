import type { ErrorEvent } from '@sentry/browser'
import { afterEach, expect, test, vi } from 'vitest'
import { shouldSend } from './crash-reports'
import { fakeServices } from './fake-services.testing'

afterEach(() => vi.unstubAllGlobals())

const timeout = new Error('request timed out')
const mistake = new TypeError('x is undefined')
const nobody = { userId: undefined, isPrivate: false }
const member = { userId: 'ada', isPrivate: false }
const privateMember = { userId: 'ada', isPrivate: true }

test.each([
  ['noise that a view reports itself', true, member, { tags: { section: 'list' } }, timeout],
  ['noise', false, member, {}, timeout],
  ['a mistake', true, member, {}, mistake],
  ['a mistake in a team with advanced privacy', false, privateMember, {}, mistake],
  ['a mistake that nobody signed in has', false, nobody, {}, mistake],
  ['what is always worth knowing', true, nobody, { message: 'XHR Spam' }, undefined],
])('%s: %s', async (_, isSent, { userId, isPrivate }, event, originalException) => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  fakeServices({ enterprise: { askIsAdvancedPrivacyOn: async () => isPrivate } }, { getUserId: () => userId })
  expect(await shouldSend(event as ErrorEvent, { originalException })).toBe(isSent)
})

test('one in ten of the mistakes is sent that happen before the container or its services exist', async () => {
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.09)
  expect(await shouldSend({} as ErrorEvent, { originalException: mistake })).toBe(true)
  fakeServices({}, { getUserId: () => undefined, service: () => undefined })
  expect(await shouldSend({} as ErrorEvent, { originalException: mistake })).toBe(true)
  random.mockReturnValue(0.5)
  expect(await shouldSend({} as ErrorEvent, { originalException: mistake })).toBe(false)
})
