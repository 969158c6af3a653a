/*
 * Serves the folders of sources over HTTP: listing, saving, putting away, and adding or removing
 * sources. The same set of routes is mounted twice, once for the caller's own space and once for
 * the team's, and the space is worked out anew for each request. Handlers change the folders in
 * the world directly, so a change shows in the next request. Stored folders hold little more than
 * ids and titles of their sources; the full descriptions are filled in when an answer is written.
 */
import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { CollectionJson } from '../../../src/model/library/collection'
import { type Fields, readRecord, readRecords } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { foldersBehind, ownedBy, type Reader } from '../library.ts'
import {
  nameShelf,
  ownSpaceIn,
  pickFields,
  readCover,
  requireShelf,
  type SpaceIn,
  shelfIn,
  teamSpaceIn,
} from '../shelves.ts'
import { describeSource, findSource } from '../sources.ts'
import { readerOf } from '../stream-answers.ts'
import type { Folder } from './folder-seeds.ts'

/** The folders of sources, one's own and the team's. */
export const folders = new Hono<CloudEnv>()
  .route('/v3/collections', foldersIn(ownSpaceIn))
  .route('/v3/enterprise/collections', foldersIn(teamSpaceIn))

/**
 * The two mounts differ in nothing but `spaceIn`, which yields a prefix such as `user/mira` or
 * `enterprise/halyard`. Code that has to tell them apart looks at how that prefix starts.
 */
function foldersIn(spaceIn: SpaceIn) {
  // Saving a single folder is answered with a list too, so callers can read each of these answers
  // in the same way.
  const answer = (context: Context<CloudEnv>, saved: Folder[]) => {
    const reader = readerOf(context)
    return context.json(saved.map((folder) => describeFolder(reader, folder)))
  }
  return (
    new Hono<CloudEnv>()
      .get('/', (context) => {
        const all = ownedBy(context.var.world.folders, spaceIn(context))
        const withArchived = context.req.query('includeArchived') === 'true'
        return answer(
          context,
          all.filter(({ collectionArchived }) => withArchived || !collectionArchived),
        )
      })
      .post('/', async (context) => {
        const space = spaceIn(context)
        return answer(context, [saveFolder(readerOf(context), space, await readRecord(context))])
      })
      .post('/.mput', async (context) => {
        const space = spaceIn(context)
        const records = await readRecords(context)
        // Records are saved one after another, so a later one sees the folders made by those
        // before it. If one of them throws, what was saved earlier in the list stays.
        return answer(
          context,
          records.map((fields) => saveFolder(readerOf(context), space, fields)),
        )
      })
      .post('/:id/newsletter', (context) => {
        shelfIn(context, context.var.world.folders, spaceIn(context))
        return context.json({})
      })
      .post('/:id/feeds/.mput', async (context) => {
        // `folderIn` instead of `shelfIn`, because a built-in folder may have to be created when
        // its first source arrives.
        const folder = folderIn(context, spaceIn(context))
        return context.json(addFeeds(readerOf(context), folder, await readRecords(context)))
      })
      .post('/:id/feeds', async (context) => {
        const folder = folderIn(context, spaceIn(context))
        return context.json(addFeeds(readerOf(context), folder, [await readRecord(context)]))
      })
      .post('/:id', async (context) => {
        shelfIn(context, context.var.world.folders, spaceIn(context)).cover = await readCover(context)
        return context.json({})
      })

      .delete('/:id/feeds/.mdelete', async (context) => {
        const space = spaceIn(context)
        removeFeeds(
          context,
          space,
          (await readRecords(context)).map(({ id }) => String(id)),
        )
        return context.json({})
      })
      .delete('/:id/feeds/:feedId', (context) => {
        removeFeeds(context, spaceIn(context), [context.req.param('feedId')])
        return context.json({})
      })
      /** What a team has is only put away, unless the request asks for more. */
      .delete('/:id', (context) => {
        const space = spaceIn(context)
        const folder = shelfIn(context, context.var.world.folders, space)
        // Folders of an account are deleted at once. Those of a team just get a flag, which hides
        // them from the plain listing until `saveFolder` clears it; with `deleteContent=true` they
        // are deleted as well.
        const isGone = space.startsWith('user/') || context.req.query('deleteContent') === 'true'
        if (isGone) context.var.world.folders.delete(folder.id)
        else folder.collectionArchived = true
        return context.json({})
      })
  )
}

/**
 * Works on a copy, so the descriptions made for this reader don't end up in the stored folder.
 */
function describeFolder(reader: Reader, folder: Folder): CollectionJson {
  return { ...folder, feeds: folder.feeds.map((feed) => describeSource(reader, feed)) }
}

/** Saving a folder that was put away brings it back. Its sources only leave by requests of their own. */
function saveFolder(reader: Reader, space: string, fields: Fields): Folder {
  const { folders } = reader.world
  // Without an id a new folder is made. With one, the folder has to be found in this space, so
  // saving can't create a folder under an id of the caller's choice.
  const known = fields.id === undefined ? undefined : requireShelf(folders, space, String(fields.id))
  // Later spreads win: first what was there, or the defaults of a new folder, then the fields
  // sent, then the naming. New team folders start with an empty list of followers, own folders
  // with none at all.
  const folder: Folder = {
    ...(known ?? { created: Date.now(), feeds: [], users: space.startsWith('user/') ? undefined : [] }),
    ...pickFields(fields, ['description', 'cover', 'emailSettings']),
    ...nameShelf(folders, `${space}/category/`, fields),
    collectionArchived: undefined,
  }
  folders.set(folder.id, folder)
  // Adds to the sources or retitles them; those not mentioned stay in the folder. Anything but a
  // list counts as no sources.
  addFeeds(reader, folder, Array.isArray(fields.feeds) ? fields.feeds : [])
  return folder
}

/** Of the folders that are there without having been made. */
const builtInLabels: Record<string, string> = { must: 'Favorites', uncategorized: 'Uncategorized' }

/** The folder that takes sources in. */
function folderIn(context: Context<CloudEnv>, space: string): Folder {
  const { folders } = context.var.world
  const id = context.req.param('id') ?? ''
  // For `user/mira/category/global.must` the name is `must`. Ids of a team don't match and leave
  // the name empty, so no label is found for them.
  const [, name = ''] = /^user\/.*\/global\.(\w+)$/.exec(id) ?? []
  const label = builtInLabels[name]
  // The prefix check keeps a request from creating a built-in folder in somebody else's space. The
  // slash matters: without it `user/ada` would also fit an account called `user/adam`.
  if (label && !folders.has(id) && id.startsWith(`${space}/`)) {
    folders.set(id, { id, label, created: Date.now(), feeds: [] })
  }
  return requireShelf(folders, space, id)
}

/** A source that is there already takes the new title. One that the cloud can't find is left out of the answer. */
function addFeeds(reader: Reader, folder: Folder, added: Fields[]) {
  // A source sent twice ends up in the folder once, as the second finds the first. Without a title
  // in the request, the title the folder already had is kept.
  return added.flatMap((fields) => {
    const id = String(fields.id)
    if (!findSource(reader.world, id)) return []
    const title = typeof fields.title === 'string' ? fields.title : undefined
    const known = folder.feeds.find((feed) => feed.id === id)
    if (known) known.title = title ?? known.title
    else folder.feeds.push({ id, title })
    return [describeSource(reader, { id, title })]
  })
}

/** Out of one folder, or out of all of a space. It does no harm when they aren't there. */
function removeFeeds(context: Context<CloudEnv>, space: string, feedIds: string[]) {
  const id = context.req.param('id') ?? ''
  // Checked before the lookup, because `foldersBehind` is given the id but not the space, and one
  // id may lead to several folders.
  if (!id.startsWith(`${space}/`)) throw new HTTPException(404, { message: `no such folder: ${id}` })
  for (const folder of foldersBehind(context.var.world, id)) {
    folder.feeds = folder.feeds.filter((feed) => !feedIds.includes(feed.id))
  }
}
