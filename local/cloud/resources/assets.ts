/*
 * Takes uploads in two ways, directly as a form or through an address given out beforehand, and
 * starts extraction for files that have arrived. The uploads map of a world ties these together:
 * an id that is absent was never given out, undefined means that the file is still awaited, and a
 * number is its size.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { readRecords } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { teamOf } from '../teams.ts'

/** Files that a team uploads. Only their size is kept. */
export const assets = new Hono<CloudEnv>()
  .post('/v3/enterprise/assets', async (context) => {
    teamOf(context)
    const { file } = await context.req.parseBody()
    // A plain text field arrives as a string and a missing one as undefined; both end here.
    if (!(file instanceof File)) throw new HTTPException(400, { message: 'expected a file' })
    const id = randomUUID()
    context.var.world.uploads.set(id, file.size)
    return context.json({ id, name: file.name, contentType: file.type, size: file.size })
  })
  /** An address for each file, which takes it without a token. */
  .post('/v3/enterprise/assets/upload-url', async (context) => {
    teamOf(context)
    const slots = (await readRecords(context)).map(({ contentType }) => {
      const id = randomUUID()
      context.var.world.uploads.set(id, undefined)
      return {
        id,
        uploadUrl: `local-cloud:/uploads/${context.var.world.id}/${id}`,
        headers: { 'Content-Type': String(contentType) },
      }
    })
    return context.json(slots)
  })
  .put('/uploads/:world/:id', async (context) => {
    const { world, id } = context.req.param()
    // Without a token nothing else tells whose upload this is, so the address names the world.
    const { uploads } = context.var.worlds.find(world)
    if (!uploads.has(id)) return context.notFound()
    uploads.set(id, (await context.req.arrayBuffer()).byteLength)
    return context.body(null, 204)
  })
  .post('/v3/enterprise/assets/extract', async (context) => {
    teamOf(context)
    const files = await readRecords(context)
    // Compared with undefined because an empty file has size 0 and still counts as uploaded.
    // Unknown ids and unfilled slots are refused alike.
    const missing = files.find(({ id }) => context.var.world.uploads.get(String(id)) === undefined)
    if (missing) throw new HTTPException(400, { message: `not uploaded: ${missing.name}` })
    return context.json(files.map(({ id, name }) => ({ id, name, status: 'extracting' })))
  })
