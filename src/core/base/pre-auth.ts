import { isRecord } from '../../model/is-record'
import { postJson } from './http'

/** The pages that connect an outside service open without a token; by this key the cloud knows whose they are. */
export async function askPreAuthStateKey(redirectUri: string, provider?: string): Promise<string> {
  const answer = await postJson('!{cloud}/v3/auth/preAuth', { redirectUri, provider })
  if (!isRecord(answer) || typeof answer.stateKey !== 'string') throw new Error('no state key')
  return answer.stateKey
}
