import type { Fault } from './faults.ts'
import type { OpenedWorld } from './resources/local.ts'

export type Member = keyof OpenedWorld['sessions']

interface AskOptions {
  as?: Member
  method?: string
  body?: unknown
}

/** For tests of the app: what they ask the cloud themselves, beside it. */
export function askBeside(
  request: (path: string, init: RequestInit) => Response | Promise<Response>,
  sessions: OpenedWorld['sessions'],
  member: Member = 'admin',
) {
  /** To see what has arrived there. */
  async function ask(path: string, { as = member, method = 'GET', body }: AskOptions = {}) {
    const answer = await request(path, {
      method,
      headers: { Authorization: `Bearer ${sessions[as].tandroToken}`, 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    const text = await answer.text()
    if (!answer.ok) throw new Error(`${method} ${path}: ${text}`)
    return text && JSON.parse(text)
  }
  return {
    ask,
    /** Makes the cloud misbehave; without rules it is well again. */
    setFaults: (...faults: Fault[]): Promise<unknown> =>
      ask('/local/faults', { method: 'PUT', body: faults }),
  }
}
