import { askChoice } from './dialog'

/** Mira has an account made with Google, Tomas one made by e-mail, and Lena none yet. */
const people = [
  { name: 'Mira Sollen', email: 'mira@halyard.example' },
  { name: 'Tomas Reedling', email: 'tomas@quayside.example' },
  { name: 'Lena Marlow', email: 'lena@firstlight.example' },
]

export const SocialLogin = {
  async initialize() {},

  async login() {
    const { email, idToken } = await choosePerson('Google')
    return { result: { idToken, profile: { id: email, email } } }
  },
}

export const SignInWithApple = {
  async authorize() {
    const { email, idToken } = await choosePerson('Apple')
    return { response: { identityToken: idToken, user: email } }
  },
}

async function choosePerson(provider: string) {
  const choices = people.map((person) => ({ label: person.name, detail: person.email, value: person.email }))
  const email = await askChoice(`Sign in with ${provider}`, 'Choose an account for Tandro', choices)
  if (!email) throw new Error('Sign-in was cancelled')
  // Only the middle part tells who it is; nobody here checks the signature.
  return { email, idToken: `.${btoa(JSON.stringify({ email }))}.` }
}
