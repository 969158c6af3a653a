import { useShortcut } from '../../core/base/service-hooks'
import type { PageManager } from '../../navigation/page-manager'

/** Claims the key for a page. Pages that another one covers stay mounted, and do nothing. */
export function usePageShortcut(pageManager: PageManager, key: string, handler: () => void) {
  useShortcut(key, () => {
    if (pageManager.isCurrent()) handler()
  })
}
