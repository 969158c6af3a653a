/*
 * Looks up what was found in an article by the kind of id, gathers the passages behind a finding,
 * and words labels and counts for display. An id of no known kind, or a missing list, gives
 * undefined.
 */
import pluralize from 'pluralize'
import { isBusinessEventId, isEntityId, isTopicId } from '../ai/nlp-id'
import type { EntryAnnotation, EntryJson } from './entry-json'

type Mentions = NonNullable<EntryAnnotation['mentions']>
type Named = Pick<EntryAnnotation, 'id' | 'label'>

const executiveMentionsId = 'nlp/f/topic/6002'

/** What the AI says of an entity, topic or business event in this article. */
export function findEntryAnnotation(entry: EntryJson | undefined, id: string): EntryAnnotation | undefined {
  return listAnnotationsLike(entry, id)?.find((annotation) => annotation.id === id)
}

function listAnnotationsLike(entry: EntryJson | undefined, id: string): EntryAnnotation[] | undefined {
  if (isBusinessEventId(id)) return entry?.businessEvents
  if (isEntityId(id)) return entry?.entities
  return isTopicId(id) ? entry?.commonTopics : undefined
}

/** Where the article speaks of it, or of the topics from which it follows. */
export function getAnnotationMentions(
  { commonTopics }: EntryJson,
  { mentions = [], causes = [] }: EntryAnnotation,
): Mentions {
  // A cause carries only an id, so its passages come from the common topic with that id. A cause
  // without such a topic adds nothing, and repeated passages are kept.
  const causing = causes.map(({ id }) => commonTopics?.find((topic) => topic.id === id)?.mentions ?? [])
  return [...mentions, ...causing.flat()]
}

/** "3 Acquisition mentions" */
export function formatMentionCount({ length }: readonly unknown[], { id, label = '' }: Named): string {
  // Here the label itself is counted and inflected, without the word "mention".
  if (id === executiveMentionsId) return pluralize(label, length, true)
  return `${length} ${label} ${pluralize('mention', length)}`
}

export function getBusinessEventLabel({ id, label = '' }: Named): string {
  // The hiring event ignores its own label; others become singular, as "Acquisitions" becomes
  // "Acquisition".
  return pluralize.singular(id === 'nlp/f/businessEvent/hiring' ? 'Hiring event' : label)
}
