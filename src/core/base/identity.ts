import { type ProfileJson, readProfile, type UserProfile } from '../../model/account/profile'
import { readTeamInfo, type TeamInfo } from '../../model/account/team'
import { forceHttps } from '../../model/address/secure-url'
import { readAnything, readTableOf } from '../../model/field-readers'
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
  const profileAnswer = getRecord('!{cloud}/v3/profile', readProfile, asksWhoIsHere).then(normalizeProfile)
  const [profile, enterprise, preferences] = await Promise.all([
    profileAnswer,
    profileAnswer.then(({ enterpriseStatus }) =>
      enterpriseStatus ? getRecord('!{cloud}/v3/enterprise', readTeamInfo, asksWhoIsHere) : undefined,
    ),
    getRecord('!{cloud}/v3/preferences', readTableOf(readAnything), asksWhoIsHere),
  ])
  if (!preferences) throw new Error('no preferences')

  if (profile.plan && session.plan !== profile.plan) {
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
export function normalizeProfile(profile: ProfileJson | undefined): UserProfile {
  if (!profile) throw new Error('no profile')
  const { id, fullName, picture } = profile
  return { ...profile, userId: id, name: fullName, picture: picture && forceHttps(picture) }
}
