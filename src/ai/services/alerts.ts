import { Observable } from '../../core/base/observable'

interface AlertsEvents {
  /** A feed was put into a folder. */
  onSourceCreated: [feedId: string, collectionId: string]
  onAlertDeleted: [alertId: string]
}

/** AI feeds: sources that the assistant gathers by rules. */
export class Alerts extends Observable<AlertsEvents> {}
