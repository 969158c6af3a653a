/*
 * Picks a partner address from the customization preference and posts the article's id, address
 * and title there with the user's id. Without a partner nothing is sent, and a failed request ends
 * as a warning in the console.
 */
import { settings } from '../../core/base/settings'
import { buildQueryString } from '../address/query-string'
import type { JSONEntry } from '../entry/entry'

/** Hands an article to the partner service, for accounts whose customization names it. Never fails. */
export async function shareToRedef(entry: JSONEntry): Promise<void> {
  const partner = getPartner()
  if (!partner) return
  const query = buildQueryString({
    id: entry.getId(),
    url: entry.getBestLink({ fallback: true }),
    title: entry.getTitle(),
    userId: corvane.getUserId(),
  })
  try {
    await corvane.service('net').POST(`${partner}/add/tandro/?${query}`, undefined, { once: true })
  } catch (error) {
    const { name, message } = error as Error
    console.warn(`[web] failed to share with REDEF:${name} -- ${message}`)
  }
}

function getPartner(): string | undefined {
  const customization = corvane.service('preferences').getPreference('customizationKey')
  // "REDEFSTAGE" also contains "REDEF", so it has to be tested first; otherwise staging accounts
  // would get redefBase.
  if (customization.includes('REDEFSTAGE')) return settings.redefStagingBase
  return customization.includes('REDEF') ? settings.redefBase : undefined
}
