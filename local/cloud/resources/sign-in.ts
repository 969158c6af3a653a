/*
 * Serves the sign-in pages for an address, an outside provider, a team and an invitation. Each
 * route turns the query into a `Door`, which is a form and a rule for whom it admits, and `answer`
 * does the rest for all of them. A GET shows the form; a POST asks the door and sends the browser
 * back with a code or an error. Nothing is kept between the two: the form posts to its own URL, so
 * the door is built afresh from the same query.
 */
import { type Context, Hono } from 'hono'
import { type Account, enter, findAccounts, isAddress } from '../accounts.ts'
import type { CloudEnv } from '../caller.ts'
import { issueCode } from '../sign-in-codes.ts'
import { findInvitation, joinTeam } from './invitations.ts'
import { brokenLinkPage, formPage, returnPage, type SignInForm } from './sign-in-pages.ts'

/**
 * The pages on which people say who they are. This cloud takes their word for it; the page ends at the
 * address that the app came with, with a code or an error.
 */
export const signIn = new Hono<CloudEnv>()
  .on(['GET', 'POST'], '/v3/auth/auth', (context) => {
    // No provider means an address typed in here. One that is not in `providerNames` yields no
    // door, and `answer` shows the broken link page.
    const provider = context.req.query('provider') ?? 'TandroLogin'
    return answer(context, provider === 'TandroLogin' ? byAddress(context) : byProvider(context, provider))
  })
  .on(['GET', 'POST'], '/v3/auth/enterprise', (context) => answer(context, byTeam(context)))
  .on(['GET', 'POST'], '/v3/auth/join', (context) => answer(context, byInvitation(context)))

/**
 * A form together with its rule. A string from `admit` is a refusal, shown above the buttons of
 * the same form; an object means that the person is in.
 */
interface Door extends SignInForm {
  /** Who comes in with this address, or why nobody does. */
  admit(email: string): { account: Account; isNew: boolean } | string
}

/**
 * From the id that stands in the query and in the accounts to the name people read: `AppleSignIn`
 * is shown as Apple. The order here is the order of the buttons.
 */
const providerNames = new Map([
  ['Google', 'Google'],
  ['AppleSignIn', 'Apple'],
  ['WindowsLive', 'Microsoft'],
  ['Facebook', 'Facebook'],
  ['Twitter', 'Twitter'],
  ['Evernote', 'Evernote'],
])

/**
 * Sign-up and login share this door. Any `mode` but `signup`, a missing one included, means login.
 */
function byAddress(context: Context<CloudEnv>): Door {
  const { world } = context.var
  const provider = 'TandroLogin'
  // `chosen` is set only if the link names the provider outright; the buttons of the others are
  // then left out.
  const { mode, loginHint, provider: chosen } = context.req.query()
  const isSignUp = mode === 'signup'
  // The links keep the rest of the query, such as `state` and `code_challenge`, so that changing
  // the provider continues the same sign-in.
  const otherWays = [...providerNames].map(([id, name]) => ({
    label: `Continue with ${name}`,
    href: linkWith(context, { provider: id }),
  }))
  return {
    title: isSignUp ? 'Create your Tandro account' : 'Log in to Tandro',
    email: loginHint,
    action: isSignUp ? 'Create account' : 'Log in',
    otherWays: chosen ? [] : otherWays,
    otherMode: isSignUp
      ? { text: 'Already have an account?', label: 'Log in', href: linkWith(context, { mode: 'signin' }) }
      : { text: 'Don’t have an account?', label: 'Sign up', href: linkWith(context, { mode: 'signup' }) },
    // Both mismatches are turned away before `enter`, which therefore sees only unknown addresses
    // at sign-up and only known ones at login.
    admit: (email) => {
      const isKnown = findAccounts(world, { email, provider }).length > 0
      if (isSignUp && isKnown) return 'This address has an account already: log in.'
      if (!isSignUp && !isKnown) return 'No account has this address: sign up first.'
      return enter(world, email, provider)
    },
  }
}

function byProvider(context: Context<CloudEnv>, provider: string): Door | undefined {
  const { world } = context.var
  const name = providerNames.get(provider)
  if (!name) return undefined
  // Without a hint in the link, the field starts with the first account known for this provider,
  // or empty.
  return {
    title: `Continue with ${name}`,
    text: `Tandro would like to know the name and address of your ${name} account.`,
    email: context.req.query('loginHint') ?? findAccounts(world, { provider })[0]?.email,
    action: 'Allow',
    // No refusal here: sign-up and login are the same step with an outside provider.
    admit: (email) => enter(world, email, provider),
  }
}

function byTeam({ var: { world } }: Context<CloudEnv>): Door {
  const provider = 'SAML'
  return {
    title: 'Log in with your team',
    text: 'Your team knows you by your work address.',
    email: findAccounts(world, { provider })[0]?.email,
    action: 'Log in',
    // Only an address that already has a `SAML` account gets in, so this door opens no new ones.
    admit: (email) =>
      findAccounts(world, { email, provider }).length > 0
        ? enter(world, email, provider)
        : 'No team knows this address.',
  }
}

function byInvitation(context: Context<CloudEnv>): Door | undefined {
  const { world } = context.var
  const key = context.req.query('invitation_key') ?? ''
  const found = findInvitation(world, key)
  // An unknown key gives undefined, which is not `pending` either, so this one test covers missing
  // and settled invitations.
  if (found?.invitation.status !== 'pending') return undefined
  return {
    title: `Join ${found.team.label}`,
    text: 'Use the address of the invitation, or that of an account you have.',
    email: found.invitation.email,
    action: 'Join',
    // The key decides the team, not the address, which may differ from the invited one. The team
    // is checked before `enter` and `joinTeam`, so a refusal leaves the account and the invitation
    // as they were.
    admit: (email) => {
      const [known] = findAccounts(world, { email, provider: 'TandroLogin' })
      if (known?.teamId !== undefined) return 'This account is in a team already.'
      const entered = enter(world, email, 'TandroLogin')
      joinTeam(world, entered.account, key)
      return entered
    },
  }
}

async function answer(context: Context<CloudEnv>, door: Door | undefined) {
  const { state = '', redirect_uri: redirectUri = '', code_challenge: challenge } = context.req.query()
  const isHashed = context.req.query('code_challenge_method') === 'S256'
  // This comes before everything else, for GET and POST alike. The error is shown here and not
  // sent back, since the address to send it to may be the very thing that is wrong.
  if (!door || !challenge || !isHashed || !isOfTheApp(context, redirectUri)) {
    return context.html(brokenLinkPage(), 400)
  }
  if (context.req.method === 'GET') return context.html(formPage(door))

  // `state` is spread last and returned with errors too, so the app can match the answer to its
  // request. `set` keeps other parameters of the address. The app's own scheme goes through
  // `returnPage`, which can hand it to a surrounding window; a page of this origin gets an
  // ordinary redirect.
  const goBack = (result: Record<string, string>) => {
    const address = new URL(redirectUri)
    for (const [name, value] of Object.entries({ ...result, state })) address.searchParams.set(name, value)
    return redirectUri === appAddress
      ? context.html(returnPage(`${address}`))
      : context.redirect(`${address}`)
  }
  const { action, email } = await context.req.parseBody()
  // Tested before the address, so that one can cancel with an empty field.
  if (action === 'refuse') return goBack({ error: 'access_denied' })
  const admitted = isAddress(email) ? door.admit(email) : 'This is not an e-mail address.'
  if (typeof admitted === 'string') {
    // The spread comes first, so the address as typed replaces the suggestion and can be
    // corrected.
    return context.html(formPage({ ...door, email: String(email), problem: admitted }))
  }
  const { account, isNew } = admitted
  // The browser carries only this code. The tokens are handed out at `/v3/auth/token`.
  return goBack({
    code: issueCode(context.var.world, { account: account.id, isNew, redirectUri, challenge }),
  })
}

const appAddress = 'tandro://oauth'

/** Codes go to the app and to its own pages, to nobody else. */
function isOfTheApp(context: Context, address: string): boolean {
  // The app's address must match to the letter. Others must parse, as `new URL` throws on those
  // that don't, and share scheme, host and port with this request.
  if (address === appAddress) return true
  return URL.canParse(address) && new URL(address).origin === new URL(context.req.url).origin
}

/** This page again, with some of its parameters changed. */
function linkWith(context: Context, changes: Record<string, string>): string {
  // The changes come last and win. A link that begins with `?` stays on the same path.
  return `?${new URLSearchParams({ ...context.req.query(), ...changes })}`
}
