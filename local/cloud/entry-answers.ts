/*
 * Turns a stored article into the JSON that one particular reader receives. The article's own
 * fields are the base, and the reader's folders, boards, notes, priorities, reading history and
 * feedback are looked up and laid over it. Tags and notes are gathered over every space that
 * `spacesOf` gives for the reader. Nothing here writes to the world.
 */
import type { EntryJson, EntryTag } from '../../src/model/entry/entry-json'
import type { Entry } from './articles/entry-seeds.ts'
import { annotationsBy, boardsOf, type Reader, spacesOf } from './library.ts'
import { listStories } from './listings.ts'
import type { Annotation } from './resources/annotation-seeds.ts'
import { findAiFeeds, findPriorities, foldersHolding, isUnread, type Listed } from './streams.ts'

/** An article as one reader gets it: with what they, their team and their rules have done with it. */
export function describeEntry(reader: Reader, { entry, since }: Pick<Listed, 'entry' | 'since'>): EntryJson {
  const { account, world } = reader
  const stories = listStories(world)
  // An article can share several clusters with another one; the set keeps each only once. The
  // article itself is then left out by identity, not by id.
  const told = new Set(entry.clusters?.flatMap(({ id = '' }) => stories.get(id) ?? []))
  const related = [...told].filter((other) => other !== entry)
  // The spread comes first, so that the fields below win over stored ones of the same name. Those
  // that are `undefined` vanish when the answer becomes JSON, as `actionTimestamp` does when
  // `since` is just the time of crawling.
  return {
    ...entry,
    unread: isUnread(reader, entry.id),
    actionTimestamp: since === entry.crawled ? undefined : since,
    categories: foldersHolding(reader, entry).map(({ id, label }) => ({ id, label })),
    tags: listTags(reader, entry),
    annotations: listAnnotations(reader, entry),
    priorities: findPriorities(reader, entry).map(({ priority: { id, label }, match }) => ({
      id,
      label,
      searchTerms: match,
    })),
    sources: findAiFeeds(reader, entry).map(({ aiFeed, match }) => ({
      streamId: aiFeed.feedId,
      title: aiFeed.title,
      tandroFeedType: 'WebAlert',
      searchTerms: match,
    })),
    duplicates: entry.duplicates?.map((copy) => ({ ...copy, unread: isUnread(reader, copy.entryId) })),
    related: related.map(({ id, origin }) => ({
      entryId: id,
      feedId: origin.streamId,
      feedTitle: origin.title,
    })),
    numRelatedEntries: related.length,
    decorations: account.copies.get(entry.id),
    feedback: account.feedback.get(entry.id),
  }
}

/** The boards that hold an article, and the streams of what was read and noted. */
function listTags(reader: Reader, { id: entryId }: Entry): EntryTag[] {
  const boards = boardsOf(reader).flatMap(({ id, label, entries }) => {
    const saved = entries.find((entry) => entry.entryId === entryId)
    return saved ? [{ id, label, addedBy: saved.addedBy, actionTimestamp: saved.actionTimestamp }] : []
  })
  // One tag for each owner with a note on the article, however many notes there are.
  const annotated = spacesOf(reader).flatMap((owner) =>
    annotationsBy(reader.world, owner).some((note) => note.entryId === entryId)
      ? [{ id: `${owner}/tag/global.annotated` }]
      : [],
  )
  // Compared with `undefined` below rather than tested for truth, so a timestamp of 0 would still
  // count as read.
  const readAt = reader.account.history.get(entryId)
  const read = { id: `user/${reader.account.id}/tag/global.read`, actionTimestamp: readAt }
  return [...boards, ...annotated, ...(readAt === undefined ? [] : [read])]
}

/** Members of a team see each other's notes, in the order in which they were written. */
function listAnnotations(reader: Reader, { id }: Entry): Annotation[] {
  const notes = spacesOf(reader).flatMap((owner) => annotationsBy(reader.world, owner))
  // A note that is reached through two owners is the same object, so the set drops the repetition.
  // The filter also makes a new array, which `sort` may reorder without touching the world's own
  // lists.
  const ofEntry = [...new Set(notes)].filter(({ entryId }) => entryId === id)
  return ofEntry.sort((one, other) => one.created - other.created)
}
