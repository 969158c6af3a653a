import { tellOutcome } from '../../../../core/device/tell-outcome'
import type { Priority } from '../../../../model/library/priority'
import { classifyStreamId } from '../../../../model/stream/stream-id'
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
  const { active, id, label } = priority
  const menu = useRowMenu()
  const isChangeable = !team || corvane.hasAdminBusinessAccess()

  function save(isActive: boolean) {
    const { isEnterprise } = classifyStreamId(id)
    const owner = corvane.service(isEnterprise ? 'enterprisepriorities' : 'personalpriorities')
    void tellOutcome(
      owner.askSave({ ...priority, active: isActive }),
      `${label} has been ${isActive ? 'resumed' : 'paused'}.`,
      `Failed to update ${label}.`,
    )
    menu.close()
  }

  return (
    <Drawer ref={menu.drawerRef} onClose={onClose}>
      <DrawerHeader>{label}</DrawerHeader>
      <LeftnavMenuItem glyph={MarkRead} onClick={() => menu.markAsRead(id)}>
        Mark as Read
      </LeftnavMenuItem>
      <FavoriteMenuItem streamId={id} />
      {isChangeable && (
        <>
          <LeftnavMenuItem glyph={active ? Pause : Play} onClick={() => save(!active)}>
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
