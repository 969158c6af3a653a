import { setTimeout as wait } from 'node:timers/promises'
import type { HttpBindings } from '@hono/node-server'
import type { MiddlewareHandler } from 'hono'
import type { CloudEnv } from './caller.ts'

/** How a world misbehaves, for tests. The first rule that fits a request decides. */
export interface Fault {
  /** Any method when absent. */
  method?: string
  /** A pattern for the path below `/cloud`, as in `^/v3/profile$`. */
  path: string
  /** Milliseconds before anything else happens. */
  delay?: number
  /** Answers this in place of the resource. A body that begins with `<` is a web page. */
  status?: number
  body?: string
  /** The resource does its work, but half of the answer is lost. */
  cut?: boolean
  /** No answer ever comes. */
  hang?: boolean
  /** The resource does its work all the same. Without `status` or `hang` the connection breaks afterwards. */
  lost?: boolean
}

export const misbehave: MiddlewareHandler<CloudEnv> = async (context, next) => {
  const { method, raw } = context.req
  const path = context.req.path.replace('/cloud', '')
  const fault = context.var.world.faults.find(
    (rule) => (rule.method ?? method) === method && new RegExp(rule.path).test(path),
  )
  if (fault?.delay) await wait(fault.delay)
  const isWorking = !fault?.hang && !fault?.status
  if (isWorking || fault?.lost) await next()
  if (!fault) return

  let answer: Response | undefined
  if (fault.hang) {
    await new Promise((resolve) => raw.signal.addEventListener('abort', resolve))
    answer = new Response(null)
  } else if (fault.status) {
    const { body = '', status } = fault
    answer = new Response(body, {
      status,
      headers: body.startsWith('<') ? { 'Content-Type': 'text/html' } : {},
    })
  } else if (fault.lost) {
    answer = loseConnection(context.env as Partial<HttpBindings>)
  } else if (fault.cut) {
    const text = await context.res.text()
    answer = new Response(text.slice(0, text.length / 2), context.res)
  }
  if (!answer) return
  // Else the headers of the first answer would be added to this one.
  context.res = undefined
  context.res = answer
}

/** Tests that talk to the cloud without a server get an answer that breaks off. */
function loseConnection({ incoming }: Partial<HttpBindings> = {}): Response {
  incoming?.socket.destroy()
  if (incoming) return new Response(null)
  return new Response(new ReadableStream({ start: (body) => body.error(new Error('connection lost')) }))
}
