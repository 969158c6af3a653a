import { useRef } from 'react'
import type { PageOptions } from '../../../../navigation/page-manager'
import type { DrawerHandle } from '../../../../ui/mobile/drawer/Drawer'

/** What the menus of rows and sections have in common: a choice is heard at once and closes the menu. */
export function useRowMenu() {
  const drawerRef = useRef<DrawerHandle>(null)
  const close = () => drawerRef.current?.close()

  return {
    drawerRef,
    close,

    /** For an item that leads to a question. */
    closeFor: (next?: () => void) => () => {
      close()
      next?.()
    },

    openPage(route: string, options?: PageOptions) {
      void corvane.service('tabsManager').askOpenNewPage(route, options)
      corvane.service('mobileleftnav').close()
      close()
    },

    markAsRead(streamId: string) {
      const toast = corvane.service('toast')
      toast.showMessage('Marking as read...')
      corvane
        .service('reader')
        .askMarkStreamAsRead(streamId)
        .catch((error) => toast.showError(error))
      close()
    },
  }
}

/** For a page that leads back to the drawer, whichever way it is left. */
export const backToDrawer: PageOptions = {
  helperPage: true,
  onClose() {
    // A link from another app takes all pages away. What it opens must not lie below the drawer.
    queueMicrotask(() => {
      const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
      if (tabPages[activeTabId]?.length) corvane.service('mobileleftnav').open()
    })
  },
}
