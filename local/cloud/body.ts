/*
 * Reads the JSON body of a request and checks its outer shape, answering anything else with status
 * 400. The three exported readers narrow what `readJson` has parsed; the fields inside stay
 * `unknown` for the caller to check.
 */
import type { Context } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { isRecord } from '../../src/model/is-record.ts'

export type Fields = Record<string, unknown>

export async function readRecord(context: Context): Promise<Fields> {
  const body = await readJson(context)
  if (isRecord(body)) return body
  throw new HTTPException(400, { message: 'expected a record' })
}

export async function readList(context: Context): Promise<unknown[]> {
  const body = await readJson(context)
  if (Array.isArray(body)) return body
  throw new HTTPException(400, { message: 'expected a list' })
}

export async function readRecords(context: Context): Promise<Fields[]> {
  const list = await readList(context)
  if (list.every(isRecord)) return list
  throw new HTTPException(400, { message: 'expected a list of records' })
}

async function readJson(context: Context): Promise<unknown> {
  try {
    // Without `await` here, a failed parse would pass by the `catch`.
    return await context.req.json()
  } catch {
    throw new HTTPException(400, { message: 'body is not JSON' })
  }
}
