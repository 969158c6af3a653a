/*
 * Builds the drawer for one source and decides which of its items the user gets. Rename and
 * Unfollow depend on admin access or on a folder of the user's own that holds the source, which is
 * asked for while the drawer is already showing. Items that lead to a page go through
 * menu.openPage, which closes the left drawer as well as this one; the rename page also carries
 * backToDrawer, so that leaving it can bring the left drawer back.
 */
import { useAnswer } from '../../../../core/base/service-hooks'
import { pageRoute } from '../../../../model/address/page-route'
import type { Feed } from '../../../../model/library/feed'
import { Edit, Folder, MarkRead, Remove, Search } from '../../../../ui/icons'
import { Drawer } from '../../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../ui/mobile/drawer/DrawerHeader'
import { discoverRoute } from '../../discover/discover-tab'
import { LeftnavMenuItem } from '../../shared/LeftnavMenuItem'
import { FavoriteMenuItem } from './FavoriteMenuItem'
import { backToDrawer, useRowMenu } from './use-row-menu'

interface LeftnavSourceMenuProps {
  onClose: () => void
  /**
   * Called after this drawer has been told to close, so that the question can take its place.
   */
  onUnfollowClick: () => void
  source: Feed
}

export function LeftnavSourceMenu({ onClose, onUnfollowClick, source }: LeftnavSourceMenuProps) {
  // The id serves marking, favorites and the folder lookup; the streamId goes into the page
  // routes.
  const { id, streamId, title } = source
  const menu = useRowMenu()
  // Without an answer the length is undefined and counts as false, so someone who isn't an admin
  // sees Rename and Unfollow only once a folder of their own is known.
  const ownFolders = useAnswer(
    () => corvane.service('personalcollections').askListCollectionsForFeed(id),
    {},
    id,
  )
  // A source that only the team has is for its admins to change.
  const isChangeable = corvane.hasAdminBusinessAccess() || Boolean(ownFolders?.length)

  return (
    <Drawer ref={menu.drawerRef} onClose={onClose}>
      <DrawerHeader>{title}</DrawerHeader>
      <LeftnavMenuItem glyph={MarkRead} onClick={() => menu.markAsRead(id)}>
        Mark as Read
      </LeftnavMenuItem>
      {isChangeable && (
        <LeftnavMenuItem
          glyph={Edit}
          onClick={() => menu.openPage(pageRoute('renameEntity', streamId), backToDrawer)}
        >
          Rename
        </LeftnavMenuItem>
      )}
      <FavoriteMenuItem streamId={id} />
      <LeftnavMenuItem
        glyph={Folder}
        onClick={() => menu.openPage(pageRoute('followFeed', streamId), { helperPage: true })}
      >
        Following in...
      </LeftnavMenuItem>
      <LeftnavMenuItem
        glyph={Search}
        onClick={() => menu.openPage(discoverRoute('sources', 'source', title))}
      >
        See Similar Feeds
      </LeftnavMenuItem>
      {isChangeable && (
        <LeftnavMenuItem danger glyph={Remove} onClick={menu.closeFor(onUnfollowClick)}>
          Unfollow
        </LeftnavMenuItem>
      )}
    </Drawer>
  )
}
