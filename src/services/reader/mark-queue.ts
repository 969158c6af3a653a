import { isRefusal } from '../../core/base/http'
import { inOrder } from '../../core/base/in-order'
import { jsonLocalStorage } from '../../core/base/json-local-storage'
import { sleep } from '../../model/time/sleep'

const SEND_DELAY = 1500
const RETRY_DELAY = 30_000
const MOST_WAITING = 20
/** For how long others wait until the cloud knows what has been read. */
const PATIENCE = 2000

/** Tells the cloud that these articles have been read, in that stream, or that they are kept unread. */
type Send = (entryIds: string[], contextStream?: string) => Promise<unknown>

/**
 * Articles that one account has read, or keeps unread, while the cloud doesn't know it yet. They go out together, soon
 * after the last one, and lie in the web storage until the cloud has taken them: a lost connection or a killed app loses
 * nothing.
 */
export class MarkQueue {
  private readonly userId?: string
  private readonly send: Send
  private readonly storageKey: string
  private readonly waiting: Set<string>
  /** Those of the waiting that were never sent. */
  private readonly fresh = new Set<string>()
  private readonly underWay = new Map<Set<string>, Promise<void>>()
  private contextStream?: string
  private timer?: ReturnType<typeof setTimeout>
  private patience = Promise.resolve()

  constructor(name: string, userId: string | undefined, send: Send) {
    this.userId = userId
    this.send = send
    this.storageKey = `${name}/${userId}`
    const stored = userId && jsonLocalStorage.get(this.storageKey)
    this.waiting = new Set(Array.isArray(stored) ? stored.filter((id) => typeof id === 'string') : [])
  }

  list(): string[] {
    return [...this.underWay.keys(), this.waiting].flatMap((ids) => [...ids])
  }

  has(entryId: string): boolean {
    return this.waiting.has(entryId) || [...this.underWay.keys()].some((ids) => ids.has(entryId))
  }

  add(entryIds: string[], contextStream?: string) {
    if (!this.userId || entryIds.length === 0) return
    for (const id of entryIds.filter((id) => !this.has(id))) {
      this.waiting.add(id)
      this.fresh.add(id)
    }
    this.contextStream = contextStream
    this.store()
    this.flushAfter(this.fresh.size > MOST_WAITING ? 0 : SEND_DELAY)
  }

  /** Forgets an article. Answers whether the cloud can't have heard of it. */
  remove(entryId: string): boolean {
    if (!this.has(entryId)) return false
    for (const ids of this.underWay.keys()) ids.delete(entryId)
    this.waiting.delete(entryId)
    this.store()
    return this.fresh.delete(entryId)
  }

  /** The cloud may have heard of these articles already. */
  markAsSent(entryIds: string[]) {
    for (const id of entryIds) this.fresh.delete(id)
  }

  /** Whether the cloud may have heard of some that wait: the answer was lost, or the app was killed. */
  isUnsure(): boolean {
    return this.waiting.size > this.fresh.size
  }

  /** Waits for all that is under way. Fails only with what the cloud has refused: all else goes out later. */
  async flush(): Promise<void> {
    clearTimeout(this.timer)
    if (this.waiting.size > 0 && this.userId === corvane.getUserId()) this.start()
    await Promise.all(this.underWay.values())
  }

  /** As `flush`, but a request that takes long holds nobody up, nor those who come later. */
  async flushInTime(): Promise<void> {
    const end = this.flush()
    const isLate = await Promise.race([end.then(() => false), this.patience.then(() => true)])
    if (isLate) end.catch(tellRefusal)
  }

  private start() {
    this.patience = sleep(PATIENCE)
    const ids = new Set(this.waiting)
    this.waiting.clear()
    this.fresh.clear()
    const end = this.deliver(ids, this.contextStream).finally(() => {
      this.underWay.delete(ids)
      this.store()
    })
    this.underWay.set(ids, end)
  }

  private async deliver(ids: Set<string>, contextStream?: string) {
    const entryIds = [...ids]
    try {
      await inOrder(entryIds.map(readStateOf), () => this.send(entryIds, contextStream))
    } catch (error) {
      if (isRefusal(error)) throw error
      console.warn('[reader] read markers wait for a better connection', error)
      for (const id of ids) this.waiting.add(id)
      this.flushAfter(RETRY_DELAY)
    }
  }

  private flushAfter(delay: number) {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.flush().catch(tellRefusal), delay)
  }

  private store() {
    const ids = this.list()
    if (ids.length > 0) jsonLocalStorage.set(this.storageKey, ids)
    else jsonLocalStorage.remove(this.storageKey)
  }
}

/** The subject for `inOrder` under which an article becomes read or unread. */
export function readStateOf(entryId: string) {
  return `read:${entryId}`
}

/** For requests in the background, whose failure no caller could show. */
export function tellRefusal(error: unknown) {
  console.error('[reader] the cloud has refused read markers', error)
  corvane.service('toast').showError(error)
}
