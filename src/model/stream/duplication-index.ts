import type { JSONEntry } from '../entry/entry'

/** The articles that have been seen, and by what a copy of them is recognised. */
export interface DuplicationIndex {
  urlIndex: Map<string, JSONEntry>
  titleIndex: Map<string, JSONEntry>
  /** A source may use one title for several articles. */
  titleFeedIdIndex: Map<string, JSONEntry>
  urlTitleIndex: Map<string, JSONEntry>
  idIndex: Map<string, JSONEntry>
  /** By the ids of trending stories. */
  memeIdIndex: Map<string, JSONEntry>
}

export function createDuplicationIndex(): DuplicationIndex {
  return {
    urlIndex: new Map(),
    titleIndex: new Map(),
    titleFeedIdIndex: new Map(),
    urlTitleIndex: new Map(),
    idIndex: new Map(),
    memeIdIndex: new Map(),
  }
}

interface IndexingOptions {
  /** Only what shares the address and the title of another is a copy of it. */
  coIndexTitleAndUrl?: boolean
  /** Remembers the trending stories. */
  indexMemeIds?: boolean
}

export function findOriginal(entry: JSONEntry, index: DuplicationIndex): JSONEntry | undefined {
  const { feedId, title, url } = readKeys(entry)
  const isSeriesOfSource = index.titleFeedIdIndex.has(title + feedId)
  return (
    index.urlIndex.get(url) ??
    (isSeriesOfSource ? undefined : index.titleIndex.get(title)) ??
    index.urlTitleIndex.get(url + title) ??
    index.idIndex.get(entry.getId())
  )
}

/** The first article that was seen of a trending story to which this one belongs. */
export function findStoryLeader(entry: JSONEntry, { memeIdIndex }: DuplicationIndex): JSONEntry | undefined {
  const knownId = entry.getClusterIds().find((id) => memeIdIndex.has(id)) ?? ''
  return memeIdIndex.get(knownId)
}

/** Copies are remembered as well: a later one may only resemble them. */
export function addToIndex(
  entry: JSONEntry,
  isCopy: boolean,
  index: DuplicationIndex,
  { coIndexTitleAndUrl = false, indexMemeIds = true }: IndexingOptions,
) {
  const { feedId, title, url } = readKeys(entry)
  if (coIndexTitleAndUrl) {
    if (url && title) index.urlTitleIndex.set(url + title, entry)
  } else {
    if (url) index.urlIndex.set(url, entry)
    if (title) index.titleIndex.set(title, entry)
    if (title && feedId && !isCopy) index.titleFeedIdIndex.set(title + feedId, entry)
  }

  index.idIndex.set(entry.getId(), entry)
  for (const { entryId } of entry.listServerDuplicates()) index.idIndex.set(entryId, entry)
  if (indexMemeIds && !isCopy) for (const id of entry.getClusterIds()) index.memeIdIndex.set(id, entry)
}

/** Empty texts are never in the index. */
function readKeys(entry: JSONEntry) {
  const title = entry.getTitle()
  return {
    feedId: entry.getFeedId() ?? '',
    title: title === '[no title]' ? '' : title,
    url: entry.getCanonicalUrl() ?? '',
  }
}
