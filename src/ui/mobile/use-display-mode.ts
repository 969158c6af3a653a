/*
 * Reads the display mode from the resize service and draws again when the service reports a
 * change.
 */
import { useSyncExternalStore } from 'react'
import type { DisplayMode } from '../../model/display-mode'

/** Follows the phone when it turns. */
export function useDisplayMode(): DisplayMode {
  return useSyncExternalStore(observeDisplayMode, () => corvane.service('resize').getDisplayMode())
}

/**
 * Outside the hook, so that React doesn't subscribe anew at each drawing.
 */
function observeDisplayMode(onDisplayModeChanged: () => void) {
  const resize = corvane.service('resize')
  const observer = { onDisplayModeChanged }
  resize.registerObserver(observer)
  return () => resize.unregisterObserver(observer)
}
