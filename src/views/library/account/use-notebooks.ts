/*
 * Lists the user's notebooks and asks for the consent that the listing needs. A missing connection
 * and a refused one both become the answer 'out of reach', while other failures stay errors. The
 * list is asked for again when the integrations service reports a changed connection.
 */
import type { Occasions } from '../../../core/base/hear'
import { isRefusal } from '../../../core/base/http'
import { useAsked } from '../../../core/base/service-hooks'
import type { Notebook } from '../../../services/integrations/evernote'

export const notebookSections = [
  ['Personal Notebooks', 'personal'],
  ['Business Notebooks', 'business'],
] as const

const occasions: Occasions = { integrations: ['onIntegrationConnectionChanged'] }

/** The user's notebooks. Evernote lists them only while the user's consent is valid. */
export function useNotebooks() {
  return useAsked(askNotebooks, occasions, '')
}

async function askNotebooks(): Promise<Notebook[] | 'out of reach'> {
  if (!(await corvane.service('integrations').askIsConnected('evernote'))) return 'out of reach'
  try {
    return await corvane.service('evernote').askListNotebooks()
  } catch (error) {
    // The connection check can pass and the listing still be refused, so a 403 counts as no
    // connection.
    if (isRefusal(error) && error.errorCode === 403) return 'out of reach'
    throw error
  }
}

/** Never fails: the user is told about an error. */
export async function askConsent() {
  const integrations = corvane.service('integrations')
  // 'out of reach' also covers an account that is connected but refused, so an existing connection
  // is renewed.
  if (await integrations.askIsConnected('evernote')) await integrations.askReconnect('evernote')
  else await integrations.connect('evernote')
}
