import { jsonLocalStorage } from '../../core/base/json-local-storage'
import { Observable } from '../../core/base/observable'

/** Counts how often features are used, without tracking single users. */
export class Analytics extends Observable {
  readonly isDisabled = true

  /** Adds one to today's total of all users. */
  incrementDashboardEvent(name: string): void {
    corvane
      .service('net')
      .POST(`!{cloud}/v3/dailycounter/${name}`, '', { once: true })
      .catch((error) => console.warn('[analytics] not counted', name, error))
  }

  /** Opts out for ever, on this phone. */
  forceOptOut(): void {
    jsonLocalStorage.set('trackingOptOut', true)
  }
}
