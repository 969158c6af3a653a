/*
 * Shows the menu of one board in a drawer, for personal and team boards alike. What is offered
 * follows from three things: whether the board is the team's, whether the user is an admin, and
 * what kind of stream its id names. The items act through useRowMenu, which opens pages, marks as
 * read, or closes the menu around a callback from the parent.
 */
import { pageRoute } from '../../../../model/address/page-route'
import type { Tag } from '../../../../model/library/tag'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { Copy, Edit, MarkRead, Team } from '../../../../ui/icons'
import { Drawer } from '../../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../ui/mobile/drawer/DrawerHeader'
import { LeftnavMenuItem } from '../../shared/LeftnavMenuItem'
import { FavoriteMenuItem } from './FavoriteMenuItem'
import { LeavingItems } from './LeavingItems'
import { backToDrawer, useRowMenu } from './use-row-menu'

interface LeftnavBoardMenuProps {
  board: Tag
  /**
   * Reaches the user only together with onDeleteClick, as both belong to the group of leaving
   * items, and then only for an admin on a team board.
   */
  onArchiveClick?: () => void
  onClose: () => void
  /** Deletes a personal board, unfollows one of the team. */
  onDeleteClick?: () => void
  /**
   * Left out, the board counts as personal.
   */
  team?: boolean
}

export function LeftnavBoardMenu({
  board,
  onArchiveClick,
  onClose,
  onDeleteClick,
  team = false,
}: LeftnavBoardMenuProps) {
  const { id, label, streamId } = board
  const menu = useRowMenu()
  // For an ordinary team board, a member gets Mark as read, the favorite item and, if
  // onDeleteClick is given, Unfollow. An admin also gets Rename, View Members and Archive. On a
  // personal board, being an admin adds only Copy to Team.
  const isAdmin = corvane.hasAdminBusinessAccess()
  // A team board that is isGlobalEnterprise keeps nothing but Mark as read. isGlobal takes away
  // just the favorite item, so a personal board of that kind can still be renamed.
  const { isGlobal, isGlobalEnterprise } = classifyStreamId(id)

  return (
    <Drawer ref={menu.drawerRef} onClose={onClose}>
      <DrawerHeader>{label}</DrawerHeader>
      {team && (
        <LeftnavMenuItem glyph={MarkRead} onClick={() => menu.markAsRead(id)}>
          Mark as read
        </LeftnavMenuItem>
      )}
      {!(team && isGlobalEnterprise) && (
        <>
          {(!team || isAdmin) && (
            <LeftnavMenuItem
              glyph={Edit}
              onClick={() => menu.openPage(pageRoute('renameEntity', streamId), backToDrawer)}
            >
              Rename
            </LeftnavMenuItem>
          )}
          {!isGlobal && <FavoriteMenuItem streamId={id} />}
          {isAdmin && team && (
            <LeftnavMenuItem
              glyph={Team}
              onClick={() => menu.openPage(pageRoute('addToTeamEntity', streamId), { helperPage: true })}
            >
              View Members
            </LeftnavMenuItem>
          )}
          {isAdmin && !team && (
            <LeftnavMenuItem
              glyph={Copy}
              onClick={() => menu.openPage('createTeamBoard', { props: { initialBoard: board } })}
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
