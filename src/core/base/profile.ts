import type { IntegrationId } from '../../model/account/integrations'
import { readProfile, type UserProfile } from '../../model/account/profile'
import { Durations } from '../../model/time/durations'
import { type IdentityContext, normalizeProfile } from './identity'
import { inOrder } from './in-order'
import { Observable } from './observable'
import { SessionCache } from './session'

interface ProfileEvents {
  /** Without a profile, nobody is signed in. */
  onProfileChanged: [profile: UserProfile | undefined]
}

/** The signed-in user. */
export class Profile extends Observable<ProfileEvents> {
  private profile?: UserProfile
  /** Counts the changes: an answer that was requested before the last one is out of date. */
  private changes = 0

  /** Called before any service is told about an identity, so that all of them can ask for the user's team and roles. */
  loadProfile(profile?: UserProfile) {
    this.profile = profile
  }

  unload() {
    this.profile = undefined
  }

  onUserIdentified({ profile }: IdentityContext) {
    this.profile = profile
    this.announceSoon()
  }

  onNoUserIdentified() {
    this.profile = undefined
    this.announceSoon()
  }

  /** Returns an empty record when nobody is signed in. Don't keep the result, because the next user has another one. */
  getUserInfo(): Partial<UserProfile> {
    return this.profile ?? {}
  }

  isAccountNewerThan7Days(): boolean {
    return Date.now() - (this.profile?.created ?? 0) < Durations.week
  }

  askRefresh(): Promise<UserProfile> {
    return this.askRefreshUserInfo()
  }

  async askRefreshUserInfo(): Promise<UserProfile> {
    const { changes } = this
    try {
      const answer = await corvane.service('net').GET('!{cloud}/v3/profile')
      return changes === this.changes ? this.replace(answer) : this.askRefreshUserInfo()
    } catch (error) {
      console.error('Failed to get user info', error)
      throw error
    }
  }

  async askUpdateUserInfo(changes: Partial<UserProfile>): Promise<UserProfile> {
    try {
      return await inOrder('profile', async () => {
        const answer = await corvane.service('net').POST('!{cloud}/v3/profile', changes)
        this.changes += 1
        return this.replace(answer)
      })
    } catch (error) {
      console.error('Failed to update user info', error)
      throw error
    }
  }

  async askEraseAccount(): Promise<void> {
    const userId = corvane.getUserId()
    try {
      // Otherwise the last searches and read marks would stay on the phone for ever.
      await corvane.askFlushInTime()
      if (!userId || userId !== corvane.getUserId()) throw new Error('Another account is signing in')
      await corvane.service('net').DEL('!{cloud}/v3/profile')
    } catch (error) {
      console.error('[profile] Failed to erase account:', error)
      throw error
    }
    // The cloud may have been slow, and another user may be signed in.
    if (SessionCache.load()?.tandroId !== userId) return
    // The account no longer exists, so the user is signed out even if this request fails.
    this.askLogout().catch(() => {})
    SessionCache.clear()
    await corvane.askSyncIdentity()
  }

  /** Only ends the session on the server: `corvane.askLogout` signs the user out. */
  async askLogout(): Promise<void> {
    try {
      await corvane.service('net').POST('!{cloud}/v3/auth/logout')
    } catch (error) {
      console.error('[profile] Failed to log out:', error)
      throw error
    }
  }

  isIntegrationConnected(integration: IntegrationId): boolean {
    return Boolean(this.profile?.[connectedField(integration)])
  }

  /** Only updates the local profile: the server made the connection itself. */
  markIntegrationAsConnected(integration: IntegrationId) {
    this.changeProfile({ [connectedField(integration)]: true })
  }

  markIntegrationAsDisconnected(integration: IntegrationId) {
    this.changeProfile({
      [connectedField(integration)]: false,
      ...(integration === 'dropbox' && {
        dropboxUid: undefined,
        dropboxFormat: undefined,
        dropboxTagBackup: undefined,
      }),
    })
  }

  private changeProfile(changes: Partial<UserProfile>) {
    if (!this.profile) throw new Error('not logged in')
    this.changes += 1
    this.profile = { ...this.profile, ...changes }
    this.fire('onProfileChanged', this.profile)
  }

  private replace(answer: string) {
    const profile = normalizeProfile(readProfile(JSON.parse(answer)))
    // The user may have signed out while the cloud was answering.
    if (profile.id === this.profile?.id) {
      this.profile = profile
      this.fire('onProfileChanged', profile)
    }
    return profile
  }

  /** Views render the new user once all services know about them. */
  private announceSoon() {
    setTimeout(() => this.fire('onProfileChanged', this.profile), 10)
  }
}

function connectedField(integration: IntegrationId): `${string}Connected` {
  return integration === 'oneNote' ? 'windowsLiveConnected' : `${integration}Connected`
}
