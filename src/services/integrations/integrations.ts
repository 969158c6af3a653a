import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'

/** Outside services the user has connected. */
export class Integrations extends Observable {
  markAsConnected(integrationId: string) {
    unbuilt(integrationId)
  }
}
