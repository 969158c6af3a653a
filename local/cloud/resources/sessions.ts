import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { enter, findAccounts, isAddress } from '../accounts.ts'
import { readRecord } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import { redeemCode } from '../sign-in-codes.ts'
import { accountOf, decodeRecord, issueTokens, readToken } from '../tokens.ts'

/** How a session begins, is renewed and ends. */
export const sessions = new Hono<CloudEnv>()
  .post('/v3/auth/token', async (context) => {
    const form = new URLSearchParams(await context.req.text())
    const isRenewal = form.get('grant_type') === 'refresh_token'
    return context.json(isRenewal ? renew(context, form) : exchangeCode(context, form))
  })

  /** Which login an address, or an account of the phone, is known under. */
  .post('/v3/auth/suggestions', async (context) => {
    requireSignInPassword(context)
    const { email, token } = await readRecord(context)
    const known = findAccounts(context.var.world, {
      email: typeof email === 'string' ? email : readIdentity(token),
    })
    return context.json({
      found: known.length > 0,
      tandroLoginExists: known.some(({ provider }) => provider === 'TandroLogin'),
      suggestedProvider: known[0]?.provider ?? null,
    })
  })
  /** Signs in with an account of the phone. */
  .post('/v3/auth/fastline', async (context) => {
    requireSignInPassword(context)
    const { provider, token } = await readRecord(context)
    if (provider !== 'Google' && provider !== 'AppleSignIn') {
      throw new HTTPException(400, { message: 'provider must be Google or AppleSignIn' })
    }
    const { account } = enter(context.var.world, readIdentity(token), provider)
    return context.json(issueTokens(context.var.world, account))
  })

  /** The pages that connect an outside service are opened without a token; this key says whose they are. */
  .post('/v3/auth/preAuth', async (context) => {
    const { id: account } = signedIn(context)
    const { redirectUri, provider } = await readRecord(context)
    const stateKey = randomUUID()
    context.var.world.connectionRequests.set(stateKey, {
      account,
      redirectUri: String(redirectUri),
      provider: provider === undefined ? undefined : String(provider),
    })
    return context.json({ stateKey })
  })

  // Answers whatever the token is worth: an erased account signs out too.
  .post('/v3/auth/logout', (context) => {
    const { token, world } = context.var
    if (token) world.endedSessions.add(token.session)
    return context.json({})
  })

function renew({ var: { worlds } }: Context<CloudEnv>, form: URLSearchParams) {
  const token = readToken(form.get('refresh_token') ?? undefined)
  const world = worlds.find(token?.world)
  const account = accountOf(world, token, 'renewal')
  if (!account) throw new HTTPException(401, { message: 'refresh token is not valid' })
  return issueTokens(world, account, token?.session)
}

function exchangeCode({ var: { world } }: Context<CloudEnv>, form: URLSearchParams) {
  const grant = form.get('client_id') === 'tandro' ? redeemCode(world, form) : undefined
  const account = world.accounts.get(grant?.account ?? '')
  if (!account) throw new HTTPException(401, { message: 'code or verifier is not valid' })
  return { ...issueTokens(world, account), is_new_account: grant?.isNew }
}

function requireSignInPassword(context: Context<CloudEnv>) {
  const expected = `Basic ${btoa(`tandro:${context.var.signInPassword}`)}`
  if (context.req.header('Authorization') === expected) return
  throw new HTTPException(401, { message: 'wrong sign-in password' })
}

/** Whom the identity token of Google or Apple names, in its middle part. */
function readIdentity(token: unknown): string {
  const claims = decodeRecord(String(token).split('.')[1])
  if (isAddress(claims?.email)) return claims.email
  throw new HTTPException(401, { message: 'identity token is not valid' })
}
