/*
 * Gathers what is shown about one indicator: the entity itself, its related actors and malwares in
 * full, and a count per week. The entity must come first, because the ids of its relations and its
 * daily counts are read from it. The daily counts are then summed into weeks without further
 * requests.
 */
import type { Entity, RelatedEntity } from '../../../model/ai/entity'
import { fetchEntities } from '../../../services/queries/entities'

interface WeeklyCount {
  bucket: { start: string; end: string; granularity: 'week' }
  data: { count: number }[]
}

export interface IndicatorDetails extends Entity {
  relationships: { actors: RelatedEntity[]; malwares: RelatedEntity[] }
  graphData: WeeklyCount[]
}

export async function fetchIndicatorDetails(id: string): Promise<IndicatorDetails> {
  const [entity] = await fetchEntities([id], { withStats: true, withVendorInfo: true })
  // An unknown id ends in an error, so callers never get details without an entity.
  if (!entity) throw new Error('Unknown indicator')
  const [actors, malwares] = await Promise.all([
    complete(entity.relationships?.actors ?? []),
    complete(entity.relationships?.malwares ?? []),
  ])
  return { ...entity, relationships: { actors, malwares }, graphData: countByWeek(entity.stats?.graph ?? {}) }
}

async function complete(related: RelatedEntity[]): Promise<RelatedEntity[]> {
  const entities = await fetchEntities(related.map(({ entity }) => entity.id))
  // Goes through the given relations, not the answer, so order and extra fields stay; an entity
  // that was not found keeps its short form.
  return related.map((item) => ({
    ...item,
    entity: entities.find(({ id }) => id === item.entity.id) ?? item.entity,
  }))
}

/** Weeks begin on Monday, in universal time like the days. */
export function countByWeek(countByDay: Record<string, number>): WeeklyCount[] {
  const weeks = new Map<string, number>()
  // Days written as year-month-day sort by time as text, and the map keeps that order for the
  // weeks.
  for (const [day, count] of Object.entries(countByDay).sort(([one], [other]) => (one < other ? -1 : 1))) {
    // Sunday is 0 and becomes 6, Monday is 1 and becomes 0.
    const daysSinceMonday = (new Date(day).getUTCDay() + 6) % 7
    const monday = addDays(day, -daysSinceMonday)
    weeks.set(monday, (weeks.get(monday) ?? 0) + count)
  }
  return [...weeks].map(([start, count]) => ({
    bucket: { start, end: addDays(start, 6), granularity: 'week' },
    data: [{ count }],
  }))
}

function addDays(day: string, days: number): string {
  const date = new Date(day)
  // Runs over month ends: 2024-03-03 less 6 days is 2024-02-26.
  date.setUTCDate(date.getUTCDate() + days)
  return date.toISOString().slice(0, 10)
}
