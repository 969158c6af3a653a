import { postForRecord } from '../core/base/http'
import { inFlightPromise } from '../core/base/in-flight'
import { Observable } from '../core/base/observable'
import { findPkceState } from '../core/base/pkce'
import type { Session } from '../core/base/session'
import { settings } from '../core/base/settings'
import { PATIENCE, tellWhenSlow } from '../core/base/tell-when-slow'
import { type SignInFlow, uiStore } from '../core/base/ui-store'
import { appleNativeLogin, googleNativeLogin, openUrl } from '../core/shell/shell'
import {
  findSignInProvider,
  type SignInProviderId,
  SignInProviders,
} from '../model/account/sign-in-providers'
import { parseQueryParams } from '../model/address/query-string'
import { getErrorMessage } from '../model/error-message'
import { readFlag, readRecordOf, readText } from '../model/field-readers'
import { buildAuthorizationUrl, findNextUri, finishOAuthLogin, readSignInAnswer, toSession } from './oauth'

/** What the phone's own Google sign-in gives. */
export interface GoogleAuth {
  /** The identity token. */
  auth?: string | null
  googleId?: string | null
  userEmail?: string | null
  tokenType: 'idToken'
}

/** What the phone's own Apple sign-in gives. */
export interface AppleAuth {
  idToken?: string
  user?: string | null
}

/** The phone's word for who someone is. The cloud takes it in place of a sign-in page. */
export interface FastlineInput {
  provider: string
  token: string
  tokenType: 'idToken'
  applicationName: 'Tandro'
  googleId?: string
  user?: string | null
}

/** What the cloud may know someone by. */
type Identity = { email: string } | Pick<FastlineInput, 'token' | 'tokenType'>

/** The sign-in pages end at this link. */
const returnLink = 'tandro://oauth'

/** These requests run before anyone is signed in. */
const beforeSignIn = { authenticated: false, '$Authorization.secrets': 'Basic' }

const readSuggestion = readRecordOf({ tandroLoginExists: readFlag, suggestedProvider: readText })

/** Signs people in, with an account of their phone or on a page in the browser inside the app. */
export class AuthService extends Observable {
  private requestsUnderWay = 0
  /** An answer that took longer than another way in must not replace who has come by that one. */
  private signIns = 0
  /** Where who comes in now goes on, in place of the start page. Nobody else may land there. */
  private goal?: { userId: string; uri?: string }
  /** What somebody was about to do when they were asked to come in. */
  private interruptedUri?: string

  /** What was asked of the last user is over: the page of the next one starts without it. */
  load(): void {
    this.interruptedUri = undefined
    uiStore.set({ signInFlow: undefined })
  }

  /** Somebody is waiting to come in, whose choice goes before who was here last. */
  isSigningIn(): boolean {
    return this.requestsUnderWay > 0
  }

  /** Opens the drawer in which people choose how to come in. They go on at the route, or else at the start page. */
  startFlow(signInFlow: SignInFlow, nextUri?: string): void {
    this.interruptedUri = nextUri
    uiStore.set({ signInFlow })
  }

  /** Starts signing in with one provider; links from outside may name any. */
  continueFlow(mode: SignInFlow | 'login', providerId?: string, loginHint?: string): void {
    if (providerId === 'google') void googleNativeLogin()
    else if (providerId === 'apple') void appleNativeLogin()
    else if (providerId === 'saml') void this.startEnterpriseAuth()
    else void this.startServerAuth(mode, providerId, loginHint)
  }

  async startServerAuth(mode: string, providerId?: string, loginHint?: string): Promise<void> {
    const provider = SignInProviders[providerId as SignInProviderId]?.serverName
    await this.openSignInPage('auth', { mode, provider, loginHint })
  }

  async startEnterpriseAuth(): Promise<void> {
    await this.openSignInPage('enterprise')
  }

  /** Signs in with another account, and goes on at a route, as that of an invitation to another team. */
  async switchAccount(nextUri: string, enterprise?: string, loginHint?: string): Promise<void> {
    await this.openSignInPage('auth', { mode: 'login', loginHint, enterprise }, nextUri)
  }

  /** The route that a sign-in was to lead to. Tells it once. */
  takeNextUri(): string | undefined {
    const { goal } = this
    if (goal?.userId !== corvane.getUserId()) return undefined
    this.goal = undefined
    return goal?.uri
  }

  /**
   * Takes the link with which a sign-in page answers. Anybody can open such a link. Answers where to go on at once,
   * if not at the start page.
   */
  processCallbackUrl(link: string): string | undefined {
    const { code, state, error } = parseQueryParams(link)
    if (code) {
      void this.finishServerAuth(code, state)
      return undefined
    }
    const isOurs = state && findPkceState(state)
    corvane.service('toast').showError(error && isOurs ? `Login failed: ${error}` : 'Callback failed')
    return findNextUri(state) ?? this.interruptedUri
  }

  async finishServerAuth(code: string, state?: string): Promise<void> {
    const nextUri = findNextUri(state)
    try {
      await this.signIn(async () => (await finishOAuthLogin(code, state, returnLink)).session, nextUri)
    } catch (error) {
      this.finishWithError(`Failed to complete OAuth:${getErrorMessage(error)}`)
      const props = { loginError: getErrorMessage(error) }
      const uri = nextUri ?? this.interruptedUri
      if (uri) await corvane.service('tabsManager').askOpenPage(uri, { props })
    }
  }

  async finishGoogleNativeAuth({ auth, googleId, userEmail, tokenType }: GoogleAuth): Promise<void> {
    if (!auth || !googleId) return this.finishWithError('Missing Google auth')
    await this.finishNativeAuth('google', { googleId, token: auth, tokenType }, userEmail)
  }

  async finishAppleNativeAuth({ idToken, user }: AppleAuth): Promise<void> {
    if (!idToken) return this.finishWithError('Missing token')
    await this.finishNativeAuth('apple', { user, token: idToken, tokenType: 'idToken' })
  }

  finishWithError(error?: unknown): void {
    corvane.service('toast').showError(error ? `Login error ${getErrorMessage(error)}` : 'Login failed')
    console.error('[auth] finish failed', error)
  }

  /** With which provider this person has signed up before. */
  async askSuggestedProvider(providerId: SignInProviderId, identity: Identity) {
    const provider = SignInProviders[providerId].serverName
    const request = postForRecord(
      '!{cloud}/v3/auth/suggestions',
      readSuggestion,
      { provider, ...identity },
      beforeSignIn,
    )
    const answer = await tellWhenSlow(request)
    const { tandroLoginExists, suggestedProvider } = answer ?? {}
    return {
      tandroLoginExists: Boolean(tandroLoginExists),
      suggestedProvider: findSignInProvider(suggestedProvider),
    }
  }

  /** Signs in with an account of the phone. Never fails: the user is told. */
  askFastLine(input: FastlineInput): Promise<void> {
    return inFlightPromise('AuthService', `askFastLine:${input.token}`, async () => {
      const request = () => postForRecord('!{cloud}/v3/auth/fastline', readSignInAnswer, input, beforeSignIn)
      try {
        await this.signIn(async () => ({
          ...toSession(await tellWhenSlow(request())),
          created: Date.now(),
        }))
      } catch (error) {
        console.error('fasline login failed: ', error)
        corvane.service('toast').showError(`Login failed: ${getErrorMessage(error)}`)
      }
    })
  }

  private async signIn(askSession: () => Promise<Session>, nextUri?: string) {
    const toast = corvane.service('toast')
    const { signIns } = this
    // The page stays as it is for as long as the cloud takes, and people would start again.
    toast.showMessage('Logging in...', { duration: PATIENCE })
    await this.whileSigningIn(async () => {
      const session = await askSession()
      const userId = corvane.getUserId()
      if (userId && userId !== session.tandroId && signIns !== this.signIns) {
        return toast.showError(`You are signed in as ${corvane.getUserEmail()}`)
      }
      this.goal = { userId: session.tandroId, uri: nextUri ?? this.interruptedUri }
      this.interruptedUri = undefined
      await corvane.askLoginWithSession(session)
      // Otherwise the user has been told already why not.
      if (corvane.getUserId() !== session.tandroId) return
      this.signIns += 1
      toast.showMessage('Login successful')
      // Nothing starts over for who was here already.
      if (userId === session.tandroId && nextUri)
        void corvane.service('tabsManager').askOpenStartPage(this.takeNextUri())
    })
  }

  private async finishNativeAuth(
    providerId: SignInProviderId,
    account: Omit<FastlineInput, 'provider' | 'applicationName'>,
    email?: string | null,
  ) {
    const { token, tokenType } = account
    const { signIns } = this
    const { suggestedProvider } = await this.whileSigningIn(() =>
      this.askSuggestedProvider(providerId, { token, tokenType }),
    )
    if (signIns !== this.signIns) return
    const provider = SignInProviders[providerId].serverName
    const fastlineInput: FastlineInput = { ...account, provider, applicationName: 'Tandro' }
    if (!suggestedProvider || suggestedProvider === providerId) return this.askFastLine(fastlineInput)
    const props = { email, fastlineInput, suggestedProvider }
    await corvane.service('tabsManager').askOpenPage('authProviderSuggestion', { props })
  }

  private async whileSigningIn<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
    this.requestsUnderWay += 1
    try {
      return await ask()
    } finally {
      this.requestsUnderWay -= 1
    }
  }

  private async openSignInPage(
    name: 'auth' | 'enterprise',
    parameters?: Record<string, string | undefined>,
    nextUri?: string,
  ) {
    try {
      const page = `${settings.authBase}/v3/auth/${name}`
      await openUrl(await buildAuthorizationUrl(page, returnLink, parameters, nextUri), 'in-app')
    } catch (error) {
      this.finishWithError(error)
    }
  }
}
