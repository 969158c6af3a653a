import { sleep } from '../../model/time/sleep'

/** Resolves to the answer of a request, or to nothing when the request fails or takes longer than this. */
export function askWithin<Answer>(
  milliseconds: number,
  request: Promise<Answer>,
): Promise<Answer | undefined> {
  const answer = request.catch((error: unknown) => {
    console.warn('[core] went on without an answer', error)
    return undefined
  })
  return Promise.race([answer, sleep(milliseconds).then(() => undefined)])
}
