import { ReadLaterIntegrations } from '../account/integrations'
import { TagLabels } from '../stream/stream-id'
import { stripTags } from '../text/html-text'
import { uniqueBy } from '../unique-by'
import { readEntryFields } from './entry-fields'
import type { Enclosure, EntryJson, EntryOrigin, EntryTag, LinkedArticle } from './entry-json'

/** An article from the cloud after checking: all fields have the right type, and all links can be opened. */
export interface EntryInfo extends EntryJson {
  crawled: number
  published: number
  updated: number
}

/** Reads the articles of an answer, and leaves out those without an id. */
export function readEntries(items: unknown): EntryInfo[] {
  return Array.isArray(items) ? items.flatMap((item) => readEntry(item) ?? []) : []
}

/** Returns nothing when there is no id. Other fields are left out if they have a wrong type. */
export function readEntry(item: unknown): EntryInfo | undefined {
  const json = readEntryFields(item)
  if (!json?.id) return undefined

  const crawled = json.crawled ?? Date.now()
  const published = json.published ?? crawled
  const info: EntryInfo = { ...json, crawled, published, updated: json.updated ?? published }
  if (json.origin) info.origin = readOrigin(json.origin)
  if (json.enclosure) info.enclosure = json.enclosure.map(typeEnclosure).sort(compareEnclosures)
  if (json.decorations) info.decorations = nameServices(json.decorations)
  if (json.tags) info.tags = json.tags.map(nameReadLater)
  if (json.linked) info.linked = json.linked.filter(isWebPage)
  if (json.commonTopics) info.commonTopics = uniqueBy(json.commonTopics, ({ id }) => id)
  return info
}

function readOrigin({ streamId, title, htmlUrl }: EntryOrigin): EntryOrigin {
  return {
    // An older version of the app has stored this by mistake.
    streamId: streamId === 'feed/[object Object]' ? undefined : streamId,
    title: title && stripTags(title),
    htmlUrl,
  }
}

/** The picture that the publisher has chosen may have no type. */
function typeEnclosure(enclosure: Enclosure): Enclosure {
  return enclosure.featured && !enclosure.type ? { ...enclosure, type: 'image' } : enclosure
}

/** Sorts the publisher's choice first, and then the widest. */
function compareEnclosures(one: Enclosure, other: Enclosure): number {
  const rank = ({ featured, width = 0 }: Enclosure) => width + (featured ? 1000 : 0)
  return rank(other) - rank(one)
}

/** The cloud writes the names of services in different ways, such as "evernote". */
function nameServices(decorations: Record<string, string>): Record<string, string> {
  const names = Object.values(ReadLaterIntegrations)
  const findName = (written: string) => names.find((name) => name.toLowerCase() === written.toLowerCase())
  return Object.fromEntries(
    Object.entries(decorations).map(([written, address]) => [findName(written) ?? written, address]),
  )
}

function nameReadLater(tag: EntryTag): EntryTag {
  return tag.id.includes(`tag/${TagLabels.saved}`) ? { ...tag, label: 'Read later' } : tag
}

function isWebPage({ originContentType }: LinkedArticle): boolean {
  return !originContentType || originContentType === 'text/html'
}
