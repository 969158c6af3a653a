import type { ShownTheme } from '../../src/core/shell/plugins'
import { app } from './app'
import { asked } from './asked'
import { closeTopDialog } from './dialog'
import { EventPlugin } from './events'
import { theme } from './theme'

export const shareTarget = new EventPlugin()
export const textSelection = new EventPlugin()

/** What a person does with a phone, for tests and for the page around the frame. */
export class Phone {
  readonly asked = asked

  /** Closes what the phone itself shows over the app, or else tells the app. */
  pressBack() {
    if (!closeTopDialog()) app.raise('backButton')
  }

  /** As a tap on a link elsewhere does; an app that is still starting gets it when it listens. */
  openLink(url: string) {
    app.openLink(url)
  }

  /** Shares a text from another app into this one; it waits like a link. */
  shareText(text: string) {
    shareTarget.raise('appContentShare', { extras: { 'android.intent.extra.TEXT': text } }, true)
  }

  leaveApp() {
    app.leave()
  }

  returnToApp() {
    app.comeBack()
  }

  /** The phone's own setting, which the app follows when its theme is "auto". */
  setTheme(setting: ShownTheme) {
    theme.setPhone(setting)
  }

  highlightSelection() {
    textSelection.raise('highlightSelection')
  }

  muteSelection() {
    textSelection.raise('muteSelection')
  }
}
