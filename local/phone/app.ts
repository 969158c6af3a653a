import { asked } from './asked'
import { element, openDialog } from './dialog'
import { EventPlugin } from './events'
import { drawLogo } from './logo'

/** The app's coming and going. */
class App extends EventPlugin {
  private homeScreen?: HTMLDialogElement

  constructor() {
    super()
    document.addEventListener('visibilitychange', () => this.tellWhetherActive(!document.hidden))
  }

  async exitApp() {
    asked.exits++
    showHomeScreen(() => location.reload())
  }

  /** The app stays open in the background. */
  leave() {
    this.homeScreen = showHomeScreen(() => this.tellWhetherActive(true))
    this.tellWhetherActive(false)
  }

  comeBack() {
    this.homeScreen?.close()
  }

  openLink(url: string) {
    this.raise('appUrlOpen', { url }, true)
  }

  private tellWhetherActive(isActive: boolean) {
    this.raise('appStateChange', { isActive })
  }
}

function showHomeScreen(onOpenApp: () => void) {
  const icon = element('button', 'Tandro')
  icon.insertAdjacentHTML('afterbegin', drawLogo('#ffffff', '#a6e5b2'))
  const screen = openDialog('home', icon)
  icon.addEventListener('click', () => screen.close())
  screen.addEventListener('close', onOpenApp)
  return screen
}

export const app = new App()
