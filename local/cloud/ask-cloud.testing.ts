import { createCloud } from './cloud.ts'
import type { OpenedWorld } from './resources/local.ts'
import type { StreamAnswer } from './stream-answers.ts'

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

/** A world of its own, as its admin sees it; `as` asks for somebody else. */
export async function openReader() {
  const cloud = createCloud()
  const { sessions, cookie } = await openWorld(cloud)
  const as = (who: keyof typeof sessions) => (path: string, method?: string, body?: unknown) =>
    ask(cloud, sessions[who].tandroToken, path, method, body)
  const request = as('admin')
  const read = async (streamId: string, query = ''): Promise<StreamAnswer> =>
    (await request(`/v3/streams/contents?streamId=${encodeURIComponent(streamId)}${query}`)).body
  const countUnread = async (streamId: string): Promise<number | undefined> => {
    const { unreadcounts } = (await request('/v3/markers/counts')).body
    return unreadcounts.find(({ id }: { id: string }) => id === streamId)?.count
  }
  /** What a page says to somebody who has filled in its form. */
  const page = async (path: string, form: Record<string, string>) => {
    const body = new URLSearchParams(form)
    const answer = await cloud.request(`${origin}/cloud${path}`, {
      method: 'POST',
      headers: { Cookie: cookie },
      body,
    })
    return answer.text()
  }
  return { as, request, read, countUnread, page }
}
