/*
 * Gets articles from the cloud by id, by many ids or by web address, and passes the answers
 * through the inherited parser, which returns the article objects. In these lookups the parser is
 * started before the request and given the items afterwards. The raw lookup goes past the parser
 * and returns plain fields. An empty result is an error everywhere except in the raw lookup.
 */
import { getList, postForList } from '../../core/base/http'
import type { JSONEntry } from '../../model/entry/entry'
import { readEntryFields } from '../../model/entry/entry-fields'
import type { EntryJson } from '../../model/entry/entry-json'
import { readAnything } from '../../model/field-readers'
import { readStreamContents } from './stream-page'
import { UnreadCounter } from './unread-counter'

const ENTRIES = '!{cloud}/v3/entries'
const MOST_IDS = 1000

/** Single articles, by their id or address. */
export class EntryLookups extends UnreadCounter {
  /** Asks the cloud only for what is not known yet. */
  async askLookupEntry(entryId: string): Promise<JSONEntry> {
    if (!entryId) throw new Error('Invalid entry id')
    const known = this.lookupEntry(entryId)
    if (known) return known

    // Keep this ahead of the request: parsing begins when the question is asked, not when the
    // answer comes.
    const parse = this.startParsing()
    const items = await getList(`${ENTRIES}/${encodeURIComponent(entryId)}?similar=true`, readAnything)
    if (items.length === 0) throw new Error('Article not found')
    const [entry] = (await parse({ items })).entries
    // Differs from the check above: the cloud did answer with an item, but parsing left no article
    // of it.
    if (!entry) throw new Error('Entry not found')
    return entry
  }

  /** Always asks the cloud. Of more than a thousand only the first thousand come. */
  async askLookupEntries(entryIds: string[]): Promise<JSONEntry[]> {
    if (!entryIds) throw new Error('Invalid entry ids')
    // Only logged, the call goes on. With 1001 ids the last one is not sent, and the caller gets
    // no error for it.
    if (entryIds.length > MOST_IDS) console.error('Too many entry ids')

    const parse = this.startParsing()
    const items = await postForList(`${ENTRIES}/.mget`, readAnything, entryIds.slice(0, MOST_IDS))
    // Only an entirely empty answer fails. If some of the ids are unknown, the result can be
    // shorter than the input, so don't match the two by position.
    if (items.length === 0) throw new Error('Article not found')
    return (await parse({ items })).entries
  }

  /** The article behind an address; the cloud reads the page when it doesn't know it. */
  async askLookupEntryByUrl(address: string): Promise<JSONEntry> {
    const parse = this.startParsing()
    const answer = await askCloudToRead(address)
    let entries: JSONEntry[]
    try {
      const contents: unknown = JSON.parse(answer)
      // The answer may be a bare list of articles or an object with stream contents; both are
      // brought into the form that the parser takes.
      const stream = Array.isArray(contents) ? { items: contents } : readStreamContents(contents)
      entries = (await parse(stream ?? {})).entries
    } catch (cause) {
      // Covers broken JSON as well as failures in parsing. Failed requests have already been
      // thrown by askCloudToRead with a message of their own.
      console.error('[reader] failed to process entry', { answer }, cause)
      throw new Error('[reader] askLookupEntryByUrl - Failed to process content', { cause })
    }
    const [entry] = entries
    if (!entry) throw new Error('[reader] askLookupEntryByUrl - content not found')
    return entry
  }

  /** Nothing of it is kept. */
  async askLookupRawEntryJson(entryId: string): Promise<EntryJson | undefined> {
    if (!entryId) throw new Error('[askLookupRawEntryJson] entryId is required')
    // Gives undefined for an empty answer, which callers have to handle.
    const [json] = await getList(`${ENTRIES}/${encodeURIComponent(entryId)}`, readEntryFields)
    return json
  }
}

async function askCloudToRead(address: string): Promise<string> {
  const fragment = address.indexOf('#')
  // "page#notes" is sent as "page". An address that starts with "#" is left whole, since cutting
  // it would leave nothing.
  const href = fragment > 0 ? address.slice(0, fragment) : address
  try {
    return await corvane.service('net').POST(`${ENTRIES}?response=contents`, { alternate: [{ href }] })
  } catch (cause) {
    throw new Error('[reader] askLookupEntryByUrl - Failed to lookup content', { cause })
  }
}
