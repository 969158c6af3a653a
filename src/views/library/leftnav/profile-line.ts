import type { UserProfile } from '../../../model/account/profile'

/** Whom people signed in with, by the cloud's name for it. */
const providerLabels: Partial<Record<string, string>> = {
  Twitter: 'Twitter',
  Facebook: 'Facebook',
  Evernote: 'Evernote',
  WindowsLive: 'Microsoft',
  Tandro: 'Tandro',
  TandroLogin: 'Tandro',
  AppleSignIn: 'Apple',
  Google: 'Google',
  GooglePlus: 'Google',
}

/** The address or handle that someone is known by. */
export function describeIdentity(profile: Partial<UserProfile>, provider?: string): string | undefined {
  const { email, fullName, twitter } = profile
  return provider === 'Twitter' && twitter ? `@${twitter}` : email || fullName
}

/** How they signed in. Team logins have no label: there the team says more. */
export function describeSignIn(profile: Partial<UserProfile>, provider = 'Unknown'): string {
  const { enterpriseDescription, enterpriseName } = profile
  const label = providerLabels[provider]
  if (!label && enterpriseName) return `Team ${enterpriseDescription || enterpriseName}`
  return `Logged in via ${label ?? provider}`
}
