import { httpRequest } from '../../core/base/http'
import { type Entity, normalizeEntity, readEntity } from '../../model/ai/entity'
import { isRecord } from '../../model/is-record'
import { safeParseJson } from '../../model/text/parse-json'

/** The maximum that the cloud accepts. */
const IDS_PER_REQUEST = 50

interface Batch {
  ids: Set<string>
  answer: Promise<Map<string, Entity>>
}

let batch: Batch | undefined

/** Returns nothing for an unknown id. Calls within the same task share their requests, and fail together. */
export async function loadEntity(id: string): Promise<Entity | undefined> {
  batch ??= openBatch()
  batch.ids.add(id)
  return (await batch.answer).get(id)
}

function openBatch(): Batch {
  const ids = new Set<string>()
  const answer = Promise.resolve().then(() => {
    batch = undefined
    return fetchBatch([...ids])
  })
  return { ids, answer }
}

async function fetchBatch(ids: string[]) {
  const requests: Promise<Entity[]>[] = []
  for (let start = 0; start < ids.length; start += IDS_PER_REQUEST) {
    requests.push(fetchSome(ids.slice(start, start + IDS_PER_REQUEST)))
  }
  const entities = (await Promise.all(requests)).flat()
  return new Map(entities.map((entity) => [entity.id, entity]))
}

async function fetchSome(ids: string[]): Promise<Entity[]> {
  const answer = safeParseJson(await httpRequest('POST', '!{cloud}/v3/entities/.mget', ids))
  if (!Array.isArray(answer)) throw new Error('invalid entities response')
  return answer.filter(isGiven).map((value) => {
    const entity = readEntity(value)
    if (!entity?.id) throw new Error('invalid entities response')
    return normalizeEntity(entity)
  })
}

/** The cloud may return an empty record for an unknown id. */
function isGiven(value: unknown) {
  return isRecord(value) ? Object.keys(value).length > 0 : Boolean(value)
}
