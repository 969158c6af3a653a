import { vi } from 'vitest'
import { serviceTable } from '../../src/app/services'
import { createServiceContainer } from '../../src/core/base/service-container'
import { settings } from '../../src/core/base/settings'
import type { Fault } from './faults.ts'
import { keepSession } from './keep-session.ts'
import type { OpenedWorld } from './resources/local.ts'

/**
 * For tests in Chromium: starts all services as somebody of the local cloud's cast, in a world of their own. They ask
 * the cloud that is served beside the test's page.
 */
export async function startInBrowser(member?: keyof OpenedWorld['sessions']) {
  const cloudBase = `${location.origin}/cloud`
  Object.assign(settings, { cloudBase, mlBase: cloudBase })
  const answer = await fetch(`${cloudBase}/local/worlds`, { method: 'POST' })
  const { sessions }: OpenedWorld = await answer.json()

  globalThis.standIns = { ...globalThis.standIns, Theme: { setTheme: async () => ({ theme: 'white' }) } }
  await keepSession(member && sessions[member])
  globalThis.corvane = createServiceContainer(serviceTable)
  await corvane.askSyncIdentity()
  if (corvane.isOffline()) throw new Error('The services did not start; the console says why')

  const ask = async (path: string, method = 'GET', body?: unknown) => {
    const answer = await fetch(`${cloudBase}${path}`, {
      method,
      headers: { Authorization: `Bearer ${sessions[member ?? 'admin'].tandroToken}` },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    const text = await answer.text()
    if (!answer.ok) throw new Error(`${method} ${path}: ${text}`)
    return text && JSON.parse(text)
  }
  return {
    /** Asks the cloud itself, to see what has arrived there. */
    ask,
    /** Makes the cloud misbehave; without rules it is well again. */
    setFaults: (...faults: Fault[]) => ask('/local/faults', 'PUT', faults),
    stop() {
      const log = vi.spyOn(console, 'log').mockReturnValue()
      corvane.stop('the test has ended')
      log.mockRestore()
    },
  }
}
