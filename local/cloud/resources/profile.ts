/*
 * Shows, changes and erases the account that is signed in, with describeAccount shaping the answer
 * to both reading and changing.
 */
import { Hono } from 'hono'
import { describeAccount } from '../accounts.ts'
import { readRecord } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'

export const profile = new Hono<CloudEnv>()
  .get('/v3/profile', (context) => context.json(describeAccount(context.var.world, signedIn(context))))
  .post('/v3/profile', async (context) => {
    const account = signedIn(context)
    // Sent fields win over stored ones, and details that aren't sent stay.
    account.details = { ...account.details, ...(await readRecord(context)) }
    return context.json(describeAccount(context.var.world, account))
  })
  .delete('/v3/profile', (context) => {
    const { id } = signedIn(context)
    context.var.world.accounts.delete(id)
    // The id is remembered separately, because the account itself has just left the map.
    context.var.world.erasedAccounts.add(id)
    return context.json({})
  })
