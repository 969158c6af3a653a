import { getRecord } from '../core/base/http'
import { buildQueryString } from '../model/address/query-string'
import { readStreamIds } from './reader/stream-page'

interface Selection {
  unreadOnly: boolean
  /** In milliseconds since the epoch. */
  newerThan?: number
}

/** The ids of all articles of a stream, however many pages they fill. */
export async function listEntryIds(
  streamId: string,
  selection: Selection,
  continuation = '',
): Promise<string[]> {
  const query = buildQueryString({ streamId, ...selection, count: 1000 })
  const url = `!{cloud}/v3/streams/ids?${query}${continuation && `&continuation=${continuation}`}`
  const page = await getRecord(url, readStreamIds)
  const ids = page?.ids ?? []
  return page?.continuation ? [...ids, ...(await listEntryIds(streamId, selection, page.continuation))] : ids
}
