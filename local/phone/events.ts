import { WebPlugin } from '@capacitor/core'

/** A plug-in on which the phone raises events. */
export class EventPlugin extends WebPlugin {
  /** What must reach an app that is still starting waits for its first listener. */
  raise(event: string, data: object = {}, waits = false) {
    this.notifyListeners(event, data, waits)
  }
}
