import { isRecord } from '../is-record'
import type { EntryJson } from './entry-json'

/** The article in something that has arrived; nothing when it has no id. What has the wrong type is left out. */
export function readEntry(value: unknown): EntryJson | undefined {
  return isRecord(value) && typeof value.id === 'string' ? { ...value, id: value.id } : undefined
}
