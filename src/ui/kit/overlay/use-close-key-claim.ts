import { useShortcut } from '../../../core/base/service-hooks'
import { ShortcutKeys } from '../../../core/device/shortcut-keys'

/** Keeps the close key from the drawers and pages below an overlay that closes by itself. */
export function useCloseKeyClaim(isOpen: boolean) {
  useShortcut(ShortcutKeys.close, () => {}, !isOpen)
}
