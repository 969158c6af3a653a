import { clientTags } from '../../core/base/client'
import { getRecord } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import { Observable } from '../../core/base/observable'
import { askPreAuthStateKey } from '../../core/base/pre-auth'
import { settings } from '../../core/base/settings'
import { openUrl } from '../../core/shell/shell'
import {
  BusinessIntegrations,
  IntegrationApiKeyPreferences,
  IntegrationDisplayNames,
  type IntegrationId,
  IntegrationServerNames,
  type VendorApiId,
} from '../../model/account/integrations'
import type { TeamInfo } from '../../model/account/team'
import { buildQueryString } from '../../model/address/query-string'
import { readAnything } from '../../model/field-readers'

interface IntegrationsEvents {
  /** Fired after connecting and disconnecting, except when an API key is revoked. */
  onIntegrationConnectionChanged: []
  onIntegrationConnected: [displayName: string]
  /** A copy of the article was saved in an outside service, which has this name in `ReadLaterIntegrations`. */
  onDecorationChanged: [entryId: string, decoration: string]
}

const TEAM = '!{cloud}/v3/enterprise'
const TWITTER_SETTINGS = '!{cloud}/v3/twitter/settings'

/** Outside services that the user, or the user's team, has connected. */
export class Integrations extends Observable<IntegrationsEvents> {
  /**
   * Opens the pages on which the service asks for the user's consent. They end at `tandro://oauth/<id>`. Never fails:
   * the user is told about an error.
   */
  async connect(integrationId: string): Promise<void> {
    if (!isIntegration(integrationId)) {
      console.error(`[integrations]: unsupported integration type - ${integrationId}`)
      return
    }
    try {
      const returnLink = `tandro://oauth/${integrationId}`
      const stateKey = await askPreAuthStateKey(returnLink, IntegrationServerNames[integrationId])
      const page = `${settings.cloudBase}/v3/${getEndpoint(integrationId)}`
      await openUrl(`${page}?${buildQueryString({ stateKey })}&${clientTags}`, 'in-app')
    } catch (error) {
      console.error('[integrations] the consent page did not open', error)
      this.onConnectionFailure(integrationId)
    }
  }

  async askIsConnected(integrationId: IntegrationId): Promise<boolean> {
    return isOfTeam(integrationId)
      ? corvane.service('enterprise').askIsIntegrationConnected(integrationId)
      : corvane.service('profile').isIntegrationConnected(integrationId)
  }

  /** Never fails: the user is told about an error. */
  async askDisconnect(integrationId: IntegrationId): Promise<void> {
    const toast = corvane.service('toast')
    const checkAccount = holdAccount()
    try {
      await corvane.service('net').DEL(`!{cloud}/v3/${getEndpoint(integrationId)}`)
      checkAccount()
      getOwner(integrationId).markIntegrationAsDisconnected(integrationId)
      toast.showMessage(`Disconnected from ${IntegrationDisplayNames[integrationId]}`)
      this.fire('onIntegrationConnectionChanged')
    } catch (error) {
      console.error('[integrations] failed to disconnect', integrationId, error)
      toast.showError('Failed to disconnect')
    }
  }

  /** For a service that no longer accepts the user's consent. */
  async askReconnect(integrationId: IntegrationId): Promise<void> {
    const checkAccount = holdAccount()
    await this.askDisconnect(integrationId)
    checkAccount()
    if (await this.askIsConnected(integrationId)) this.onConnectionFailure(integrationId)
    else await this.connect(integrationId)
  }

  /**
   * Called when the user returns from the consent pages. They may have refused, and any app can open the link that
   * leads here, so the cloud is asked whether the service is connected.
   */
  async markAsConnected(integrationId: IntegrationId): Promise<void> {
    if (!(await askCloudIfConnected(integrationId))) return this.onConnectionFailure(integrationId)
    const displayName = IntegrationDisplayNames[integrationId]
    corvane.service('toast').showMessage(`Connected to ${displayName}`)
    this.fire('onIntegrationConnectionChanged')
    this.fire('onIntegrationConnected', displayName)
    findSavingService(integrationId)?.onConnected()
  }

  onConnectionFailure(integrationId: IntegrationId): void {
    corvane.service('toast').showError(`Failed to connect to ${IntegrationDisplayNames[integrationId]}`)
    findSavingService(integrationId)?.onConnectionFailure()
  }

  async connectVendorApi(integrationId: VendorApiId, apiKey: string): Promise<void> {
    await corvane.service('net').POST(TEAM, { [IntegrationApiKeyPreferences[integrationId]]: apiKey })
    await this.markAsConnected(integrationId)
  }

  async disconnectVendorApi(integrationId: VendorApiId): Promise<void> {
    await corvane.service('net').POST(TEAM, { [IntegrationApiKeyPreferences[integrationId]]: '==DELETE==' })
    corvane.service('enterprise').markIntegrationAsDisconnected(integrationId)
    corvane.service('toast').showMessage(`Disconnected from ${IntegrationDisplayNames[integrationId]}`)
  }

  askTwitterTokens(): Promise<unknown> {
    return getRecord(TWITTER_SETTINGS, readAnything)
  }

  async askUpdateTwitterTokens(tokens: object): Promise<void> {
    await corvane.service('net').PUT(TWITTER_SETTINGS, tokens)
  }

  async askDeleteTwitterTokens(): Promise<void> {
    await corvane.service('net').DEL(TWITTER_SETTINGS)
  }

  /** Called by the services that save copies of articles. */
  onDecorationChanged(entryId: string, decoration: string): void {
    this.fire('onDecorationChanged', entryId, decoration)
  }

  /** The team's connection works, but a new one would support more features. */
  isUpgradeable(integrationId: IntegrationId, team: TeamInfo | undefined): boolean {
    return integrationId === 'slack' && team?.slackAuth?.updateAvailable === true
  }
}

function isIntegration(id: string): id is IntegrationId {
  return Object.hasOwn(IntegrationDisplayNames, id)
}

/** Whether the connection belongs to the user's team. */
function isOfTeam(integrationId: IntegrationId) {
  return BusinessIntegrations.includes(integrationId) && corvane.hasBusinessAccess()
}

function getOwner(integrationId: IntegrationId) {
  return corvane.service(isOfTeam(integrationId) ? 'enterprise' : 'profile')
}

function getEndpoint(integrationId: IntegrationId) {
  return integrationId === 'oneNote' ? 'microsoft/liveAuth' : `${integrationId}/auth`
}

async function askCloudIfConnected(integrationId: IntegrationId): Promise<boolean> {
  try {
    if (isOfTeam(integrationId)) {
      const enterprise = corvane.service('enterprise')
      enterprise.markIntegrationAsConnected(integrationId)
      return await enterprise.askIsIntegrationConnected(integrationId)
    }
    const profile = corvane.service('profile')
    await profile.askRefreshUserInfo()
    return profile.isIntegrationConnected(integrationId)
  } catch (error) {
    console.error('[integrations] the cloud does not tell what is connected', error)
    return false
  }
}

/** Services that save articles continue with those that have waited for the connection. */
function findSavingService(integrationId: IntegrationId) {
  const isSaving = integrationId === 'evernote' || integrationId === 'instapaper'
  return isSaving ? corvane.service(integrationId) : undefined
}
