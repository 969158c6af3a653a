import { getRecord, postForRecord } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import { createPkceState } from '../../core/base/pkce'
import { type Session, SessionCache } from '../../core/base/session'
import { settings } from '../../core/base/settings'
import { PATIENCE } from '../../core/base/tell-when-slow'
import { readTokens, type TokenAnswer } from '../../core/base/token-answer'
import { openUrl } from '../../core/shell/shell'
import { buildQueryString } from '../../model/address/query-string'
import { getAppBaseUrl } from '../../model/address/url-parts'
import { sleep } from '../../model/time/sleep'

/** What became of an invitation; "inProgress" means that the app goes on elsewhere. */
export type InviteStatus = 'inProgress' | 'isDeleted' | 'isUsed' | 'isUserOnDifferentTeam'

export interface InvitationState {
  status: string
  enterpriseName: string
  /** The address that was invited. */
  email?: string
}

/** Joins nobody before `askConsent` is done: any app's link leads here, and so does one in an article. */
export async function joinTeam(
  key: string,
  askConsent: (teamName: string) => Promise<void>,
): Promise<InviteStatus> {
  const invitation = await fetchInvitation(key)
  if (!invitation) {
    console.warn(`[invited] failed to load invitation ${key}`)
    return 'isDeleted'
  }
  const { enterpriseName, status } = invitation
  if (status === 'accepted') {
    if (!(await hasJoined(enterpriseName))) return 'isUsed'
    await startInTeam()
  } else if (!corvane.hasBusinessAccess()) {
    await askConsent(enterpriseName)
    const session = SessionCache.load()
    await (session ? accept(key, enterpriseName, session) : acceptSignedOut(key))
  } else if (corvane.getEnterpriseId() === enterpriseName) {
    await corvane.service('tabsManager').askOpenPage('my')
  } else {
    return 'isUserOnDifferentTeam'
  }
  return 'inProgress'
}

/** Without the user's token: the key is all that the cloud wants to see. */
export function fetchInvitation(key: string): Promise<InvitationState | undefined> {
  const url = `!{cloud}/v3/enterprise/invite/${encodeURIComponent(key)}`
  return getRecord(url, { authenticated: false })
}

async function accept(key: string, teamName: string, session: Readonly<Session>) {
  const checkAccount = holdAccount()
  try {
    const answer = await postForRecord<TokenAnswer>(
      `!{cloud}/v3/enterprise/join/${encodeURIComponent(key)}`,
      {},
    )
    checkAccount()
    SessionCache.save({ ...session, ...readTokens(answer) })
  } catch (error) {
    checkAccount()
    // The old session still works, and is renewed at the start.
    if (!(await hasJoined(teamName).catch(() => false))) throw error
  }
  await startInTeam()
}

/** Whether somebody whom the app takes for a stranger is in the team: the answer to joining may have been lost. */
async function hasJoined(teamName: string): Promise<boolean> {
  if (!corvane.getUserId() || corvane.hasBusinessAccess()) return false
  return (await corvane.service('profile').askRefreshUserInfo()).enterpriseName === teamName
}

/** The team's members have another plan, so the app starts again with a new session. */
async function startInTeam() {
  const preferences = corvane.service('preferences')
  preferences.setPreference('newAccountSetupCompleted', 'yes')
  await Promise.race([preferences.askFlush(), sleep(PATIENCE)])
  // The phone takes a moment to store the session.
  await sleep(100)
  location.replace(`${getAppBaseUrl()}/my`)
}

/** Joins in the browser inside the app, and comes back as every sign-in does. */
async function acceptSignedOut(key: string) {
  const { codeChallenge, randomState } = await createPkceState()
  const query = buildQueryString({
    invitation_key: key,
    redirect_uri: 'tandro://oauth',
    code_challenge: codeChallenge,
    code_challenge_method: 'S256',
    state: randomState,
  })
  await openUrl(`${settings.authBase}/v3/auth/join?${query}`, 'in-app')
  // Whoever closes the browser without joining finds a page to go on from.
  await corvane.service('tabsManager').askOpenStartPage()
}
