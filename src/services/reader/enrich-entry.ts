import type { Annotation, EntryJson, EntryUser, PriorityMatch } from '../../model/entry/entry-json'
import { isRecord } from '../../model/is-record'
import { shortenName } from '../../model/text/shorten'
import type { LibraryIndex } from './library-index'

/** Adds the names of people, boards and the user's own priorities to an article, which only has their ids. */
export function enrichEntry<Json extends EntryJson>(json: Json, library: LibraryIndex): Json {
  const { users } = library
  return {
    ...json,
    tags: json.tags?.map((tag) => (tag.addedBy ? { ...tag, addedByUser: users.get(tag.addedBy) } : tag)),
    priorities: json.priorities?.map((match) => enrichMatch(match, library)),
    annotations: json.annotations?.map((note) => ({ ...note, authorUser: findAuthor(note, library) })),
  }
}

/**
 * If a priority learns from a board that was deleted, its match contains null in place of the board. The match is
 * dropped when no other board is left.
 */
export function dropLostMatches(item: unknown): unknown {
  if (!isRecord(item) || !Array.isArray(item.priorities)) return item
  return { ...item, priorities: item.priorities.filter((match) => !hasOnlyLostBoards(match)) }
}

function hasOnlyLostBoards(match: unknown) {
  const terms = isRecord(match) && match.searchTerms
  const boards = isRecord(terms) && terms.likeBoards
  return Array.isArray(boards) && boards.length > 0 && boards.every((board) => !board)
}

function enrichMatch(match: PriorityMatch, { priorities, boardLabels }: LibraryIndex): PriorityMatch {
  const { searchTerms } = match
  const priority = priorities.get(match.id ?? '')
  return {
    ...match,
    ...(priority && {
      streamId: priority.streamIds[0],
      streamLabel: priority.streamLabel,
      label: priority.label,
    }),
    searchTerms: searchTerms && {
      ...searchTerms,
      likeBoards: searchTerms.likeBoards?.map((board) => ({
        ...board,
        label: boardLabels[board.id] ?? board.label,
      })),
    },
  }
}

function findAuthor(
  { author, authorName, authorPicture }: Annotation,
  { users }: LibraryIndex,
): EntryUser | undefined {
  if (author) return users.get(author)
  return authorName ? { name: shortenName(authorName), picture: authorPicture } : undefined
}
