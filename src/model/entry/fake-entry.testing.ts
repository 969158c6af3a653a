import { JSONEntry } from './entry'
import type { EntryJson } from './entry-json'
import type { GivenMetadata } from './entry-metadata'
import { readEntry } from './read-entry'

/** An article for tests, as if the cloud had sent it. */
export function makeEntry(json: Partial<EntryJson> = {}, given?: GivenMetadata): JSONEntry {
  const info = readEntry({ id: 'entry', ...json })
  if (!info) throw new Error('no article without an id')
  return new JSONEntry(info, given)
}
