import type { UserProfile } from '../../model/account/profile'
import type { TeamInfo } from '../../model/account/team'
import { forceHttps } from '../../model/address/secure-url'
import { isRecord } from '../../model/is-record'
import { getRecord } from './http'
import { ensureSession, renewSession } from './session'

/** Who is signed in, as the services are told. */
export interface IdentityContext {
  userId: string
  profile: UserProfile
  /** Missing when the user has no team. */
  enterprise?: TeamInfo
  preferences: Record<string, unknown>
  plan: string
}

const asksWhoIsHere = { asksWhoIsHere: true }

/** Fails when nobody is signed in, and when a part of the answer is missing. */
export async function fetchIdentityContext({ renewSession: mayRenew = true } = {}): Promise<IdentityContext> {
  let session = await ensureSession()
  if (!session) throw new Error('no session')

  // The start of the app waits for these requests, so they run at the same time wherever possible.
  const profileAnswer = getRecord('!{cloud}/v3/profile', asksWhoIsHere).then(normalizeProfile)
  const [profile, enterprise, preferences] = await Promise.all([
    profileAnswer,
    profileAnswer.then(({ enterpriseStatus }) =>
      enterpriseStatus ? getRecord<TeamInfo>('!{cloud}/v3/enterprise', asksWhoIsHere) : undefined,
    ),
    getRecord<Record<string, unknown>>('!{cloud}/v3/preferences', asksWhoIsHere),
  ])
  if (!preferences) throw new Error('no preferences')

  if (session.plan !== profile.plan) {
    console.warn(`session should be updated (session=${session.plan} profile=${profile.plan})`)
    if (mayRenew) session = await renewSession(session)
    if (!session) throw new Error('no session')
  }
  return {
    userId: session.tandroId,
    profile,
    enterprise,
    preferences,
    plan: session.plan,
  }
}

/** Completes the profile from the cloud. */
export function normalizeProfile(answer: unknown): UserProfile {
  if (!isProfile(answer)) throw new Error('no profile')
  const { id, fullName, picture } = answer
  return { ...answer, userId: id, name: fullName, picture: picture && forceHttps(picture) }
}

/** Only checks that the answer is a record. Its fields are trusted. */
function isProfile(answer: unknown): answer is Omit<UserProfile, 'userId' | 'name'> {
  return isRecord(answer)
}
