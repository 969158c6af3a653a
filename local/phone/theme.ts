import type { ShownTheme } from '../../src/core/shell/plugins'
import type { MobileTheme } from '../../src/model/preferences/values'
import { EventPlugin } from './events'

const prefersNight = matchMedia('(prefers-color-scheme: dark)')

/** Shows the theme that the app asks for. "auto" is what the phone is set to, at first what the browser prefers. */
class Theme extends EventPlugin {
  private wanted: MobileTheme = 'auto'
  private phoneSetting?: ShownTheme

  constructor() {
    super()
    prefersNight.addEventListener('change', () => this.raise('systemThemeChange'))
  }

  async setTheme(options: { theme: MobileTheme }) {
    this.wanted = options.theme
    return { theme: this.getShown() }
  }

  setPhone(setting: ShownTheme) {
    this.phoneSetting = setting
    this.raise('systemThemeChange')
  }

  getShown(): ShownTheme {
    if (this.wanted !== 'auto') return this.wanted
    return this.phoneSetting ?? (prefersNight.matches ? 'black' : 'white')
  }
}

export const theme = new Theme()
