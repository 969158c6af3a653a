import { getRecord, postForRecord } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import { createPkceState } from '../../core/base/pkce'
import { type Session, SessionCache } from '../../core/base/session'
import { settings } from '../../core/base/settings'
import { PATIENCE } from '../../core/base/tell-when-slow'
import { readTokenAnswer, readTokens } from '../../core/base/token-answer'
import { openUrl } from '../../core/shell/shell'
import { buildQueryString } from '../../model/address/query-string'
import { getAppBaseUrl } from '../../model/address/url-parts'
import { readRecordOf, readText } from '../../model/field-readers'
import { sleep } from '../../model/time/sleep'

/** The result of an invitation. "inProgress" means that the app is about to reload or to open the browser. */
export type InviteStatus = 'inProgress' | 'isDeleted' | 'isUsed' | 'isUserOnDifferentTeam'

export interface InvitationState {
  /** An open invitation may have none. */
  status?: string
  enterpriseName?: string
  /** The email address that was invited. */
  email?: string
}

const readInvitationState = readRecordOf<InvitationState>({
  status: readText,
  enterpriseName: readText,
  email: readText,
})

/** Waits for `askConsent` before the user joins, because the link may come from any app, or from an article. */
export async function joinTeam(
  key: string,
  askConsent: (teamName: string) => Promise<void>,
): Promise<InviteStatus> {
  const invitation = await fetchInvitation(key)
  if (!invitation) {
    console.warn('[invited] failed to load an invitation')
    return 'isDeleted'
  }
  const { enterpriseName, status } = invitation
  if (status === 'accepted') {
    if (!(await hasJoined(enterpriseName))) return 'isUsed'
    await startInTeam()
  } else if (!corvane.hasBusinessAccess()) {
    await askConsent(enterpriseName ?? 'the team')
    const session = SessionCache.load()
    await (session ? accept(key, enterpriseName, session) : acceptSignedOut(key))
  } else if (corvane.getEnterpriseId() === enterpriseName) {
    await corvane.service('tabsManager').askOpenPage('my')
  } else {
    return 'isUserOnDifferentTeam'
  }
  return 'inProgress'
}

/** Sent without the user's token: the cloud only needs the key. */
export function fetchInvitation(key: string): Promise<InvitationState | undefined> {
  const url = `!{cloud}/v3/enterprise/invite/${encodeURIComponent(key)}`
  return getRecord(url, readInvitationState, { authenticated: false })
}

async function accept(key: string, teamName: string | undefined, session: Readonly<Session>) {
  const checkAccount = holdAccount()
  try {
    const answer = await postForRecord(
      `!{cloud}/v3/enterprise/join/${encodeURIComponent(key)}`,
      readTokenAnswer,
      {},
    )
    checkAccount()
    SessionCache.save({ ...session, ...readTokens(answer, session) })
  } catch (error) {
    checkAccount()
    // The old session still works, and is renewed at the next start.
    if (!(await hasJoined(teamName).catch(() => false))) throw error
  }
  await startInTeam()
}

/** Whether the user has joined the team, although the app doesn't know it because the answer was lost. */
async function hasJoined(teamName: string | undefined): Promise<boolean> {
  if (!teamName || !corvane.getUserId() || corvane.hasBusinessAccess()) return false
  return (await corvane.service('profile').askRefreshUserInfo()).enterpriseName === teamName
}

/** Team members have another plan, so the app restarts with a new session. */
async function startInTeam() {
  const preferences = corvane.service('preferences')
  preferences.setPreference('newAccountSetupCompleted', 'yes')
  await Promise.race([preferences.askFlush(), sleep(PATIENCE)])
  // The native shell needs a moment to store the session.
  await sleep(100)
  location.replace(`${getAppBaseUrl()}/my`)
}

/** Lets the user join in the browser inside the app. It returns to the app like any sign-in. */
async function acceptSignedOut(key: string) {
  // Leads to the start page, not to where an earlier sign-up was given up.
  const { codeChallenge, randomState } = await createPkceState({ nextUri: '' })
  const query = buildQueryString({
    invitation_key: key,
    redirect_uri: 'tandro://oauth',
    code_challenge: codeChallenge,
    code_challenge_method: 'S256',
    state: randomState,
  })
  await openUrl(`${settings.authBase}/v3/auth/join?${query}`, 'in-app')
  // If the user closes the browser without joining, the start page is open.
  await corvane.service('tabsManager').askOpenStartPage()
}
