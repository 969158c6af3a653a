/*
 * Offers two further actions for an open article in a drawer: keeping it unread, and going to the
 * integrations page. Both close the drawer through its handle, while the parent's `onClose` is
 * handed to the drawer itself.
 */
import { useRef } from 'react'
import { Icon, Integrations, MarkUnread } from '../../../ui/icons'
import { Drawer, type DrawerHandle } from '../../../ui/mobile/drawer/Drawer'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'

interface EntryMoreDrawerProps {
  onClose: () => void
  onKeepUnread: () => void
}

export function EntryMoreDrawer({ onClose, onKeepUnread }: EntryMoreDrawerProps) {
  const drawerRef = useRef<DrawerHandle>(null)
  const keepUnread = () => {
    // The parent decides what unread means; this component just reports the choice and confirms it
    // in a toast.
    onKeepUnread()
    drawerRef.current?.close()
    corvane.service('toast').showMessage('Kept unread')
  }
  const addIntegrations = () => {
    // The drawer is told to close first, so that it does not stay over the page that opens next.
    drawerRef.current?.close()
    void corvane.service('tabsManager').askOpenNewPage('integrations')
  }
  return (
    <Drawer ref={drawerRef} aria-label="More options" onClose={onClose}>
      <MobileMenuItem onClick={keepUnread}>
        <Icon glyph={MarkUnread} color="secondary" />
        Mark as unread
      </MobileMenuItem>
      <MobileMenuItem onClick={addIntegrations}>
        <Icon glyph={Integrations} color="secondary" />
        Add integrations
      </MobileMenuItem>
    </Drawer>
  )
}
