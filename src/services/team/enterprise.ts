/*
 * Keeps the team's record, members, invitations and Slack lists for the current identity, and
 * sends changes of the team to the cloud. The list methods go through `answers`, where callers
 * share one request until the answer is replaced or forgotten. A successful change updates or
 * forgets the kept answer before it fires the matching event, so that listeners who ask again get
 * the new state. Changes of the team's record wait for each other in one queue. `loadEnterprise`
 * has to run at each change of identity, before anything is asked.
 */
import { getList, getRecord, postForList, postForRecord } from '../../core/base/http'
import { inOrder } from '../../core/base/in-order'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { settings } from '../../core/base/settings'
import type { IntegrationId } from '../../model/account/integrations'
import {
  readSlackChannel,
  readSlackUser,
  readTeamInfo,
  readTeamMember,
  type SlackChannel,
  type SlackUser,
  type TeamInfo,
  type TeamMember,
  type TeamRole,
} from '../../model/account/team'
import { forceHttps } from '../../model/address/secure-url'
import { getErrorMessage } from '../../model/error-message'
import {
  needed,
  readAnything,
  readKey,
  readListOf,
  readRecordOf,
  readText,
  readWord,
} from '../../model/field-readers'
import { capitalize } from '../../model/text/letter-case'
import { type InviteStatus, joinTeam } from './join-team'

export interface Invitation {
  id: string
  email: string
  role?: TeamRole
}

const readInvitation = readRecordOf<Invitation>({
  id: needed(readKey),
  email: (value) => readText(value) ?? '',
  role: readWord,
})

export interface ApiKey {
  createdBy?: string
  /** The member who created the key. Missing when they have left the team. */
  username?: string
}

const readApiKeys = readRecordOf({
  keys: readListOf(readRecordOf<ApiKey>({ createdBy: readText, username: readText })),
})

interface Answers {
  info: TeamInfo
  users: TeamMember[]
  invites: Invitation[]
  slackChannels: SlackChannel[]
  slackUsers: SlackUser[]
}

/** The events for failed changes, by what was to be changed. */
const ERROR_EVENTS = {
  info: 'onEnterpriseError',
  users: 'onUsersError',
  invites: 'onInvitesError',
} as const

const TEAM = '!{cloud}/v3/enterprise'

interface EnterpriseEvents {
  onEnterpriseChanged: []
  onUsersChanged: []
  onInvitesChanged: []
  onApiTokenAdded: []
  onEnterpriseFilePermissionChanged: [withFileUploads: boolean]
  onEnterpriseError: [message: string]
  onUsersError: [message: string]
  onInvitesError: [message: string]
}

/** The user's team: its record, members and outside channels. A user without a team gets nothing, or empty lists. */
export class Enterprise extends Observable<EnterpriseEvents> {
  /** Replaced for each identity, so that late answers don't reach the next user. */
  private answers = new KeptAnswers<Answers>()

  /** Takes the record that was loaded with the identity, before any service is told about the identity. */
  loadEnterprise(info?: TeamInfo): void {
    // Requests under way hold on to the old object and finish there. Without `info`, the first
    // `askTeamInfo` loads the record.
    this.answers = new KeptAnswers()
    if (info) this.answers.set('info', info)
  }

  async askTeamInfo(): Promise<TeamInfo | undefined> {
    return corvane.getEnterpriseStatus() ? this.answers.ask('info', askInfo) : undefined
  }

  /** With advanced privacy, no feeds are recommended, and crash reports don't identify the user. */
  async askIsAdvancedPrivacyOn(): Promise<boolean> {
    return Boolean((await this.askTeamInfo())?.isAdvancedPrivacyEnabled)
  }

  async askIsIntegrationConnected(id: IntegrationId): Promise<boolean> {
    // For `slack` this reads `isSlackConnected`. A missing flag, or no team, counts as not
    // connected.
    return Boolean((await this.askTeamInfo())?.[`is${capitalize(id)}Connected`])
  }

  async askSupportContact(): Promise<TeamInfo['supportContact']> {
    return (await this.askTeamInfo())?.supportContact
  }

  /** The page for booking a meeting with the team's contact at our company. */
  async askCalendlyLink(): Promise<string | undefined> {
    if (!corvane.getEnterpriseName() || !corvane.isThreatIntelAccount()) return undefined
    const contact = await this.askSupportContact()
    return settings.meetingLinks[contact?.name ?? ''] ?? settings.meetingLinks['']
  }

  async askCredits(): Promise<unknown> {
    // Loads the record anew and leaves the kept one alone, so the credits may be newer than those
    // in `askTeamInfo`.
    return (await askInfo()).credits
  }

  async askListUsers(): Promise<TeamMember[]> {
    return corvane.getEnterpriseName() ? this.answers.ask('users', fetchUsers) : []
  }

  /** The names of the members by user id. */
  async askListUsernames(): Promise<Record<string, string | undefined>> {
    return Object.fromEntries((await this.askListUsers()).map(({ userId, name }) => [userId, name]))
  }

  async askUser(id: string): Promise<TeamMember> {
    const user = (await this.askListUsers()).find(({ userId }) => userId === id)
    if (!user) throw new Error(`User not found. userId=${id}`)
    return user
  }

  async askListInvites(): Promise<Invitation[]> {
    return corvane.getEnterpriseName()
      ? this.answers.ask('invites', () => getList(`${TEAM}/invites`, readInvitation))
      : []
  }

  async askListSlackChannels(): Promise<SlackChannel[]> {
    // The team's record decides first: while it says that Slack is not connected, the result is
    // empty, even if channels from earlier are still kept.
    const isConnected = await this.askIsIntegrationConnected('slack')
    return isConnected
      ? this.answers.ask('slackChannels', () => getList('!{cloud}/v3/slack/channels', readSlackChannel))
      : []
  }

  async askListSlackUsers(): Promise<SlackUser[]> {
    const isConnected = await this.askIsIntegrationConnected('slack')
    return isConnected
      ? this.answers.ask('slackUsers', () => getList('!{cloud}/v3/slack/users', readSlackUser))
      : []
  }

  askSlackChannel(id: string): Promise<SlackChannel | undefined> {
    return getRecord(`!{cloud}/v3/slack/channel/${encodeURIComponent(id)}`, readSlackChannel)
  }

  async askSlackIntegrationVersion(): Promise<number | undefined> {
    return (await this.askTeamInfo())?.slackAuth?.integrationVersion
  }

  async askApiTokensInfo(): Promise<{ keys: ApiKey[] }> {
    const info = await getRecord(`${TEAM}/tokens`, readApiKeys)
    // `keys` has to come after the spread, as it replaces the cloud's keys with the enriched ones.
    // Without an answer the result is `{ keys: [] }`.
    return { ...info, keys: await this.askEnrichApiKeys(info?.keys ?? []) }
  }

  /**
   * Adds the creator's name from the member list: a key with `createdBy: 'ada'` gets the name
   * listed for `ada`. A key whose creator isn't listed is returned as it came. The given objects
   * aren't changed.
   */
  async askEnrichApiKeys<Key extends ApiKey>(keys: Key[]): Promise<Key[]> {
    const names = await this.askListUsernames()
    return keys.map((key) => {
      const username = names[key.createdBy ?? '']
      return username ? { ...key, username } : key
    })
  }

  /** Returns CSV. */
  askExportUserActivity(): Promise<string> {
    return corvane.service('net').GET(`${TEAM}/users?output=csv`)
  }

  askCreateTeam(fields: object): Promise<TeamInfo> {
    return this.orTell('info', 'Failed to create team', this.writeInfo(fields))
  }

  async askUpdateTeamInfo(fields: object): Promise<TeamInfo> {
    // By the time the event is fired, `writeInfo` has kept the new record, so listeners find it.
    // The caller doesn't wait for the profile.
    const info = await this.orTell('info', 'Failed to update team info', this.writeInfo(fields))
    this.fire('onEnterpriseChanged')
    // The profile also contains the team's name. `askRefreshUserInfo` logs its own errors.
    corvane
      .service('profile')
      .askRefreshUserInfo()
      .catch(() => {})
    return info
  }

  async askUpdateAdvancedPrivacy(advancedPrivacy: boolean): Promise<TeamInfo> {
    const failure = 'Failed to update advanced privacy features'
    const info = await this.orTell('info', failure, this.writeInfo({ advancedPrivacy }))
    this.fire('onEnterpriseChanged')
    return info
  }

  async askUpdateFileUploadPermission(withFileUploads: boolean): Promise<void> {
    await this.orTell('info', 'Failed to update file upload setting', this.writeInfo({ withFileUploads }))
    this.fire('onEnterpriseFilePermissionChanged', withFileUploads)
  }

  async askUpdateLogo(logo: File): Promise<TeamInfo> {
    const form = new FormData()
    form.set('logo', logo)
    // A form goes through the same queue as the other changes. If it fails, the kept record stays
    // and no error event is fired, so the caller has to handle the rejection.
    const info = await orLog('Failed to update team logo', this.writeInfo(form))
    this.fire('onEnterpriseChanged')
    return info
  }

  async askUpdateSalesInfo(salesInfo: object): Promise<void> {
    await orLog('[enterprise] Failed to update sales info', this.writeInfo({ salesInfo }))
    this.fire('onEnterpriseChanged')
  }

  askValidateInvites(invitations: { email: string }[]): Promise<unknown> {
    const emails = invitations.map(({ email }) => email)
    return postForList(`${TEAM}/invites/validation/.mput`, readAnything, emails)
  }

  async askCreateInvites(invitations: Omit<Invitation, 'id'>[]): Promise<unknown> {
    const request = postForList(`${TEAM}/invites/.mput`, readAnything, invitations)
    const created = await this.orTell('invites', 'Failed to create invites', request)
    // The list is dropped instead of extended, because the invitations sent have no ids. The next
    // `askListInvites` loads them from the cloud.
    this.forget('invites', 'onInvitesChanged')
    return created
  }

  async askResendInvite(email: string): Promise<void> {
    const request = corvane.service('net').POST(`${TEAM}/invites`, { email })
    await this.orTell('invites', 'Failed to resend invite', request)
    this.forget('invites', 'onInvitesChanged')
  }

  async askUpdateInvite(invitation: Invitation): Promise<void> {
    // A failure goes to the caller alone: no event is fired, and the kept list stays.
    await corvane.service('net').PUT(`${TEAM}/invites`, invitation)
    this.forget('invites', 'onInvitesChanged')
  }

  async askCancelInvite(id: string): Promise<void> {
    const request = corvane.service('net').DEL(`${TEAM}/invites/${encodeURIComponent(id)}`)
    await this.orTell('invites', 'Failed to cancel invite', request)
    this.forget('invites', 'onInvitesChanged')
  }

  async askUpdateRole(userId: string, role: TeamRole): Promise<void> {
    const url = `${TEAM}/user/${encodeURIComponent(userId)}`
    // Role changes of one member share a queue named after the user id, so the last choice reaches
    // the cloud last.
    await orLog(
      'Error',
      inOrder(`member:${userId}`, () => corvane.service('net').POST(url, { role })),
    )
    this.forget('users', 'onUsersChanged')
  }

  /** Removes the member from the list at once, and adds them again when the cloud refuses. */
  async askRemoveUser(id: string): Promise<void> {
    // A list that isn't kept is not loaded just to shorten it. `filter` makes a new array, so
    // lists handed out earlier stay as they were.
    if (this.answers.has('users')) {
      const users = await this.askListUsers()
      this.answers.set(
        'users',
        users.filter(({ userId }) => userId !== id),
      )
      this.fire('onUsersChanged')
    }
    const request = corvane.service('net').DEL(`${TEAM}/user/${encodeURIComponent(id)}`)
    // On a refusal `orTell` forgets the shortened list and throws. The lines below are skipped,
    // and the next request brings the member back.
    await this.orTell('users', 'Failed to remove user', request)
    // A list that was requested meanwhile may still contain the member.
    this.forget('users', 'onUsersChanged')
    this.forget('info', 'onEnterpriseChanged')
  }

  async askNewApiToken(name: string): Promise<unknown> {
    const token = await postForRecord(`${TEAM}/tokens`, readAnything, { name }, { once: true })
    this.fire('onApiTokenAdded')
    return token
  }

  async askDeleteApiToken(id: string): Promise<void> {
    await corvane.service('net').DEL(`${TEAM}/tokens/${encodeURIComponent(id)}`)
  }

  /**
   * The id isn't used: the flag comes from the cloud with the next load of the record. Call this
   * after the cloud has stored the connection, or the old flag may be loaded and kept.
   */
  markIntegrationAsConnected(_id: IntegrationId): void {
    this.forget('info', 'onEnterpriseChanged')
  }

  markIntegrationAsDisconnected(_id: IntegrationId): void {
    this.forget('info', 'onEnterpriseChanged')
  }

  /** Handles an invitation. "inProgress" means that the app is about to reload or to open the browser. */
  askJoinTeam(invitationKey: string, askConsent: (teamName: string) => Promise<void>): Promise<InviteStatus> {
    return joinTeam(invitationKey, askConsent)
  }

  /**
   * Posts the changes and keeps the record that the cloud answers with. When `true` and then
   * `false` are sent quickly, the second request waits for the first, so its answer is the one
   * that stays.
   */
  private writeInfo(changes: object): Promise<TeamInfo> {
    return inOrder('team', async () => {
      // Taken before the request: if the user changes meanwhile, the answer goes to the old
      // object, and the next user doesn't see it.
      const { answers } = this
      const info = (await postForRecord(TEAM, readTeamInfo, changes)) ?? {}
      answers.set('info', info)
      return info
    })
  }

  private forget(key: keyof Answers, event: 'onEnterpriseChanged' | 'onUsersChanged' | 'onInvitesChanged') {
    // The order matters: a listener may ask within the event, and would otherwise get the old
    // answer again.
    this.answers.forget(key)
    this.fire(event)
  }

  /** After a failed change the cloud's state is unknown. The data is loaded again, and its pages get an event. */
  private async orTell<Answer>(subject: keyof typeof ERROR_EVENTS, failure: string, change: Promise<Answer>) {
    const event = ERROR_EVENTS[subject]
    try {
      return await change
    } catch (error) {
      // Listeners get a text such as `Failed to remove user: only admins may do this`.
      const message = `${failure}: ${getErrorMessage(error)}`
      console.error(`[enterprise] ${event}: `, message)
      this.answers.forget(subject)
      this.fire(event, message)
      // Thrown again, so that the calling method stops before it fires its event for a successful
      // change.
      throw error
    }
  }
}

/**
 * Unlike `orTell`, this leaves the kept answers alone and fires nothing.
 */
async function orLog<Answer>(failure: string, change: Promise<Answer>): Promise<Answer> {
  try {
    return await change
  } catch (error) {
    console.error(`${failure}: ${getErrorMessage(error)}`)
    throw error
  }
}

async function askInfo(): Promise<TeamInfo> {
  // An empty record stands in for a missing answer, so callers can read its fields as unset.
  return (await getRecord(TEAM, readTeamInfo)) ?? {}
}

async function fetchUsers(): Promise<TeamMember[]> {
  const users = await getList(`${TEAM}/users`, readTeamMember)
  return users.map((user) => ({ ...user, picture: user.picture && forceHttps(user.picture) }))
}
