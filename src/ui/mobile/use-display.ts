/*
 * Hooks that read one value each from the resize service and follow it through `onDisplayResized`.
 */
import { useServiceValue } from '../../core/base/service-hooks'

export const useDisplayMode = () =>
  useServiceValue('resize', 'onDisplayResized', (resize) => resize.getDisplayMode())

export const useDisplayOrientation = () =>
  useServiceValue('resize', 'onDisplayResized', (resize) => resize.getDisplayOrientation())

export const useAvailableWidth = () =>
  useServiceValue('resize', 'onDisplayResized', (resize) => resize.getAvailableWidth())
