/*
 * Plays the phone's part in pausing, leaving and ending the app, and tells the app's listeners
 * about it. An open home screen stands for an app that is not in front.
 */
import { asked } from './asked'
import { element, openDialog } from './dialog'
import { EventPlugin } from './events'
import { drawLogo } from './logo'

/** The app's coming and going. */
class App extends EventPlugin {
  hasExited = false
  private homeScreen?: HTMLDialogElement

  constructor() {
    super()
    document.addEventListener('visibilitychange', () => {
      // While the home screen is open the app already counts as inactive, so a change of the
      // browser tab is not reported.
      if (!this.homeScreen?.open) this.tellWhetherActive(!document.hidden)
    })
  }

  pressBack() {
    if (!this.homeScreen?.open) this.raise('backButton')
  }

  async exitApp() {
    asked.exits++
    this.hasExited = true
    this.homeScreen = showHomeScreen(() => location.reload())
  }

  /** The app stays open in the background. */
  leave() {
    // A second call would stack another home screen and report the pause twice.
    if (this.homeScreen?.open) return
    this.homeScreen = showHomeScreen(() => this.tellWhetherActive(true))
    this.tellWhetherActive(false)
  }

  /** Starts anew after an exit. */
  comeBack() {
    // Closing fires the dialog's close event, whose handler reloads after exitApp and reports an
    // active app after leave.
    this.homeScreen?.close()
  }

  private tellWhetherActive(isActive: boolean) {
    this.raise('appStateChange', { isActive })
  }
}

function showHomeScreen(onLeave: () => void) {
  const icon = element('button', 'Tandro')
  icon.insertAdjacentHTML('afterbegin', drawLogo('#ffffff', '#a6e5b2'))
  const screen = openDialog('home', icon)
  icon.addEventListener('click', () => screen.close())
  screen.addEventListener('close', onLeave)
  return screen
}

export const app = new App()
