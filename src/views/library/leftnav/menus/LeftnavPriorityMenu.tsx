/*
 * Builds the drawer for one priority, with a pause or resume item and a delete item only for those
 * who may change it. Marking as read goes to the shared row menu, which closes the drawer itself;
 * the two restricted items are wrapped in closeFor, so the drawer is told to close before their
 * work starts.
 */
import { askSetPriorityActive } from '../../../../ai/widgets/change-priority'
import type { Priority } from '../../../../model/library/priority'
import { Delete, MarkRead, Pause, Play } from '../../../../ui/icons'
import { Drawer } from '../../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../ui/mobile/drawer/DrawerHeader'
import { LeftnavMenuItem } from '../../shared/LeftnavMenuItem'
import { FavoriteMenuItem } from './FavoriteMenuItem'
import { useRowMenu } from './use-row-menu'

interface LeftnavPriorityMenuProps {
  onClose: () => void
  onDeleteClick: () => void
  priority: Priority
  team?: boolean
}

export function LeftnavPriorityMenu({
  onClose,
  onDeleteClick,
  priority,
  team = false,
}: LeftnavPriorityMenuProps) {
  // An active priority shows Pause and asks for false; a paused one shows Resume and asks for
  // true.
  const { active, id, label } = priority
  const menu = useRowMenu()
  // The team flag alone brings in the admin check: without it the priority is changeable by
  // whoever sees it.
  const isChangeable = !team || corvane.hasAdminBusinessAccess()

  return (
    <Drawer ref={menu.drawerRef} onClose={onClose}>
      <DrawerHeader>{label}</DrawerHeader>
      <LeftnavMenuItem glyph={MarkRead} onClick={() => menu.markAsRead(id)}>
        Mark as Read
      </LeftnavMenuItem>
      <FavoriteMenuItem streamId={id} />
      {isChangeable && (
        <>
          <LeftnavMenuItem
            glyph={active ? Pause : Play}
            onClick={menu.closeFor(() => void askSetPriorityActive(priority, !active))}
          >
            {active ? 'Pause' : 'Resume'}
          </LeftnavMenuItem>
          <LeftnavMenuItem danger glyph={Delete} onClick={menu.closeFor(onDeleteClick)}>
            Delete
          </LeftnavMenuItem>
        </>
      )}
    </Drawer>
  )
}
