import type { ShownTheme } from '../../src/core/shell/plugins'
import { app } from './app'
import { asked } from './asked'
import { closeTopDialog } from './dialog'
import { EventPlugin } from './events'
import { theme } from './theme'

export const shareTarget = new EventPlugin()
export const textSelection = new EventPlugin()

/** What another app hands over. */
interface Handover {
  link?: string
  text?: string
}

const launchKey = 'phone.launch'

/** What a person does with a phone, for tests and for the page around the frame. */
export class Phone {
  readonly asked = asked

  constructor() {
    const launch = sessionStorage.getItem(launchKey)
    sessionStorage.removeItem(launchKey)
    if (launch) handOver(JSON.parse(launch))
  }

  /** Closes what the phone itself shows over the app, or else tells the app. */
  pressBack() {
    if (!closeTopDialog()) app.pressBack()
  }

  /** As a tap on a link elsewhere. Starts the app after an exit. */
  openLink(link: string) {
    this.enterApp({ link })
  }

  /** As sharing a text from another app. Starts the app after an exit. */
  shareText(text: string) {
    this.enterApp({ text })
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

  private enterApp(handover: Handover) {
    if (app.hasExited) sessionStorage.setItem(launchKey, JSON.stringify(handover))
    else handOver(handover)
    app.comeBack()
  }
}

/** While the app is still starting, the events wait for their first listener. */
function handOver({ link, text }: Handover) {
  if (link) app.raise('appUrlOpen', { url: link }, true)
  if (text) shareTarget.raise('appContentShare', { extras: { 'android.intent.extra.TEXT': text } }, true)
}
