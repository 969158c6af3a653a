import { isRefusal } from '../../core/base/http'
import { inOrder } from '../../core/base/in-order'
import { jsonLocalStorage } from '../../core/base/json-local-storage'
import { sleep } from '../../model/time/sleep'

const SEND_DELAY = 1500
const RETRY_DELAY = 30_000
const MOST_WAITING = 20
/** In ms. How long other requests wait until the cloud knows what has been read. */
const PATIENCE = 2000

/** Tells the cloud that the articles were read in that stream, or that they are kept unread. */
type Send = (entryIds: string[], contextStream?: string) => Promise<unknown>

/**
 * Articles that one account has read, or keeps unread, and that the cloud doesn't know about. They are sent together,
 * soon after the last one. Until then they are also in the web storage, so that a lost connection or a killed app loses
 * nothing.
 */
export class MarkQueue {
  private readonly userId?: string
  private readonly send: Send
  private readonly storageKey: string
  private readonly waiting: Set<string>
  /** The waiting articles that were never sent. */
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

  /** Removes an article. Returns true when it was never sent to the cloud. */
  remove(entryId: string): boolean {
    if (!this.has(entryId)) return false
    for (const ids of this.underWay.keys()) ids.delete(entryId)
    this.waiting.delete(entryId)
    this.store()
    return this.fresh.delete(entryId)
  }

  /** Records that the cloud may already know about these articles. */
  markAsSent(entryIds: string[]) {
    for (const id of entryIds) this.fresh.delete(id)
  }

  /**
   * Whether some unsent articles may already be known to the cloud: the answer is still due or was lost, or the app was
   * killed.
   */
  isUnsure(): boolean {
    return this.underWay.size > 0 || this.waiting.size > this.fresh.size
  }

  /**
   * Sends all waiting articles. Only fails if the cloud refuses them. After any other error, they are sent again later.
   */
  async flush(): Promise<void> {
    clearTimeout(this.timer)
    if (this.waiting.size > 0 && this.userId === corvane.getUserId()) this.start()
    await Promise.all(this.underWay.values())
  }

  /** Like `flush`, but does not wait long for a slow request. */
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

/** The subject for `inOrder` for changes that make an article read or unread. */
export function readStateOf(entryId: string) {
  return `read:${entryId}`
}

/** For requests in the background, which have no caller to show the error. */
export function tellRefusal(error: unknown) {
  console.error('[reader] the cloud has refused read markers', error)
  corvane.service('toast').showError(error)
}
