import { normalizeTag } from '../../model/library/normalize-tags'
import { sortByOrdering } from '../../model/library/sorting'
import type { Tag } from '../../model/library/tag'
import { classifyStreamId, type StreamIdFlags } from '../../model/stream/stream-id'
import { safeParseJson } from '../../model/text/parse-json'

/** In the order that the user has given them by dragging. */
export function rankTags(tags: Tag[], preference: 'personalTagsOrderingId' | 'teamTagsOrderingId'): Tag[] {
  const ordering = safeParseJson(corvane.service('preferences').getPreference(preference))
  return Array.isArray(ordering) ? sortByOrdering(tags, ordering) : tags
}

/** A board that the cloud knows by its id only, such as all boards together: the first that the id stands for. */
export function buildGlobalTag(
  id: string,
  labels: Partial<Record<keyof StreamIdFlags, string>>,
): Tag | undefined {
  const flags = classifyStreamId(id)
  const [, label] = Object.entries(labels).find(([flag]) => flags[flag as keyof StreamIdFlags]) ?? []
  return label ? normalizeTag({ id, label }) : undefined
}
