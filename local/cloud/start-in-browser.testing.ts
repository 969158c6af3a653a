import { vi } from 'vitest'
import { serviceTable } from '../../src/app/services'
import { createServiceContainer } from '../../src/core/base/service-container'
import { settings } from '../../src/core/base/settings'
import { askBeside, type Member } from './ask-beside.ts'
import { keepSession } from './keep-session.ts'
import type { OpenedWorld } from './resources/local.ts'

/**
 * For tests in Chromium: starts all services as somebody of the local cloud's cast, in a world of their own. They ask
 * the cloud that is served beside the test's page.
 */
export async function startInBrowser(member?: Member) {
  const cloudBase = `${location.origin}/cloud`
  settings.cloudBase = cloudBase
  const answer = await fetch(`${cloudBase}/local/worlds`, { method: 'POST' })
  const { sessions }: OpenedWorld = await answer.json()

  globalThis.standIns = { ...globalThis.standIns, Theme: { setTheme: async () => ({ theme: 'white' }) } }
  await keepSession(member && sessions[member])
  globalThis.corvane = createServiceContainer(serviceTable)
  await corvane.askSyncIdentity()
  if (corvane.isOffline()) throw new Error('The services did not start; the console says why')

  return {
    ...askBeside((path, init) => fetch(`${cloudBase}${path}`, init), sessions, member),
    stop() {
      const log = vi.spyOn(console, 'log').mockReturnValue()
      corvane.stop('the test has ended')
      log.mockRestore()
    },
  }
}
