const names = new Map([
  ['TandroLogin', 'Tandro'],
  ['WindowsLive', 'Microsoft'],
  ['AppleSignIn', 'Apple'],
])

/** What people call the provider by which the cloud knows them. A team's own login may have a name. */
export function loginProviderLabel(provider = '', singleSignOn = 'Enterprise'): string {
  return provider === 'SAML' ? `${singleSignOn} SSO` : (names.get(provider) ?? provider)
}
