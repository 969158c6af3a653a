import { useServiceObserver, useShortcut } from '../../core/base/service-hooks'
import { ShortcutKeys } from '../../core/device/shortcut-keys'
import type { PageManager } from '../../navigation/page-manager'
import { doesAnythingFloat } from '../../ui/kit/overlay/what-floats'

/** Claims the key for a page. While another page, a sheet or the left drawer covers the page, the key does nothing. */
export function usePageShortcut(pageManager: PageManager, key: string, handler: () => void) {
  useShortcut(key, () => {
    if (isOnTop(pageManager)) handler()
  })
}

/** Whatever lies over the page claims this key, and is closed first. */
export function useCloseKey(pageManager: PageManager, close: () => void) {
  useServiceObserver('shortcuts', {
    onShortcutKey(key) {
      if (key === ShortcutKeys.close && isOnTop(pageManager)) close()
    },
  })
}

function isOnTop(pageManager: PageManager): boolean {
  const isCovered = doesAnythingFloat() || corvane.service('mobileleftnav').isOpen()
  return pageManager.isCurrent() && !isCovered
}
