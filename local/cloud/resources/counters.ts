import { Hono } from 'hono'
import type { CloudEnv } from '../caller.ts'

/** Counts what people use. Nobody reads the numbers here. */
export const counters = new Hono<CloudEnv>().post('/v3/dailycounter/:name', (context) => context.json({}))
