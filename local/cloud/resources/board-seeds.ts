/*
 * Seeds the boards of several people and two teams, with the articles saved on them. Articles are
 * named by the start of their headline and looked up among the seeded entries, so board times
 * follow from when each article came. The result is keyed by board id, whose beginning says which
 * person or team the board belongs to.
 */
import type { TagJson } from '../../../src/model/library/tag'
import { Durations } from '../../../src/model/time/durations.ts'
import { type Entry, findByTitle } from '../articles/entry-seeds.ts'

/** A board of articles: `user/<account>/tag/<name>` or `enterprise/<team>/tag/<name>`. */
export interface Board extends TagJson {
  label: string
  /** Newest first. */
  entries: SavedEntry[]
}

/**
 * One article on one board. It holds the article's id and not the article, so the same article can
 * lie on several boards with different savers and times.
 */
export interface SavedEntry {
  entryId: string
  addedBy: string
  actionTimestamp: number
}

const { day, minute } = Durations

export function seedBoards(now: number, articles: Map<string, Entry>): Map<string, Board> {
  /** Whoever saves an article here does so a few minutes after it came. */
  const save = (addedBy: string, ...headlines: string[]): SavedEntry[] =>
    headlines
      .map((start) => findByTitle(articles, start))
      .map(({ id, crawled }) => ({ entryId: id, addedBy, actionTimestamp: crawled + 3 * minute }))
      .sort((one, other) => other.actionTimestamp - one.actionTimestamp)
  // The age is in days. What is given as more comes last and so wins over the defaults, which is
  // how the archived board gets its mark.
  const board = (
    id: string,
    label: string,
    age: number,
    entries: SavedEntry[],
    more?: Partial<Board>,
  ): Board => ({
    id,
    label,
    created: now - age * day,
    showHighlights: true,
    showNotes: true,
    entries,
    ...more,
  })
  // Called without names it gives an empty list of users, which is not the same as a board without
  // the field, as the personal ones are.
  const followers = (...accounts: string[]) => ({ users: accounts.map((userId) => ({ userId })) })

  const boards = [
    board(
      'user/mira/tag/global.saved',
      'Read later',
      900,
      save(
        'mira',
        'Repairable phones are',
        'The lighthouse keeper who',
        'A proof of four lines',
        'How to cook rice',
      ),
    ),
    board(
      'user/mira/tag/sunday',
      'Sunday reads',
      600,
      save(
        'mira',
        'A hundred years of postcards',
        'What my grandmother',
        'The hedge that took',
        // A copy of it lies among the loose ends.
        'Kelp forests are moving',
      ),
    ),
    board(
      'user/mira/tag/workshop',
      'For the workshop',
      200,
      save('mira', 'In praise of the button', 'Glass that heals'),
    ),
    board('user/ada/tag/global.saved', 'Read later', 610, save('ada', 'The pond nobody dug')),
    board('user/tomas/tag/global.saved', 'Read later', 320, save('tomas', 'The slowest race')),

    board(
      'enterprise/halyard/tag/ideas',
      'Good ideas',
      400,
      save(
        'ada',
        'The last tram of the evening',
        'What a forgotten canal',
        'An honest sign at last',
        'Nine screws',
      ),
      followers('mira', 'ada', 'jonas'),
    ),
    board('enterprise/halyard/tag/pier', 'Pier', 90, save('mira', 'Why the new sea wall'), followers('ada')),
    board('enterprise/halyard/tag/fair', 'Last year’s fair', 500, [], { ...followers(), tagArchived: true }),
    board(
      'enterprise/bastion/tag/herons',
      'Paper Heron',
      150,
      save('petra', 'Paper Heron reaches'),
      followers('petra'),
    ),
  ]
  // Ids must differ, as a later board would silently replace an earlier one with the same id.
  return new Map(boards.map((board) => [board.id, board]))
}
