const names = new Map([
  ['TandroLogin', 'Tandro'],
  ['WindowsLive', 'Microsoft'],
  ['AppleSignIn', 'Apple'],
])

/** The usual name of a sign-in provider. The single sign-on of a team may have a name of its own. */
export function loginProviderLabel(provider = '', singleSignOn = 'Enterprise'): string {
  return provider === 'SAML' ? `${singleSignOn} SSO` : (names.get(provider) ?? provider)
}
