import { askWithin } from '../../core/base/ask-within'
import { inOrder } from '../../core/base/in-order'
import { tellWhenSlow } from '../../core/base/tell-when-slow'
import { getHostname } from '../../model/address/url-parts'
import { rankCommonTopics } from '../../model/ai/common-topics'
import type { JSONEntry } from '../../model/entry/entry'
import type { TopicMention } from '../../model/entry/entry-json'
import { getEntryCollectionId } from '../../model/entry/entry-labels'
import { formatMuteFilterId, type MuteFilter } from '../../model/library/mute-filter'
import { getAllCategoryId, getEnterpriseAllCategoryId } from '../../model/stream/stream-id'
import { uniqueBy } from '../../model/unique-by'
import { ownerOf } from '../../services/filters/own-mute-filters'

const FILTERS_PATIENCE = 2000

/** The mute filters of the article's folder. Returns an empty list when they can't be loaded. */
export async function askMuteFilters(entry: JSONEntry): Promise<MuteFilter[]> {
  const folderId = getEntryCollectionId(entry)
  if (!folderId) return []
  const filters = ownerOf(folderId).askListFiltersForFeed(folderId)
  return (await askWithin(FILTERS_PATIENCE, filters)) ?? []
}

/** The main topics of the article, except those that are muted already or for which the article was prioritized. */
export function listMutableTopics(entry: JSONEntry, filters: MuteFilter[]): TopicMention[] {
  const wanted = entry.getMostRelevantPriority()?.searchTerms?.parts ?? []
  const skipped = new Set([...wanted, ...filters.map(({ term }) => term)].map(({ id }) => id))
  const topics = entry.listCommonTopics().filter(({ id }) => !skipped.has(id))
  return rankCommonTopics(uniqueBy(topics, ({ id }) => id)).slice(0, 2)
}

/**
 * The host name of an article from a news search. For other articles, which are muted by their source, it returns
 * nothing.
 */
export function findMutableHost(entry: JSONEntry): string | undefined {
  const { baiduNews, googleAlerts, googleNews } = entry.metadata
  const isFound = googleNews || googleAlerts || baiduNews
  return isFound && listMuteFolders(entry).length > 0 ? getHostname(entry.getBestAlternateLink()) : undefined
}

/**
 * Mutes the site in all personal folders, or in all of the team, or both, depending on where the article is. A
 * preference named like the mute filter tells which article it was made for, so that `unmuteHost` finds it.
 */
export async function muteHost(entry: JSONEntry, host: string): Promise<void> {
  const muteIn = async (streamId: string) => {
    const owner = ownerOf(streamId)
    const filter = describeHostFilter(streamId, host)
    const filters = await owner.askListFilters({ forceRefresh: true })
    if (filters.some(({ id }) => id === filter.id)) return owner.askSetActive(filter.id, true)
    corvane.service('preferences').setPreference(filter.id, entry.id)
    await owner.askSave(filter)
  }
  try {
    const muting = inOrder(orderOf(entry.id), () => Promise.all(listMuteFolders(entry).map(muteIn)))
    await tellWhenSlow(muting)
  } catch (error) {
    corvane.service('toast').showError(error)
  }
}

/** Deletes the mute filters that `muteHost` has made for the article. Those that were there before stay. */
export async function unmuteHost(entryId: string, host: string): Promise<void> {
  const preferences = corvane.service('preferences')
  await inOrder(orderOf(entryId), async () => {
    // The site may have been muted on another device.
    await preferences.askCatchUp()
    for (const streamId of [getAllCategoryId(), getEnterpriseAllCategoryId()]) {
      const filter = streamId && describeHostFilter(streamId, host)
      if (!filter || preferences.getPreference(filter.id) !== entryId) continue
      await ownerOf(streamId).askDelete(filter.id)
      preferences.setPreference(filter.id, undefined)
    }
  })
}

function describeHostFilter(streamId: string, host: string) {
  const filter = { streamId, term: { text: `site:${host}` } }
  return { ...filter, id: formatMuteFilterId(filter) }
}

const orderOf = (entryId: string) => `site muted for:${entryId}`

function listMuteFolders(entry: JSONEntry): string[] {
  const isOfTeam = entry.listEnterpriseCollections().length > 0 && corvane.hasAdminBusinessAccess()
  const personal = entry.listPersonalCollections().length > 0 && getAllCategoryId()
  return [personal, isOfTeam && getEnterpriseAllCategoryId()].filter((id) => typeof id === 'string')
}
