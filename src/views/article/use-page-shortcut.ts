import { useShortcut } from '../../core/base/service-hooks'
import type { PageManager } from '../../navigation/page-manager'
import { doesAnythingFloat } from '../../ui/kit/overlay/what-floats'

/** Claims the key for a page. It stays mounted under another page, a sheet or the left drawer, and does nothing there. */
export function usePageShortcut(pageManager: PageManager, key: string, handler: () => void) {
  useShortcut(key, () => {
    const isCovered = doesAnythingFloat() || corvane.service('mobileleftnav').isOpen()
    if (pageManager.isCurrent() && !isCovered) handler()
  })
}
