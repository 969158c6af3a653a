/*
 * Shows the menu for the whole section of boards, either the personal or the team's. The team flag
 * picks the items, the page for a new board and the order to reset. Pages open through useRowMenu,
 * and the reset runs through its closeFor.
 */
import { Add, Alphabetical, Board } from '../../../../ui/icons'
import { Drawer } from '../../../../ui/mobile/drawer/Drawer'
import { LeftnavMenuItem } from '../../shared/LeftnavMenuItem'
import { resetOrder } from './reset-order'
import { useRowMenu } from './use-row-menu'

interface LeftnavBoardsSectionMenuProps {
  onClose: () => void
  /**
   * Must match the section the menu was opened from: it also decides which of the two stored
   * orders is reset.
   */
  team?: boolean
}

export function LeftnavBoardsSectionMenu({ onClose, team = false }: LeftnavBoardsSectionMenuProps) {
  // A team member who isn't an admin sees More Boards and the reset, but no New Board. In the
  // personal section anyone can create one, and More Boards is absent.
  const menu = useRowMenu()
  return (
    <Drawer ref={menu.drawerRef} aria-label="Boards" onClose={onClose}>
      {team && (
        <LeftnavMenuItem glyph={Board} onClick={() => menu.openPage('discoverBoards')}>
          More Boards
        </LeftnavMenuItem>
      )}
      {(!team || corvane.hasAdminBusinessAccess()) && (
        <LeftnavMenuItem
          glyph={Add}
          onClick={() =>
            team
              ? menu.openPage('createTeamBoard')
              : menu.openPage('createBoard', { props: { isPersonal: true } })
          }
        >
          New Board
        </LeftnavMenuItem>
      )}
      <LeftnavMenuItem
        glyph={Alphabetical}
        onClick={menu.closeFor(() => resetOrder(team ? 'teamTagsOrderingId' : 'personalTagsOrderingId'))}
      >
        Reset to Alphabetical
      </LeftnavMenuItem>
    </Drawer>
  )
}
