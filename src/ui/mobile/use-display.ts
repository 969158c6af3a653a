import { useSyncExternalStore } from 'react'
import type { DisplayOrientation } from '../../core/device/resize'
import type { DisplayMode } from '../../model/display-mode'

export function useDisplayMode(): DisplayMode {
  return useSyncExternalStore(observeDisplay, () => corvane.service('resize').getDisplayMode())
}

export function useDisplayOrientation(): DisplayOrientation {
  return useSyncExternalStore(observeDisplay, () => corvane.service('resize').getDisplayOrientation())
}

export function useAvailableWidth(): number {
  return useSyncExternalStore(observeDisplay, () => corvane.service('resize').getAvailableWidth())
}

function observeDisplay(onDisplayResized: () => void) {
  const resize = corvane.service('resize')
  const observer = { onDisplayResized }
  resize.registerObserver(observer)
  return () => resize.unregisterObserver(observer)
}
