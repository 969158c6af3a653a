import type { createCloud } from './cloud.ts'
import type { OpenedWorld } from './resources/local.ts'

/** How tests talk to a cloud of their own, without a server. */

export type Cloud = ReturnType<typeof createCloud>

export const origin = 'http://127.0.0.1:4600'

export async function openWorld(cloud: Cloud) {
  const answer = await cloud.request(`${origin}/cloud/local/worlds`, { method: 'POST' })
  const world: OpenedWorld = await answer.json()
  return { ...world, cookie: answer.headers.get('Set-Cookie')?.split(';')[0] ?? '' }
}

/** Status and body of a request with a token. */
export async function ask(cloud: Cloud, token: string, path: string, method = 'GET', body?: unknown) {
  const answer = await cloud.request(`${origin}/cloud${path}`, {
    method,
    headers: { Authorization: `Bearer ${token}` },
    body: body === undefined ? undefined : JSON.stringify(body),
  })
  const text = await answer.text()
  return { status: answer.status, body: text && JSON.parse(text) }
}
