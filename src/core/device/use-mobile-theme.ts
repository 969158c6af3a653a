import { useSyncExternalStore } from 'react'
import type { ShownTheme } from '../shell/plugins'

/** The theme on the screen, for what differs by more than its colours. */
export function useMobileTheme(): ShownTheme {
  return useSyncExternalStore(observeTheme, readTheme)
}

// The error page may be drawn when the services could not be made.
function readTheme() {
  return corvane.service('mobileTheme')?.getTheme() ?? 'white'
}

function observeTheme(onSystemThemeChange: () => void) {
  const mobileTheme = corvane.service('mobileTheme')
  const observer = { onSystemThemeChange }
  mobileTheme?.registerObserver(observer)
  return () => mobileTheme?.unregisterObserver(observer)
}
