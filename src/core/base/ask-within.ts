import { sleep } from '../../model/time/sleep'

/** The answer of a request. Returns nothing when the request fails or takes longer than this. */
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
