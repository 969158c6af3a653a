const pending = new Map<string, Promise<unknown>>()

/**
 * Lets all callers of one operation share one request: the one under way, else the one that `start` begins.
 * By convention the kind is the service's class name and the name its operation, with what tells calls apart.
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
