import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeAnswers, renewWith, storeSession } from './fake-cloud.testing'
import { fetchIdentityContext } from './identity'

beforeEach(() => void vi.spyOn(console, 'warn').mockReturnValue())
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('a changed plan renews the session, except right after signing in', async () => {
  fakeAnswers({ '/v3/profile': { id: 'ada', plan: 'team' } })
  await storeSession({ plan: 'pro' })
  renewWith({ plan: 'team' })
  expect(await fetchIdentityContext({ renewSession: false })).toMatchObject({ userId: 'ada', plan: 'pro' })
  expect(await fetchIdentityContext()).toMatchObject({ userId: 'ada', plan: 'team' })
})

test('the team is asked for only by its members', async () => {
  const answers: Record<string, unknown> = {
    '/v3/profile': { id: 'ada', plan: 'pro', enterpriseStatus: '' },
    '/v3/enterprise': { isAdvancedPrivacyEnabled: true },
  }
  const sent = fakeAnswers(answers)
  await storeSession()
  expect((await fetchIdentityContext()).enterprise).toBeUndefined()
  expect(sent).toHaveLength(2)

  answers['/v3/profile'] = { id: 'ada', plan: 'pro', enterpriseStatus: 'active' }
  expect((await fetchIdentityContext()).enterprise).toEqual({ isAdvancedPrivacyEnabled: true })
})

test('fails when the cloud leaves something out', async () => {
  await storeSession()
  fakeAnswers({ '/v3/profile': Response.json(null) })
  await expect(fetchIdentityContext()).rejects.toThrow('no profile')
  fakeAnswers({ '/v3/profile': { id: 'ada', plan: 'pro' }, '/v3/preferences': Response.json(null) })
  await expect(fetchIdentityContext()).rejects.toThrow('no preferences')
})
