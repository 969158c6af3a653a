/*
 * Fetches stories that many articles tell and gets the entries for their ids from the reader
 * service. For a single story, askMemeEntries parts the article that stands for it from the
 * related ones; for a topic, askTrendingEntries gives only the articles that stand for its
 * stories.
 */
import { getRecord } from '../../core/base/http'
import { Observable } from '../../core/base/observable'
import { buildQueryString } from '../../model/address/query-string'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryMeme } from '../../model/entry/entry-json'
import {
  needed,
  neededListOf,
  readLabel,
  readListOf,
  readRecordOf,
  readText,
} from '../../model/field-readers'

/** A story that many sources tell, with the ids of their articles. */
export interface Meme extends EntryMeme {
  title?: string
  /** The article that stands for the story. */
  referenceId?: string
  items?: { id: string }[]
}

const readMeme = readRecordOf<Meme>({
  id: readText,
  label: readLabel,
  title: readLabel,
  referenceId: readText,
  items: readListOf(readRecordOf({ id: needed(readText) })),
})

interface MemeEntries {
  referenceEntry: JSONEntry
  relatedEntries: JSONEntry[]
}

const MEMES = '!{cloud}/v3/memes'

/** Clusters of articles about one trending story. */
export class Memes extends Observable {
  askMemeInfo(memeId: string): Promise<Meme | undefined> {
    return getRecord(`${MEMES}/contents/${encodeURIComponent(memeId)}`, readMeme)
  }

  /** Nothing for a story whose articles are gone. */
  async askMemeEntries(memeId: string): Promise<MemeEntries | undefined> {
    const meme = await this.askMemeInfo(memeId)
    if (!meme?.referenceId) return undefined
    try {
      // The await keeps failures inside the try, among them the error for a missing reference
      // entry. A failure of askMemeInfo above still reaches the caller.
      return await gatherEntries(meme, meme.referenceId)
    } catch (error) {
      console.error('[meme] failed to process meme', meme, error)
      return undefined
    }
  }

  async askTrendingEntries(topic: string, locale: string, count = 5): Promise<JSONEntry[]> {
    const path = `${MEMES}/${encodeURIComponent(topic)}/${encodeURIComponent(locale)}`
    const readMemes = readRecordOf({ memes: neededListOf(readMeme) })
    const answer = await getRecord(`${path}?${buildQueryString({ count })}`, readMemes)
    // Stories without a reference article are left out, so there can be fewer entries than count.
    const ids = answer?.memes?.flatMap(({ referenceId }) => referenceId ?? []) ?? []
    return ids.length > 0 ? corvane.service('reader').askLookupEntries(ids) : []
  }
}

async function gatherEntries(meme: Meme, referenceId: string): Promise<MemeEntries> {
  // The reference may be among the items or not, and the set asks for it once either way: items a,
  // b with reference b give a, b; with reference c they give a, b, c.
  const ids = new Set([...(meme.items ?? []).map(({ id }) => id), referenceId])
  const entries = await corvane.service('reader').askLookupEntries([...ids])
  const referenceEntry = entries.find(({ id }) => id === referenceId)
  if (!referenceEntry) throw new Error('Reference entry not found')
  // Marks the entry itself, not a copy, with its story. The title stands in where the label is
  // missing.
  referenceEntry.setFeaturedMeme({ ...meme, label: meme.label ?? meme.title })
  return { referenceEntry, relatedEntries: entries.filter((entry) => entry !== referenceEntry) }
}
