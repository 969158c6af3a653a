import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'

interface IntegrationsEvents {
  onIntegrationConnectionChanged: []
  /** A copy of the article lies in an outside service. */
  onDecorationChanged: [entryId: string, decoration: string]
}

/** Outside services the user has connected. */
export class Integrations extends Observable<IntegrationsEvents> {
  markAsConnected(integrationId: string) {
    unbuilt(integrationId)
  }
}
