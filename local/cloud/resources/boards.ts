/*
 * Lists, creates, changes and removes boards, for a person and for a team. Each handler first
 * settles the space, such as `user/mira` or `enterprise/halyard`, and looks for boards within it.
 * Creating and editing by record go through saveBoard, which builds a new object and puts it into
 * the world's map; covers of team boards and archiving change the stored board in place. Replies
 * that carry boards are shaped by answer, which keeps the saved entries back.
 */
import { type Context, Hono } from 'hono'
import type { TagJson } from '../../../src/model/library/tag'
import { type Fields, readRecord, readRecords } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { ownedBy, type Reader } from '../library.ts'
import {
  nameShelf,
  ownSpaceIn,
  pickFields,
  readCover,
  requireShelf,
  shelfIn,
  teamSpaceIn,
} from '../shelves.ts'
import { readerOf } from '../stream-answers.ts'
import type { World } from '../world.ts'
import type { Board } from './board-seeds.ts'

/** The boards of saved articles, one's own and the team's. What lies on them is changed below `/v3/tags`. */
export const boards = new Hono<CloudEnv>()
  .get('/v3/boards', (context) => {
    const space = ownSpaceIn(context)
    // Has to come before the list is made, so that an account without a board for later finds it
    // in its very first answer.
    readLaterIn(context.var.world, space)
    return answer(context, ownedBy(context.var.world.boards, space))
  })
  .post('/v3/boards', async (context) => {
    return answer(context, [saveBoard(readerOf(context), ownSpaceIn(context), await readRecord(context))])
  })
  .post('/v3/boards/:id', async (context) => {
    const { world } = context.var
    const space = ownSpaceIn(context)
    const { id } = shelfIn(context, world.boards, space)
    const isForm = context.req.header('Content-Type')?.startsWith('multipart/form-data')
    const fields = isForm ? { cover: await readCover(context) } : await readRecord(context)
    // Order matters: the stored label fills in when the body has none, as with a cover alone, and
    // the id from the address wins over one in the body.
    return answer(context, [
      saveBoard(readerOf(context), space, { label: world.boards.get(id)?.label, ...fields, id }),
    ])
  })
  .delete('/v3/tags/:id', (context) => {
    const { boards } = context.var.world
    const space = context.req.param('id').startsWith('user/') ? ownSpaceIn(context) : teamSpaceIn(context)
    boards.delete(shelfIn(context, boards, space).id)
    return context.json({})
  })

  .get('/v3/enterprise/tags', (context) => {
    const withArchived = context.req.query('includeArchived') === 'true'
    const all = ownedBy(context.var.world.boards, teamSpaceIn(context))
    return answer(
      context,
      all.filter(({ tagArchived }) => withArchived || !tagArchived),
    )
  })
  .post('/v3/enterprise/tags', async (context) => {
    return answer(context, [saveBoard(readerOf(context), teamSpaceIn(context), await readRecord(context))])
  })
  .post('/v3/enterprise/tags/.mput', async (context) => {
    // This route stands before the one with `:id`, which would otherwise take ".mput" for the id
    // of a board.
    const space = teamSpaceIn(context)
    const records = await readRecords(context)
    return answer(
      context,
      records.map((fields) => saveBoard(readerOf(context), space, fields)),
    )
  })
  .post('/v3/enterprise/tags/:id/newsletter', (context) => {
    // Looks the board up and sends no newsletter.
    shelfIn(context, context.var.world.boards, teamSpaceIn(context))
    return context.json({})
  })
  .post('/v3/enterprise/tags/:id', async (context) => {
    shelfIn(context, context.var.world.boards, teamSpaceIn(context)).cover = await readCover(context)
    return context.json({})
  })
  .delete('/v3/enterprise/tags/:id', (context) => {
    const { boards } = context.var.world
    const board = shelfIn(context, boards, teamSpaceIn(context))
    // Without deleteContent=true the board stays in the map with its entries, so that saving it
    // later can bring it back.
    if (context.req.query('deleteContent') === 'true') boards.delete(board.id)
    else board.tagArchived = true
    return context.json({})
  })

/**
 * Relies on entries being newest first. An empty board gets undefined here, which JSON leaves out.
 */
function answer(context: Context<CloudEnv>, saved: Board[]) {
  return context.json(
    saved.map(
      ({ entries, ...board }): TagJson => ({ ...board, lastEntryAdded: entries[0]?.actionTimestamp }),
    ),
  )
}

/**
 * What a body can set directly. Other fields, such as entries, created or users, are ignored,
 * while the name goes through nameShelf.
 */
const changeable = [
  'description',
  'cover',
  'isPublic',
  'showHighlights',
  'showNotes',
  'emailSettings',
  'bufferSettings',
  'microsoftTeamsSettings',
]

/** A new board may take over the articles of one of the caller's own. Saving one that was put away brings it back. */
function saveBoard({ world, account }: Reader, space: string, fields: Fields): Board {
  // An id means that the board must already lie in this space; without one a new board is made.
  const known = fields.id === undefined ? undefined : requireShelf(world.boards, space, String(fields.id))
  const imported = fields.importTag
    ? requireShelf(world.boards, `user/${account.id}`, String(fields.importTag)).entries
    : []
  // Later spreads win, so stored values give way to the fields sent, and tagArchived is cleared
  // last. Imported entries count for a new board alone, since a known one brings its own. The list
  // is copied, so adding to one board does not add to the other.
  const board: Board = {
    ...(known ?? {
      created: Date.now(),
      showHighlights: true,
      showNotes: true,
      entries: [...imported],
      users: space.startsWith('user/') ? undefined : [],
    }),
    ...pickFields(fields, changeable),
    ...nameShelf(world.boards, `${space}/tag/`, fields),
    tagArchived: undefined,
  }
  world.boards.set(board.id, board)
  return board
}

/** Everybody has one, from the first time that it is asked for. */
export function readLaterIn(world: World, space: string): Board {
  // For the space `user/noor` this is `user/noor/tag/global.saved`, the same form of id that the
  // seeds use.
  const id = `${space}/tag/global.saved`
  const board = world.boards.get(id) ?? { id, label: 'Read later', created: Date.now(), entries: [] }
  // Stores a board made just now, so the next call returns the same object. For one that was found
  // it changes nothing.
  world.boards.set(id, board)
  return board
}
