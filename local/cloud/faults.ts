import { setTimeout as wait } from 'node:timers/promises'
import type { MiddlewareHandler } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import type { CloudEnv } from './caller.ts'

/** How a world misbehaves, for tests. The first rule that fits a request decides. */
export interface Fault {
  /** Any method when absent. */
  method?: string
  /** A pattern for the path below `/cloud`, as in `^/v3/profile$`. */
  path: string
  /** Milliseconds before anything else happens. */
  delay?: number
  /** Answers this in place of the resource. */
  status?: number
  body?: string
  /** The resource does its work, but half of the answer is lost. */
  cut?: boolean
  /** No answer ever comes. */
  hang?: boolean
}

export const misbehave: MiddlewareHandler<CloudEnv> = async (context, next) => {
  const { method, raw } = context.req
  const path = context.req.path.replace('/cloud', '')
  const fault = context.var.world.faults.find(
    (rule) => (rule.method ?? method) === method && new RegExp(rule.path).test(path),
  )
  if (fault?.delay) await wait(fault.delay)
  if (fault?.hang) {
    await new Promise((resolve) => raw.signal.addEventListener('abort', resolve))
    return context.body(null)
  }
  if (fault?.status) return context.body(fault.body ?? '', fault.status as ContentfulStatusCode)
  await next()
  if (fault?.cut) {
    const text = await context.res.text()
    context.res = new Response(text.slice(0, text.length / 2), context.res)
  }
}
