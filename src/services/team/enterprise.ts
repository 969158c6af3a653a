import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { TeamInfo } from '../../model/account/team'

/**
 * The user's team: its record, members and outside channels.
 * Fires `onEnterpriseChanged`, `onUsersChanged`, `onInvitesChanged`, `onApiTokenAdded`,
 * `onEnterpriseFilePermissionChanged`, and `on…Error` with a message.
 */
export class Enterprise extends Observable {
  /** Takes the record that came with the identity; called before any service loads. */
  loadEnterprise(team?: TeamInfo): void {
    unbuilt(team)
  }

  async askTeamInfo(): Promise<TeamInfo | undefined> {
    return unbuilt()
  }

  async askIsAdvancedPrivacyOn(): Promise<boolean> {
    return Boolean(unbuilt())
  }

  async askIsIntegrationConnected(integrationId: string): Promise<boolean> {
    return Boolean(unbuilt(integrationId))
  }

  async askSupportContact(): Promise<TeamInfo['supportContact']> {
    return unbuilt()
  }
}
