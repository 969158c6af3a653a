import { type Entry, findByTitle } from '../articles/entry-seeds.ts'

/** A board of articles: `user/<account>/tag/<name>` or `enterprise/<team>/tag/<name>`. */
export interface Board {
  id: string
  label: string
  description?: string
  created: number
  showHighlights: boolean
  showNotes: boolean
  /** Newest first. */
  entries: SavedEntry[]
  /** Who follows a board of the team. */
  users?: { userId: string }[]
  tagArchived?: boolean
}

export interface SavedEntry {
  entryId: string
  addedBy: string
  actionTimestamp: number
}

const day = 86_400_000

export function seedBoards(now: number, articles: Map<string, Entry>): Map<string, Board> {
  const board = (
    id: string,
    label: string,
    age: number,
    saved: [by: string, titles: string[]],
    more = {},
  ): Board => {
    const [addedBy, titles] = saved
    return {
      id,
      label,
      created: now - age * day,
      showHighlights: true,
      showNotes: true,
      entries: titles.map((title, place) => ({
        entryId: findByTitle(articles, title).id,
        addedBy,
        actionTimestamp: now - (place + 0.1) * day,
      })),
      ...more,
    }
  }
  const readLater = 'Read later'
  const boards = [
    board('user/mira/tag/global.saved', readLater, 900, [
      'mira',
      ['Repairable phones are', 'The lighthouse keeper who', 'A proof of four lines', 'How to cook rice'],
    ]),
    board('user/mira/tag/sunday', 'Sunday reads', 600, [
      'mira',
      ['A hundred years of postcards', 'What my grandmother', 'The hedge that took'],
    ]),
    board('user/mira/tag/workshop', 'For the workshop', 200, [
      'mira',
      ['In praise of the button', 'Glass that heals'],
    ]),
    board('user/ada/tag/global.saved', readLater, 610, ['ada', ['The pond nobody dug']]),
    board('user/tomas/tag/global.saved', readLater, 320, ['tomas', ['The slowest race']]),

    board(
      'enterprise/halyard/tag/ideas',
      'Good ideas',
      400,
      ['ada', ['The last tram of the evening', 'What a forgotten canal', 'An honest sign at last']],
      { users: [{ userId: 'mira' }, { userId: 'ada' }, { userId: 'jonas' }] },
    ),
    board('enterprise/halyard/tag/pier', 'Pier', 90, ['mira', ['Why the new sea wall']], {
      users: [{ userId: 'ada' }],
    }),
    board('enterprise/halyard/tag/fair', 'Fair 2024', 500, ['jonas', []], { users: [], tagArchived: true }),
    board('enterprise/bastion/tag/herons', 'Paper Heron', 150, ['petra', ['Paper Heron reaches']], {
      users: [{ userId: 'petra' }],
    }),
  ]
  return new Map(boards.map((board) => [board.id, board]))
}
