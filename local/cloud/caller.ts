import type { Context, MiddlewareHandler } from 'hono'
import { getCookie } from 'hono/cookie'
import { HTTPException } from 'hono/http-exception'
import type { Account } from './accounts.ts'
import { accountOf, readToken, type Token } from './tokens.ts'
import type { World } from './world.ts'
import type { Worlds } from './worlds.ts'

export interface CloudEnv {
  Variables: { worlds: Worlds; world: World; token?: Token; signInPassword: string }
}

export const worldCookie = 'tandro-world'

/** A request belongs to the world of its token, else to that of its cookie, else to the one of the page. */
export function recogniseCaller(worlds: Worlds, signInPassword: string): MiddlewareHandler<CloudEnv> {
  return async (context, next) => {
    const token = readToken(context.req.header('Authorization')?.replace(/^Bearer /, ''))
    context.set('worlds', worlds)
    context.set('world', worlds.find(token?.world ?? getCookie(context, worldCookie)))
    context.set('token', token)
    context.set('signInPassword', signInPassword)
    await next()
  }
}

export function signedIn(context: Context<CloudEnv>): Account {
  const account = accountOf(context.var.world, context.var.token, 'access')
  if (!account) throw new HTTPException(401, { message: 'token expired or unknown' })
  return account
}

/** The address of this cloud for the caller, who may have opened its page by any name of this machine. */
export function ownAddress(context: Context): string {
  return `${new URL(context.req.url).origin}/cloud`
}
