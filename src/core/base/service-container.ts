import type { Service, ServiceName } from '../../corvane'
import { sleep } from '../../model/time/sleep'
import { Account } from './account'
import { HttpError } from './http'
import { fetchIdentityContext, type IdentityContext } from './identity'
import { inFlightPromise } from './in-flight'
import { holdAccount } from './in-order'
import { forgetAllAnswers } from './kept-answers'
import type { Observable } from './observable'
import { type Session, SessionCache, speakForNobody } from './session'
import { PATIENCE, tellWhenSlow } from './tell-when-slow'

/** Methods that the container calls on the services that have them. */
export interface ServiceLifecycle {
  /** Called at every start, when all services exist. */
  load?(): void
  /** At every stop. Has to drop all data of the user, except for what is in `KeptAnswers`. */
  unload?(): void
  /** After loading, and after a sign-in, which doesn't call `load` again. */
  onUserIdentified?(context: IdentityContext): unknown
  onNoUserIdentified?(): unknown
  askRefresh?(): Promise<unknown>
  /**
   * Called when the user leaves the app, and before a sign-out, while the session is still valid. Has to send all
   * unsaved changes.
   */
  askFlush?(): Promise<unknown>
}

export type ServiceTable = Record<string, { factory: (name: string) => Observable & ServiceLifecycle }>

export function createServiceContainer(table: ServiceTable): ServiceContainer {
  return new ServiceContainer(table)
}

/** Owns all services and tells them who is signed in. If one of them fails to start, the app is offline. */
export class ServiceContainer extends Account {
  /** Runs at the end of each identity sync. */
  onAfterIdentitySync?: (userId: string | null) => unknown
  private readonly table: ServiceTable
  private readonly services = new Map<string, Observable & ServiceLifecycle>()
  /** Stays true after a failed start: loading the services again would register their observers twice. */
  private isLoaded = false
  private state: 'LOADED' | 'STARTED' | 'STOPPED' | 'OFFLINE' = 'LOADED'
  /** Counts starts and sign-ins. An answer that was requested before the last one may be about another user. */
  private turn = 0
  private lastLogout = 0

  constructor(table: ServiceTable) {
    super()
    this.table = table
  }

  /** Returns nothing before the first start. The type leaves that out, because no caller runs so early. */
  service<Name extends ServiceName>(name: Name): Service<Name> {
    return this.services.get(name) as Service<Name>
  }

  /** Restarts the services for the user of the stored session, or without a user. Never fails. */
  async askSyncIdentity(): Promise<void> {
    this.stop('identity re-sync')
    speakForNobody()
    const turn = ++this.turn
    const answer = askWhoIsHere()
    const context = await Promise.race([answer, sleep(PATIENCE).then(() => undefined)])
    // If somebody has signed in or out meanwhile, that call starts the services.
    if (turn !== this.turn) return
    this.attachContext(context)
    await this.start()
    try {
      await this.onAfterIdentitySync?.(context?.userId ?? null)
    } catch (error) {
      console.error('failed to onAfterIdentitySync because:', error)
    }
    if (!context) void this.takeLateAnswer(answer, turn)
  }

  /** Signs in later when the phone has a session but the cloud could not be reached at the start. Never fails. */
  async askReconnect(): Promise<void> {
    if (this.state !== 'STARTED' || this.getUserId() || !SessionCache.load()) return
    await Promise.race([this.takeLateAnswer(askWhoIsHere(), this.turn), sleep(PATIENCE)])
  }

  /**
   * Takes over the session of a sign-in, also while another user is signed in. Never fails: the user is told about an
   * error.
   */
  async askLoginWithSession(session?: Session): Promise<void> {
    if (session && session.tandroId === this.getUserId()) SessionCache.save(session)
    else if (this.state === 'STARTED' && !this.getUserId()) await this.signIn(session)
    else await this.changeAccount(session)
  }

  /** Fails when the cloud does not end the session. The user then stays signed in. */
  askLogout(): Promise<void> {
    // After this time the user has been told to try again, so a new attempt does not share the old request.
    const force = Date.now() - this.lastLogout > PATIENCE
    return inFlightPromise('ServiceContainer', 'askLogout', () => this.logOut(), { force })
  }

  /** Lets the services send all unsaved changes. Never fails. */
  async askFlush(): Promise<void> {
    await Promise.allSettled(this.callEach((service) => service.askFlush?.()))
  }

  /** Saves the last changes of the user while their session is still valid, unless the cloud is too slow. */
  async askFlushInTime(): Promise<void> {
    await Promise.race([this.askFlush(), sleep(PATIENCE)])
  }

  async askRefresh(): Promise<void> {
    if (!this.getUserId()) return
    const refreshes = this.callEach((service) => service.askRefresh?.())
    // If one service fails, the others are up to date all the same.
    await Promise.allSettled(refreshes)
    this.fire('onRefreshed')
    await Promise.all(refreshes)
  }

  stop(reason: string) {
    if (this.state === 'LOADED' || this.state === 'STOPPED') return
    if (this.isLoaded) {
      this.isLoaded = false
      for (const [name, service] of this.services) {
        try {
          service.unload?.()
        } catch (error) {
          console.error(`[corvane] failed to unload:${name}`, error)
        }
      }
    }
    this.context = undefined
    // After the services have stopped, because until then views may ask them for the user's lists.
    forgetAllAnswers()
    this.state = 'STOPPED'
    console.log(`stopped corvane because:${reason}`)
  }

  goOffline(reason: string) {
    if (this.isOffline()) return
    this.stop('going offline')
    this.state = 'OFFLINE'
    console.warn(`gone offline. reason: ${reason}`)
  }

  isOffline(): boolean {
    return this.state === 'OFFLINE'
  }

  /** Tells the running services about the user, without loading them again. */
  private async signIn(session?: Session) {
    storeSession(session)
    const turn = ++this.turn
    let context: IdentityContext | undefined
    try {
      context = await tellWhenSlow(fetchIdentityContext({ renewSession: false }))
    } catch (error) {
      console.warn('[core] identity sync failed', error)
      const reason = isOutOfReach(error) || error instanceof HttpError ? error : 'Login failed'
      if (session) this.service('toast').showError(reason, { duration: 10_000 })
      // The session stays stored for the next start. Until then, nothing changes for the current user.
      if (isOutOfReach(error)) return
    }
    await this.changeIdentity(context, turn)
  }

  /** Restarts the services, so that no data of the last user stays. */
  private async changeAccount(session?: Session) {
    await this.askFlushInTime()
    storeSession(session)
    await this.askSyncIdentity()
  }

  private async logOut() {
    const { context } = this
    this.lastLogout = Date.now()
    try {
      await tellWhenSlow(this.askEndSession())
    } catch (error) {
      if (context === this.context) throw error
    }
    // Another attempt may have been faster, and another user may be signed in.
    if (context !== this.context) return
    SessionCache.clear()
    await this.askSyncIdentity()
  }

  private async askEndSession() {
    const checkAccount = holdAccount()
    await this.askFlushInTime()
    checkAccount()
    await this.service('profile').askLogout()
  }

  private async start() {
    if (this.state === 'STARTED') return
    let phase = 'creation'
    try {
      for (const [name, { factory }] of Object.entries(this.table)) {
        if (this.services.has(name)) continue
        phase = `creation.${name} using ${factory}`
        this.services.set(name, factory(name))
      }
      phase = 'loading'
      this.handOutRecords()
      this.isLoaded = true
      for (const service of this.services.values()) service.load?.()
      phase = 'process identity'
      await this.identify()
      this.state = 'STARTED'
    } catch (error) {
      console.error(error)
      this.goOffline(`[${phase}] load corvane failed`)
    }
  }

  /** For an identity that has come too late for the start, which has gone on without it. */
  private async takeLateAnswer(answer: Promise<IdentityContext | undefined>, turn: number) {
    const context = await answer
    if (context) await this.changeIdentity(context, turn)
  }

  /** Tells the running services about the identity, without loading them again. */
  private async changeIdentity(context: IdentityContext | undefined, turn: number) {
    // The app may have asked several times, but only the first answer counts.
    if (turn !== this.turn || this.getUserId()) return
    this.attachContext(context)
    // The toast may still say that the cloud can't be reached.
    if (context) this.service('toast').hide()
    try {
      this.handOutRecords()
      await this.identify()
    } catch (error) {
      this.goOffline(`login failed: ${error}`)
      globalThis.askShowOfflineEmptyState?.()
    }
  }

  /** Runs before any service is told about an identity: all of them ask these two for the user's team and roles. */
  private handOutRecords() {
    this.service('profile').loadProfile(this.context?.profile)
    this.service('enterprise').loadEnterprise(this.context?.enterprise)
  }

  private async identify() {
    const { context } = this
    const event = context ? 'onUserIdentified' : 'onNoUserIdentified'
    const calls = this.callEach(async (service, name) => {
      try {
        await (context ? service.onUserIdentified?.(context) : service.onNoUserIdentified?.())
      } catch (cause) {
        throw new Error(`${name}.${event} failed`, { cause })
      }
    })
    await Promise.all(calls)
  }

  /** Calls all services at the same time, so that one that fails does not stop the others. */
  private callEach(call: (service: ServiceLifecycle, name: string) => unknown): Promise<unknown>[] {
    return [...this.services].map(async ([name, service]) => call(service, name))
  }
}

/** Returns nothing when the cloud doesn't answer. */
async function askWhoIsHere(): Promise<IdentityContext | undefined> {
  try {
    return await fetchIdentityContext()
  } catch (error) {
    console.warn(`Failed to fetch context: ${error}`)
    return undefined
  }
}

function storeSession(session?: Session) {
  if (session?.tandroToken) SessionCache.save(session)
  else SessionCache.clear()
}

/** True when there was no answer in time, a server error or no connection, for which `fetch` throws a TypeError. */
function isOutOfReach(error: unknown) {
  if (error instanceof HttpError) return error.errorCode === 0 || error.errorCode >= 500
  return error instanceof TypeError
}
