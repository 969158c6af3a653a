import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryMeme } from '../../model/entry/entry-json'

/** A story that many sources tell, with the ids of their articles. */
export interface Meme extends EntryMeme {
  title?: string
  /** The article that stands for the story. */
  referenceId?: string
  items?: { id: string }[]
}

interface MemeEntries {
  referenceEntry: JSONEntry
  relatedEntries: JSONEntry[]
}

/** Clusters of articles about one trending story. */
export class Memes extends Observable {
  async askMemeInfo(memeId: string): Promise<Meme | undefined> {
    return unbuilt(memeId)
  }

  /** Nothing for a story whose articles are gone. */
  async askMemeEntries(memeId: string): Promise<MemeEntries | undefined> {
    return unbuilt(memeId)
  }

  async askTrendingEntries(topic: string, locale: string, count = 5): Promise<JSONEntry[]> {
    return unbuilt(topic, locale, count)
  }
}
