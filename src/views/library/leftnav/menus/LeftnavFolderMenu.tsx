/*
 * Shows the menu of one folder in a drawer. Mark as Read is there for every folder; the other
 * items depend on whose folder it is, on the user's rights and on the kind of stream. Pages open
 * through useRowMenu, while deleting and archiving are left to the parent's callbacks, wrapped by
 * closeFor.
 */
import { pageRoute } from '../../../../model/address/page-route'
import type { Collection } from '../../../../model/library/collection'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { Copy, Edit, Feed, MarkRead, Team } from '../../../../ui/icons'
import { Drawer } from '../../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../ui/mobile/drawer/DrawerHeader'
import { LeftnavMenuItem } from '../../shared/LeftnavMenuItem'
import { FavoriteMenuItem } from './FavoriteMenuItem'
import { LeavingItems } from './LeavingItems'
import { backToDrawer, useRowMenu } from './use-row-menu'

interface LeftnavFolderMenuProps {
  collection: Collection
  /**
   * Has an effect only when onDeleteClick is given too, since the two share one group of items.
   * Archive itself is shown to admins on team folders.
   */
  onArchiveClick?: () => void
  onClose: () => void
  /** Deletes a personal folder, unfollows one of the team. What every account has can't be deleted. */
  onDeleteClick?: () => void
  /**
   * Left out, the folder counts as personal: its last item says Delete instead of Unfollow.
   */
  team?: boolean
}

export function LeftnavFolderMenu({
  collection,
  onArchiveClick,
  onClose,
  onDeleteClick,
  team = false,
}: LeftnavFolderMenuProps) {
  // The two ids go different ways: reading state and favorites use id, the pages get streamId.
  const { id, label, streamId } = collection
  const menu = useRowMenu()
  const isAdmin = corvane.hasAdminBusinessAccess()
  // isAll and isGlobalEnterprise each leave Mark as Read as the only item, whatever the user's
  // rights. isGlobal is milder: it removes Rename and the favorite item, but the feeds of such a
  // folder can still be managed.
  const { isAll, isGlobal, isGlobalEnterprise } = classifyStreamId(id)
  // Guards Rename and Manage Feeds. A member looking at an ordinary team folder gets false, and is
  // left with Mark as Read, the favorite item and, where onDeleteClick is given, Unfollow. The
  // owner of a personal folder gets true without being an admin.
  const isChangeable = !team || isAdmin

  return (
    <Drawer ref={menu.drawerRef} onClose={onClose}>
      <DrawerHeader>{label}</DrawerHeader>
      <LeftnavMenuItem glyph={MarkRead} onClick={() => menu.markAsRead(id)}>
        Mark as Read
      </LeftnavMenuItem>
      {!isAll && !isGlobalEnterprise && (
        <>
          {isChangeable && !isGlobal && (
            <LeftnavMenuItem
              glyph={Edit}
              onClick={() => menu.openPage(pageRoute('renameEntity', streamId), backToDrawer)}
            >
              Rename
            </LeftnavMenuItem>
          )}
          {!isGlobal && <FavoriteMenuItem streamId={id} />}
          {isChangeable && (
            <LeftnavMenuItem
              glyph={Feed}
              onClick={() => menu.openPage('viewSources', { props: { streamId } })}
            >
              Manage Feeds
            </LeftnavMenuItem>
          )}
          {isAdmin && team && (
            <LeftnavMenuItem
              glyph={Team}
              onClick={() => menu.openPage('addToTeamEntity', { props: { streamId } })}
            >
              View Members
            </LeftnavMenuItem>
          )}
          {isAdmin && !team && (
            <LeftnavMenuItem
              glyph={Copy}
              onClick={() =>
                menu.openPage('createTeamCollection', { props: { initialCollection: collection } })
              }
            >
              Copy to Team
            </LeftnavMenuItem>
          )}
          {onDeleteClick && (
            <LeavingItems
              team={team}
              onArchiveClick={menu.closeFor(onArchiveClick)}
              onDeleteClick={menu.closeFor(onDeleteClick)}
            />
          )}
        </>
      )}
    </Drawer>
  )
}
