import { readRecordOf, readText } from '../../model/field-readers'
import { postForRecord } from './http'

/** The pages that connect an outside service open without a token; by this key the cloud knows whose they are. */
export async function askPreAuthStateKey(redirectUri: string, provider?: string): Promise<string> {
  const answer = await postForRecord('!{cloud}/v3/auth/preAuth', readRecordOf({ stateKey: readText }), {
    redirectUri,
    provider,
  })
  if (!answer?.stateKey) throw new Error('no state key')
  return answer.stateKey
}
