/*
 * Reads entities through the shared query cache, both for views and for services. The hook and the
 * fetch functions build their options in one place, so they share keys and cached answers for an
 * hour. A plain entity goes through the batching loader; one with extras gets a request of its
 * own. Unknown entities are cached as null and never reach callers in that form.
 */
import { queryOptions, skipToken, useQuery } from '@tanstack/react-query'
import { getRecord } from '../../core/base/http'
import { failWhenSlow } from '../../core/base/tell-when-slow'
import { type Entity, normalizeEntity, readEntity } from '../../model/ai/entity'
import { readAnything, readTableOf } from '../../model/field-readers'
import { Durations } from '../../model/time/durations'
import { loadEntity } from './entity-loader'
import { queryClient } from './query-client'

/** What the cloud adds to an entity when asked. */
interface EntityExtras {
  withStats?: boolean
  withVendorInfo?: boolean
}

export function useEntity(id: string | undefined, extras?: EntityExtras) {
  return useQuery({ ...entityQuery(id, extras), select: (entity) => entity ?? undefined })
}

/** Leaves out what the cloud does not know. */
export async function fetchEntities(ids: string[], extras?: EntityExtras): Promise<Entity[]> {
  // A single failed query rejects the whole call; only unknown ids are left out quietly.
  const entities = await Promise.all(ids.map((id) => queryClient.fetchQuery(entityQuery(id, extras))))
  return entities.filter((entity) => entity !== null)
}

/** Puts the entity in the place of each item that names one. */
export async function enrichEntities<Item extends { id?: string }>(
  items: Item[],
): Promise<(Item | Entity)[]> {
  const entities = await fetchEntities(items.flatMap(({ id }) => id ?? []))
  // An item without an id, or with one that the cloud does not know, stays as it is, so length and
  // order are kept.
  return items.map((item) => entities.find(({ id }) => id === item.id) ?? item)
}

function entityQuery(
  id: string | undefined,
  { withStats = false, withVendorInfo = false }: EntityExtras = {},
) {
  // The defaults are filled in before the key is built, so a call without extras and one with both
  // set to false share a cache entry.
  const extras = { withStats, withVendorInfo }
  return queryOptions({
    queryKey: id ? ['entities', id, extras] : ['entityDisabled'],
    queryFn: id ? async () => (await failWhenSlow(askEntity(id, extras))) ?? null : skipToken,
    staleTime: Durations.hour,
    gcTime: Durations.hour,
  })
}

async function askEntity(
  id: string,
  { withStats, withVendorInfo }: EntityExtras,
): Promise<Entity | undefined> {
  if (!withStats && !withVendorInfo) return loadEntity(id)
  const url = `!{cloud}/v3/entities/${encodeURIComponent(id)}`
  const entity = await getRecord(
    `${url}?withStats=${withStats}&withVendorInfo=${withVendorInfo}`,
    readTableOf(readAnything),
  )
  const isKnown = entity && Object.keys(entity).length > 0
  // The requested id overrides the one in the answer.
  const read = isKnown && readEntity({ ...entity, id })
  return read ? normalizeEntity(read) : undefined
}
