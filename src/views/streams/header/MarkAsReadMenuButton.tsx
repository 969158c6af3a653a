/*
 * Ties the header's button, two keyboard shortcuts and the drawer of choices to marking a stream
 * as read. A preference decides whether the button opens the drawer or marks at once; the
 * shortcuts skip the drawer in both cases.
 */
import { useState } from 'react'
import { usePreference } from '../../../core/base/service-hooks'
import { ShortcutKeys } from '../../../core/device/shortcut-keys'
import type { PageManager } from '../../../navigation/page-manager'
import { usePageShortcut } from '../../article/use-page-shortcut'
import { MarkAsReadButton } from './MarkAsReadButton'
import { MarkAsReadDrawer } from './MarkAsReadDrawer'

interface MarkAsReadMenuButtonProps {
  /** There is more to read here. */
  onRefresh?: () => void
  pageManager: PageManager
  streamId: string
}

/** Marks the whole stream as read, or asks first how much of it, as the reader has chosen. */
export function MarkAsReadMenuButton({ onRefresh, pageManager, streamId }: MarkAsReadMenuButtonProps) {
  const [isOpen, setIsOpen] = useState(false)
  // Compared with 'yes' below, so any other value, an unset one included, means marking without
  // the drawer.
  const [hasMenu] = usePreference('markAllAsReadMenu')
  // Asks for the navigo at the time of the call, not when the component renders.
  const markAll = () => void pageManager.getNavigo().askMarkAllAsRead(onRefresh)

  usePageShortcut(pageManager, ShortcutKeys.markAllAsRead, markAll)
  usePageShortcut(pageManager, ShortcutKeys.markAllAsReadAlt, markAll)

  return (
    <>
      <MarkAsReadButton onClick={() => (hasMenu === 'yes' ? setIsOpen(true) : markAll())} />
      {isOpen && (
        <MarkAsReadDrawer
          navigo={pageManager.getNavigo()}
          streamId={streamId}
          onClose={() => setIsOpen(false)}
          onRefresh={onRefresh}
        />
      )}
    </>
  )
}
