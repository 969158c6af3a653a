import type { ErrorEvent } from '@sentry/browser'
import { afterEach, expect, test, vi } from 'vitest'
import { shouldSend } from './crash-reports'

afterEach(() => vi.unstubAllGlobals())

const timeout = new Error('request timed out')
const mistake = new TypeError('x is undefined')
const anonymous = { enterprise: undefined, userId: undefined }
const member = { enterprise: { askIsAdvancedPrivacyOn: async () => false }, userId: 'ada' }
const privateMember = { enterprise: { askIsAdvancedPrivacyOn: async () => true }, userId: 'ada' }

test.each([
  ['noise that a view reports itself', true, member, { tags: { section: 'list' } }, timeout],
  ['noise', false, member, {}, timeout],
  ['a mistake', true, member, {}, mistake],
  ['a mistake in a team with advanced privacy', false, privateMember, {}, mistake],
  ['a mistake before the services exist', false, anonymous, {}, mistake],
  ['what is always worth knowing', true, anonymous, { message: 'XHR Spam' }, undefined],
])('%s: %s', async (_, isSent, { enterprise, userId }, event, originalException) => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  vi.stubGlobal('corvane', { getUserId: () => userId, service: () => enterprise })
  expect(await shouldSend(event as ErrorEvent, { originalException })).toBe(isSent)
})

test('of the mistakes that nobody signed in has, one in ten is sent', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.09)
  expect(await shouldSend({} as ErrorEvent, { originalException: mistake })).toBe(true)
})
