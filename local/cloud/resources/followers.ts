/*
 * Keeps track of who follows the folders and boards of a team, in the `users` list of the shelf
 * itself. There are two ways in: callers manage what they follow themselves through the
 * subscription routes, and the user routes manage the followers of one shelf. Both are written
 * once and get a function that picks folders or boards from the world. All changes end in the same
 * two helpers, which replace the list on the shelf.
 */
import { Hono } from 'hono'
import { readList, readRecord, readRecords } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { isFollowedBy, ownedBy } from '../library.ts'
import { requireShelf, type Shelf, shelfIn, teamSpaceIn } from '../shelves.ts'
import { readerOf } from '../stream-answers.ts'
import { membersOf, teamOf } from '../teams.ts'
import type { World } from '../world.ts'

/** Who follows which folder and board of the team. */
export const followers = new Hono<CloudEnv>()
  .route(
    '/v3/subscriptions/collections',
    subscriptionsTo('collectionSubscriptions', ({ folders }) => folders),
  )
  .route(
    '/v3/subscriptions/tags',
    subscriptionsTo('tagSubscriptions', ({ boards }) => boards),
  )
  .route(
    '/v3/enterprise/collections',
    usersOf(({ folders }) => folders),
  )
  .route(
    '/v3/enterprise/tags',
    usersOf(({ boards }) => boards),
  )

type ShelvesOf = (world: World) => Map<string, Shelf>

/** What the caller follows. Viewers may, too. */
function subscriptionsTo(name: string, shelvesOf: ShelvesOf) {
  const follow = ({ world, account }: ReturnType<typeof readerOf>, ids: unknown[]) => {
    // All ids are looked up before the first follower is added, so an id that is refused leaves
    // none of the others half done.
    const shelves = ids.map((id) =>
      requireShelf(shelvesOf(world), `enterprise/${account.teamId}`, String(id)),
    )
    for (const shelf of shelves) addFollowers(shelf, [account.id])
  }
  return new Hono<CloudEnv>()
    .get('/', (context) => {
      const { world, account } = readerOf(context)
      const team = ownedBy(shelvesOf(world), `enterprise/${account.teamId}`)
      const followed = team.filter((shelf) => isFollowedBy(shelf, account.id))
      // The answer is a list with a single object, whose key depends on the mount, as in
      // `[{"tagSubscriptions":[{"id":"..."}]}]`. It stays in that form when nothing is followed.
      return context.json([{ [name]: followed.map(({ id }) => ({ id })) }])
    })
    .post('/', async (context) => {
      follow(readerOf(context), [(await readRecord(context)).id])
      return context.json({})
    })
    .post('/.mput', async (context) => {
      const records = await readRecords(context)
      follow(
        readerOf(context),
        records.map(({ id }) => id),
      )
      return context.json({})
    })
    .delete('/:id', (context) => {
      const { world, account } = readerOf(context)
      removeFollower(shelfIn(context, shelvesOf(world), `enterprise/${account.teamId}`), account.id)
      return context.json({})
    })
}

/** Everybody who follows one of them. */
function usersOf(shelvesOf: ShelvesOf) {
  return new Hono<CloudEnv>()
    .get('/:id/users', (context) => {
      // A shelf without a list of followers is answered as an empty one.
      const { users = [] } = shelfIn(context, shelvesOf(context.var.world), teamSpaceIn(context))
      return context.json(users)
    })
    .put('/:id/users/.mput', async (context) => {
      const shelf = shelfIn(context, shelvesOf(context.var.world), teamSpaceIn(context))
      // Ids of people outside the team are dropped without an error, so the request succeeds even
      // if it adds nobody.
      const members = membersOf(context.var.world, teamOf(context)).map(({ id }) => id)
      addFollowers(
        shelf,
        (await readList(context)).map(String).filter((id) => members.includes(id)),
      )
      return context.json({})
    })
    .delete('/:id/users/:userId', (context) => {
      removeFollower(
        shelfIn(context, shelvesOf(context.var.world), teamSpaceIn(context)),
        context.req.param('userId'),
      )
      return context.json({})
    })
}

function addFollowers(shelf: Shelf, userIds: string[]) {
  // Whoever follows already is left out, so following again doesn't lengthen the list.
  const others = userIds.filter((id) => !isFollowedBy(shelf, id))
  shelf.users = [...(shelf.users ?? []), ...others.map((userId) => ({ userId }))]
}

function removeFollower(shelf: Shelf, accountId: string) {
  // A shelf without a list stays without one, and removing somebody who doesn't follow changes
  // nothing.
  shelf.users = shelf.users?.filter(({ userId }) => userId !== accountId)
}
