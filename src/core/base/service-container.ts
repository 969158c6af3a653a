import type { Service, ServiceName } from '../../corvane'
import type { AccountFeatures } from './identity'
import { Observable } from './observable'

export const defaultAccountFeatures: AccountFeatures = Object.freeze({
  isMarketIntelAccount: false,
  isThreatIntelAccount: false,
})

export class ServiceContainer extends Observable {
  private services = new Map<string, unknown>()

  /** Before the first start there are no services; every caller runs later. */
  service<Name extends ServiceName>(name: Name): Service<Name> {
    return this.services.get(name) as Service<Name>
  }
}
