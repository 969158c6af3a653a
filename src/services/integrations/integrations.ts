import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { IntegrationId } from '../../model/account/integrations'

interface IntegrationsEvents {
  onIntegrationConnectionChanged: []
  /** A copy of the article lies in an outside service. */
  onDecorationChanged: [entryId: string, decoration: string]
}

/** Outside services the user has connected. */
export class Integrations extends Observable<IntegrationsEvents> {
  async askIsConnected(integrationId: IntegrationId): Promise<boolean> {
    return unbuilt(integrationId)
  }

  markAsConnected(integrationId: string) {
    unbuilt(integrationId)
  }
}
