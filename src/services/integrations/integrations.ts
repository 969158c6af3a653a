import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { IntegrationId } from '../../model/account/integrations'
import type { TeamInfo } from '../../model/account/team'

interface IntegrationsEvents {
  /** After every connecting and disconnecting, except of an API key that is taken back. */
  onIntegrationConnectionChanged: []
  onIntegrationConnected: [displayName: string]
  /** A copy of the article lies in an outside service, by its name in `ReadLaterIntegrations`. */
  onDecorationChanged: [entryId: string, decoration: string]
}

/** Outside services that the user, or the user's team, has connected. */
export class Integrations extends Observable<IntegrationsEvents> {
  /** Opens the pages on which the service asks for the user's consent. They end at `tandro://oauth/<id>`. */
  async connect(integrationId: string): Promise<void> {
    unbuilt(integrationId)
  }

  async askIsConnected(integrationId: IntegrationId): Promise<boolean> {
    return unbuilt(integrationId)
  }

  /** Never fails: the user is told. */
  async askDisconnect(integrationId: IntegrationId): Promise<void> {
    unbuilt(integrationId)
  }

  /** The user is back from the consent pages, with or without having agreed. */
  async markAsConnected(integrationId: IntegrationId): Promise<void> {
    unbuilt(integrationId)
  }

  onConnectionFailure(integrationId: IntegrationId): void {
    unbuilt(integrationId)
  }

  async connectVendorApi(integrationId: IntegrationId, apiKey: string): Promise<void> {
    unbuilt(integrationId, apiKey)
  }

  async disconnectVendorApi(integrationId: IntegrationId): Promise<void> {
    unbuilt(integrationId)
  }

  async askTwitterTokens(): Promise<object | undefined> {
    return unbuilt()
  }

  async askUpdateTwitterTokens(tokens: object): Promise<void> {
    unbuilt(tokens)
  }

  async askDeleteTwitterTokens(): Promise<void> {
    unbuilt()
  }

  /** For the services that save copies of articles. */
  onDecorationChanged(entryId: string, decoration: string): void {
    this.fire('onDecorationChanged', entryId, decoration)
  }

  /** The team's connection works, but a newer one could do more. */
  isUpgradeable(integrationId: IntegrationId, team: TeamInfo | undefined): boolean {
    return integrationId === 'slack' && team?.slackAuth?.updateAvailable === true
  }
}
