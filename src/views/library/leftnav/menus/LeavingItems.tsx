import { Archive, Delete, Remove } from '../../../../ui/icons'
import { LeftnavMenuItem } from '../../shared/LeftnavMenuItem'

interface LeavingItemsProps {
  onArchiveClick: () => void
  /** Deletes what is the user's own, unfollows what is the team's. */
  onDeleteClick: () => void
  team: boolean
}

/** The last items in the menu of a folder or a board. */
export function LeavingItems({ onArchiveClick, onDeleteClick, team }: LeavingItemsProps) {
  if (!team) {
    return (
      <LeftnavMenuItem danger glyph={Delete} onClick={onDeleteClick}>
        Delete
      </LeftnavMenuItem>
    )
  }
  const isAdmin = corvane.hasAdminBusinessAccess()
  return (
    <>
      <LeftnavMenuItem danger={!isAdmin} glyph={Remove} onClick={onDeleteClick}>
        Unfollow
      </LeftnavMenuItem>
      {isAdmin && (
        <LeftnavMenuItem danger glyph={Archive} onClick={onArchiveClick}>
          Archive
        </LeftnavMenuItem>
      )}
    </>
  )
}
