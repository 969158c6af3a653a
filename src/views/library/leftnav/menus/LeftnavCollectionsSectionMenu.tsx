/*
 * Shows the menu for the whole section of folders, personal or the team's. It can reset the order,
 * lead to pages for finding or creating folders, and switch empty folders on or off. The switch
 * writes a preference, while the other items depend on the team flag.
 */
import { usePreference } from '../../../../core/base/service-hooks'
import { Add, Alphabetical, Folder } from '../../../../ui/icons'
import { Drawer } from '../../../../ui/mobile/drawer/Drawer'
import { LeftnavMenuItem } from '../../shared/LeftnavMenuItem'
import { LeftnavSwitchItem } from '../../shared/LeftnavSwitchItem'
import { resetOrder } from './reset-order'
import { useRowMenu } from './use-row-menu'

interface LeftnavCollectionsSectionMenuProps {
  onClose: () => void
  /**
   * Picks the stored order to reset and the page for a new folder. For the team, New Folder is
   * there for admins only.
   */
  team?: boolean
}

export function LeftnavCollectionsSectionMenu({ onClose, team = false }: LeftnavCollectionsSectionMenuProps) {
  const menu = useRowMenu()
  // One preference for both sections: the key doesn't depend on team, so switching it in one menu
  // changes it for the other as well.
  const [emptyCategories, setEmptyCategories] = usePreference('emptyCategories')
  // Anything but 'show' counts as off, also a value that was never set. From there the first click
  // stores 'show' and the next one 'hide'.
  const areEmptyShown = emptyCategories === 'show'
  return (
    <Drawer ref={menu.drawerRef} aria-label="Feeds" onClose={onClose}>
      <LeftnavMenuItem
        glyph={Alphabetical}
        onClick={menu.closeFor(() => resetOrder(team ? 'teamCategoriesOrderingId' : 'categoriesOrderingId'))}
      >
        Reset to Alphabetical
      </LeftnavMenuItem>
      {team && (
        <LeftnavMenuItem glyph={Folder} onClick={() => menu.openPage('discoverCollections')}>
          More Feeds
        </LeftnavMenuItem>
      )}
      {(!team || corvane.hasAdminBusinessAccess()) && (
        <LeftnavMenuItem
          glyph={Add}
          onClick={() =>
            team
              ? menu.openPage('createTeamCollection')
              : menu.openPage('createCollection', { props: { isPersonal: true } })
          }
        >
          New Folder
        </LeftnavMenuItem>
      )}
      <LeftnavSwitchItem
        isOn={areEmptyShown}
        onClick={menu.closeFor(() => setEmptyCategories(areEmptyShown ? 'hide' : 'show'))}
      >
        Show Empty Folders
      </LeftnavSwitchItem>
    </Drawer>
  )
}
