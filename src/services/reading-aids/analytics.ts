import { jsonLocalStorage } from '../../core/base/json-local-storage'
import { Observable } from '../../core/base/observable'

/** Counters of what is used. Nobody's own steps are followed. */
export class Analytics extends Observable {
  readonly isDisabled = true

  /** Counts one more today, everybody's together. */
  incrementDashboardEvent(name: string): void {
    corvane
      .service('net')
      .POST(`!{cloud}/v3/dailycounter/${name}`, '', { once: true })
      .catch((error) => console.warn('[analytics] not counted', name, error))
  }

  /** For good, on this phone. */
  forceOptOut(): void {
    jsonLocalStorage.set('trackingOptOut', true)
  }
}
