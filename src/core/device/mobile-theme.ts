/*
 * Keeps the page's theme classes, font class and root text size in step with the preferences.
 * Preference events and the app's return to the foreground lead to `applyTheme` or `setFont`. The
 * theme takes a round trip through the native shell, so it changes later than the preference does.
 * Font and size are set at once.
 */
import { ArticleFontIds, type MobileTheme as ThemeChoice } from '../../model/preferences/values'
import { hear } from '../base/hear'
import { Observable } from '../base/observable'
import type { ShownTheme } from '../shell/plugins'
import { setNativeTheme } from '../shell/shell'

/** In px, added to the usual size of a text. */
const textSizeSteps = { small: -1, medium: 0, large: 1, 'extra-large': 4 }

interface ThemeEvents {
  onSystemThemeChange: [theme: ShownTheme]
}

/** The theme, day or night, and the font for reading. */
export class MobileTheme extends Observable<ThemeEvents> {
  /**
   * Unset until the shell has answered once, so even a first 'white' differs from it and sets the
   * classes.
   */
  private theme?: ShownTheme
  private stops: (() => void)[] = []

  load(): void {
    this.stops = [
      hear('preferences', {
        onPreferencesReady: () => {
          void this.applyTheme()
          setFont()
        },
        onPreferenceChanged: (name) => {
          if (name === 'theme.mobile') void this.applyTheme()
          if (name === 'entryFontFamily' || name === 'tandro_text_size') setFont()
        },
      }),
      hear('tabsManager', {
        // The phone's theme may have changed while the app was in the background. A fixed choice
        // does not depend on it.
        onAppStateChange: (isActive) => {
          const isAutomatic = corvane.service('preferences').getPreference('theme.mobile') === 'auto'
          if (isActive && isAutomatic) void this.applyTheme()
        },
      }),
    ]
  }

  unload(): void {
    for (const stop of this.stops) stop()
  }

  getTheme(): ShownTheme {
    return this.theme ?? 'white'
  }

  /**
   * Only stores the choice. The change event then starts `applyTheme`, so `getTheme` returns the
   * old theme until the shell has answered.
   */
  setTheme(theme: ThemeChoice): void {
    corvane.service('preferences').setPreference('theme.mobile', theme)
  }

  /** The native shell decides which theme is shown: it knows the theme of the phone. */
  async applyTheme(): Promise<void> {
    try {
      const theme = await setNativeTheme(corvane.service('preferences').getPreference('theme.mobile'))
      if (theme === this.theme) return
      const classes = document.getElementById('app')?.classList
      classes?.toggle('theme--day', theme === 'white')
      classes?.toggle('theme--night', theme === 'black')
      // Set after the classes and before the event, so that listeners find both the page and
      // `getTheme` up to date.
      this.theme = theme
      this.fire('onSystemThemeChange', theme)
    } catch (error) {
      // Callers do not wait for the promise, so a failure ends here and the previous theme stays.
      console.error('apply theme failed', error)
    }
  }
}

function setFont() {
  const preferences = corvane.service('preferences')
  const root = document.documentElement
  try {
    root.classList.remove(...ArticleFontIds)
    root.classList.add(preferences.getPreference('entryFontFamily'))
  } catch (error) {
    // `classList.add` throws on an empty name or one with spaces. The text size below is set all
    // the same.
    console.error(`[tandro] could not assign font family to root html element: ${error}`)
  }
  const usualSize = corvane.service('resize').getDisplayMode() === 'tablet' ? 18 : 16
  const textSize = preferences.getPreference('tandro_text_size')
  // Small text on a tablet gets 18 - 1 = 17px. A size without a step gets the usual size.
  root.style.fontSize = `${usualSize + (textSizeSteps[textSize] ?? 0)}px`
}
