import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test.each([
  ['saved', 200],
  ['not saved, for the cloud has refused it,', 500],
])('a change that is %s does not land in the account of who signs in next', async (_, status) => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  const cloud = await startServices('admin', ['preferences'])
  const { admin, viewer } = cloud.sessions
  await cloud.setFaults({ method: 'POST', path: '^/v3/preferences$', status, body: '{}' })

  corvane.service('preferences').setPreference('scroll.mobile', 'paged')
  await corvane.askLoginWithSession(viewer)
  expect(corvane.getUserId()).toBe(viewer.tandroId)
  const saves = cloud.sent.filter(({ method }) => method === 'POST')
  expect(saves.map(({ headers }) => headers.get('Authorization'))).toEqual([`Bearer ${admin.tandroToken}`])
})
