import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { CloudEnv } from '../caller.ts'
import { accountOf, issueTokens, readToken } from '../tokens.ts'

/** How a session is renewed and ends. */
export const sessions = new Hono<CloudEnv>()
  .post('/v3/auth/token', async (context) => {
    const form = new URLSearchParams(await context.req.text())
    const token = readToken(form.get('refresh_token') ?? undefined)
    const world = token ? context.var.worlds.find(token.world) : context.var.world
    const account = accountOf(world, token, 'renewal')
    if (!token || !account) throw new HTTPException(401, { message: 'refresh token is not valid' })
    return context.json(issueTokens(world, account, token.session))
  })
  // Answers whatever the token is worth: an erased account signs out too.
  .post('/v3/auth/logout', (context) => {
    const { token, world } = context.var
    if (token) world.endedSessions.add(token.session)
    return context.json({})
  })
