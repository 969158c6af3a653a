const pending = new Map<string, Promise<unknown>>()

/**
 * Lets all callers of an operation share one request: the pending one, or else the one that `start` begins. By
 * convention, the kind is the name of the service's class. The name is that of the operation, with whatever
 * distinguishes its calls.
 */
export function inFlightPromise<Answer>(
  kind: string,
  name: string,
  start: () => Promise<Answer>,
  { force = false } = {},
): Promise<Answer> {
  const key = `${kind}:${name}`
  const running = pending.get(key) as Promise<Answer> | undefined
  if (running && !force) return running

  const promise = start()
  pending.set(key, promise)
  const forget = () => {
    if (pending.get(key) === promise) pending.delete(key)
  }
  promise.then(forget, forget)
  return promise
}
