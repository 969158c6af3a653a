/*
 * Keeps an account's preferences as a map, which is sent out as a plain object and changed key by
 * key, so that keys missing from a request keep their values.
 */
import { Hono } from 'hono'
import { readRecord } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'

/**
 * Sent as a value, this removes the key, so it can't be stored as a value itself.
 */
export const deleteMarker = '==DELETE=='

/** Values come back as they were sent, whatever their type. */
export const preferences = new Hono<CloudEnv>()
  .get('/v3/preferences', (context) => context.json(Object.fromEntries(signedIn(context).preferences)))
  .post('/v3/preferences', async (context) => {
    const account = signedIn(context)
    for (const [key, value] of Object.entries(await readRecord(context))) {
      if (value === deleteMarker) account.preferences.delete(key)
      else account.preferences.set(key, value)
    }
    return context.json({})
  })
