import { getRecord, isRefusal } from '../../core/base/http'
import { jsonLocalStorage } from '../../core/base/json-local-storage'
import { readAnything, readTableOf } from '../../model/field-readers'
import { isRecord } from '../../model/is-record'

type Values = Record<string, unknown>

const SAVE_DELAY = 500
const RETRY_DELAY = 30_000

/** This value tells the cloud to delete a key. */
const DELETED = '==DELETE=='

/**
 * The preferences of one account as the cloud stores them. Changes are sent together, half a second after the last one.
 * Until then they are also in the web storage, so that a lost connection or a killed app loses nothing. Without an
 * account, they are only kept in memory.
 */
export class SavedPreferences {
  private readonly userId?: string
  private readonly storageKey: string
  private values: Values = {}
  private waiting: Values
  private underWay: Values = {}
  /** Changes that the answer to a pending refresh may not contain. */
  private sinceRefresh: Values = {}
  private refreshes = 0
  private save?: Promise<void>
  private timer?: ReturnType<typeof setTimeout>

  constructor(userId?: string) {
    this.userId = userId
    this.storageKey = `unsavedPreferences/${userId}`
    const stored = userId && jsonLocalStorage.get(this.storageKey)
    this.waiting = isRecord(stored) ? stored : {}
  }

  /** Takes the values from the cloud, which may not contain the last changes. */
  load(values: Values) {
    this.values = withChanges(values, { ...this.underWay, ...this.waiting })
    if (Object.keys(this.waiting).length > 0) this.saveAfter(SAVE_DELAY)
  }

  get(key: string): unknown {
    return this.values[key] ?? undefined
  }

  /** Deletes the key when the value is `undefined`. */
  set(key: string, value: unknown) {
    const change = { [key]: value ?? DELETED }
    this.values = withChanges(this.values, change)
    this.waiting = { ...this.waiting, ...change }
    this.sinceRefresh = { ...this.sinceRefresh, ...change }
    this.store()
    this.saveAfter(SAVE_DELAY)
  }

  /** Returns the keys whose values another device has changed. Those that stay are left as they were. */
  async askRefresh(stays: (key: string) => boolean = () => false): Promise<string[]> {
    if (!this.userId) return []
    this.sinceRefresh = { ...this.underWay, ...this.waiting }
    const refresh = ++this.refreshes
    const values = await getRecord('!{cloud}/v3/preferences', readTableOf(readAnything))
    if (!values) throw new Error('no preferences')
    // A later refresh has newer values, and `sinceRefresh` only has the changes since then.
    if (refresh !== this.refreshes) return []
    const before = this.values
    const keys = new Set([...Object.keys(before), ...Object.keys(values)])
    const news = [...keys].map((key) => [key, (stays(key) ? before : values)[key] ?? DELETED])
    this.values = withChanges(Object.fromEntries(news), this.sinceRefresh)
    return [...keys].filter((key) => !isSame(before[key], this.values[key]))
  }

  /**
   * Sends the unsaved changes. Waits for an earlier request first, because that may be repeated and restore an older
   * value.
   */
  async askSave(): Promise<void> {
    clearTimeout(this.timer)
    while (this.save) await this.save
    const isSignedIn = this.userId && this.userId === corvane.getUserId()
    if (!isSignedIn || Object.keys(this.waiting).length === 0) return
    this.save = this.send().finally(() => {
      this.save = undefined
    })
    await this.save
  }

  private async send() {
    this.underWay = this.waiting
    this.waiting = {}
    try {
      await corvane.service('net').POST('!{cloud}/v3/preferences', this.underWay)
    } catch (error) {
      console.error('[preferences] failed to patch preferences', this.underWay, error)
      if (isRefusal(error)) {
        corvane.service('toast').showError(error)
      } else {
        this.waiting = { ...this.underWay, ...this.waiting }
        this.saveAfter(RETRY_DELAY)
      }
    }
    this.underWay = {}
    this.store()
  }

  private saveAfter(delay: number) {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.askSave(), delay)
  }

  private store() {
    if (!this.userId) return
    const unsaved = { ...this.underWay, ...this.waiting }
    const stored = jsonLocalStorage.get(this.storageKey)
    // Removed first: if the storage is full and can't take the new values, the old ones must not return at the next
    // start.
    jsonLocalStorage.remove(this.storageKey)
    if (Object.keys(unsaved).length === 0) return
    jsonLocalStorage.set(this.storageKey, unsaved)
    if (isRecord(stored) && !jsonLocalStorage.get(this.storageKey)) {
      const current = Object.entries(stored).filter(([key, value]) => isSame(value, unsaved[key]))
      jsonLocalStorage.set(this.storageKey, Object.fromEntries(current))
    }
  }
}

/** The cloud may answer the text of a value in place of the value itself. */
function isSame(one: unknown, other: unknown) {
  const [text, otherText] = [one, other].map((value) =>
    typeof value === 'string' ? value : JSON.stringify(value),
  )
  return text === otherText
}

function withChanges(values: Values, changes: Values): Values {
  return Object.fromEntries(
    Object.entries({ ...values, ...changes }).filter(([, value]) => value !== DELETED),
  )
}
