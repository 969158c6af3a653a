import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { WebAlert } from '../../model/ai/web-alert'

interface AlertsEvents {
  /** A feed was put into a folder. */
  onSourceCreated: [feedId: string, collectionId: string]
  onAlertDeleted: [alertId: string]
}

/** A new AI feed, and the folder that it comes into. */
export type NewWebAlert = Pick<WebAlert, 'title' | 'layers' | 'source'> & {
  categoryId: string
  /** The AI feed that it replaces. */
  sourceAlertId?: string
}

type Change = Partial<Pick<WebAlert, 'layers' | 'source'>>

/** AI feeds: sources that the assistant gathers by rules. */
export class Alerts extends Observable<AlertsEvents> {
  /** Its sources have labels; with `enrich` its parts are complete too. */
  async askInfo(alertId: string | undefined, enrich = false): Promise<WebAlert | undefined> {
    return unbuilt(alertId, enrich)
  }

  /** Nothing for a stream of another kind. */
  async askStreamAiFeed(streamId: string, enrich = false): Promise<WebAlert | undefined> {
    return unbuilt(streamId, enrich)
  }

  async askCreateAlert(info: NewWebAlert): Promise<WebAlert> {
    return unbuilt(info)
  }

  /** An AI feed that looks for something else is another one: it takes the place of the old one. */
  async askSaveAlert(
    alertId: string,
    title: string,
    change: Change,
  ): Promise<{ webAlert: WebAlert; isRecreated: boolean }> {
    return unbuilt(alertId, title, change)
  }

  async askUpdateWebAlert(alertId: string, webAlert: WebAlert): Promise<WebAlert> {
    return unbuilt(alertId, webAlert)
  }

  /** For an AI feed that moves into the team: looks at all team feeds in place of all personal ones. */
  async askUpdateAllPersonalSource(alertId: string | undefined): Promise<WebAlert | undefined> {
    return unbuilt(alertId)
  }

  async askDelete(alertId: string): Promise<void> {
    unbuilt(alertId)
  }
}
