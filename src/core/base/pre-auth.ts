import { postForRecord } from './http'

/** The pages that connect an outside service open without a token; by this key the cloud knows whose they are. */
export async function askPreAuthStateKey(redirectUri: string, provider?: string): Promise<string> {
  const answer = await postForRecord<{ stateKey: unknown }>('!{cloud}/v3/auth/preAuth', {
    redirectUri,
    provider,
  })
  if (typeof answer?.stateKey !== 'string') throw new Error('no state key')
  return answer.stateKey
}
