/** Whom people can sign in with: the name that they know, and the one that the cloud uses. */
export const SignInProviders = {
  tandro: { name: 'Email', serverName: 'TandroLogin' },
  google: { name: 'Google', serverName: 'Google' },
  apple: { name: 'Apple', serverName: 'AppleSignIn' },
  saml: { name: 'SSO', serverName: 'SAML' },
  microsoft: { name: 'Microsoft', serverName: 'WindowsLive' },
  evernote: { name: 'Evernote', serverName: 'Evernote' },
  facebook: { name: 'Facebook', serverName: 'Facebook' },
  twitter: { name: 'Twitter', serverName: 'Twitter' },
} as const

export type SignInProviderId = keyof typeof SignInProviders

export function findSignInProvider(serverName: unknown): SignInProviderId | undefined {
  const ids = Object.keys(SignInProviders) as SignInProviderId[]
  return ids.find((id) => SignInProviders[id].serverName === serverName)
}
