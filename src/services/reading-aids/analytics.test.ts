import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('a count is sent once, and whoever counts never hears of a failure', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  const cloud = await startServices('loner', ['analytics'])
  await cloud.setFaults({ path: '/dailycounter/', status: 500 })
  corvane.service('analytics').incrementDashboardEvent('REDDIT:clicks')
  await expect.poll(() => warn.mock.calls.length).toBe(1)
  expect(cloud.listRequests()).toEqual(['POST /v3/dailycounter/REDDIT:clicks'])
})
