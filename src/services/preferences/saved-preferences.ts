import { getRecord, isRefusal } from '../../core/base/http'
import { jsonLocalStorage } from '../../core/base/json-local-storage'
import { isRecord } from '../../model/is-record'

type Values = Record<string, unknown>

const SAVE_DELAY = 500
const RETRY_DELAY = 30_000

/** By this value the cloud forgets a key. */
const DELETED = '==DELETE=='

/**
 * The preferences of one account as the cloud keeps them. Changes go out together, half a second after the last one,
 * and lie in the web storage until the cloud has taken them: a lost connection or a killed app loses nothing. Without
 * an account they are only remembered.
 */
export class SavedPreferences {
  private readonly userId?: string
  private readonly storageKey: string
  private values: Values = {}
  private waiting: Values
  private underWay: Values = {}
  /** What a refresh under way may not know yet. */
  private sinceRefresh: Values = {}
  private save?: Promise<void>
  private timer?: ReturnType<typeof setTimeout>

  constructor(userId?: string) {
    this.userId = userId
    this.storageKey = `unsavedPreferences/${userId}`
    const stored = userId && jsonLocalStorage.get(this.storageKey)
    this.waiting = isRecord(stored) ? stored : {}
  }

  /** Takes what the cloud has, which may not know the last changes. */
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

  async askRefresh(): Promise<void> {
    this.sinceRefresh = { ...this.underWay, ...this.waiting }
    const values = await getRecord<Values>('!{cloud}/v3/preferences')
    if (!values) throw new Error('no preferences')
    this.values = withChanges(values, this.sinceRefresh)
  }

  /** Sends what waits, never beside an earlier save: that may be repeated and bring back an older value. */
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
    // Where the storage is full, a value that has changed since must not come back after a new start.
    jsonLocalStorage.remove(this.storageKey)
    if (Object.keys(unsaved).length === 0) return
    jsonLocalStorage.set(this.storageKey, unsaved)
    if (isRecord(stored) && !jsonLocalStorage.get(this.storageKey)) {
      const current = Object.entries(stored).filter(([key, value]) => isSame(value, unsaved[key]))
      jsonLocalStorage.set(this.storageKey, Object.fromEntries(current))
    }
  }
}

function isSame(one: unknown, other: unknown) {
  return JSON.stringify(one) === JSON.stringify(other)
}

function withChanges(values: Values, changes: Values): Values {
  return Object.fromEntries(
    Object.entries({ ...values, ...changes }).filter(([, value]) => value !== DELETED),
  )
}
