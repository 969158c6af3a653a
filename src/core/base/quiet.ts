const requests = new Set<Promise<unknown>>()

/** Counts a request among those that `untilQuiet` waits for. */
export function countRequest<Answer>(request: Promise<Answer>): Promise<Answer> {
  const forget = () => requests.delete(request)
  requests.add(request)
  request.then(forget, forget)
  return request
}

/** Resolves when no answer is due any more, and what has come is drawn. */
export async function untilQuiet(): Promise<void> {
  do {
    await Promise.allSettled(requests)
    await untilIdle()
  } while (requests.size > 0)
}

/** Resolves when the app has nothing better to do. */
export function untilIdle(): Promise<unknown> {
  return new Promise((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve)
    // Not every web view can tell when it is idle.
    else setTimeout(resolve, 50)
  })
}
