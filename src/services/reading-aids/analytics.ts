import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'

/** Counters of what is used. */
export class Analytics extends Observable {
  incrementDashboardEvent(name: string): void {
    unbuilt(name)
  }

  forceOptOut(): void {
    unbuilt()
  }
}
