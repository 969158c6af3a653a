/*
 * Shows the picture of whoever has marked a passage. For other readers it is just a picture; for
 * the author it becomes the button of a popover with a delete action. The deletion is left to
 * onDeleteClick, and askDelete shows its failure.
 */
import { useState } from 'react'
import type { Annotation } from '../../../model/entry/entry-json'
import { Delete, Expand, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { MockButton } from '../../../ui/kit/base/MockButton'
import { Avatar } from '../../../ui/kit/display/Avatar'
import { CloseShortcutPopover } from '../../../ui/mobile/CloseShortcutPopover'
import './HighlightMarkers.css'

interface UserHighlightEndMarkerProps {
  annotation: Annotation
  /**
   * Has to reject when the deletion fails, as that is what brings up the error message.
   */
  onDeleteClick: () => Promise<void>
}

/** Who has marked the passage. Its author can take the mark away. */
export function UserHighlightEndMarker({ annotation, onDeleteClick }: UserHighlightEndMarkerProps) {
  // Stands above the early return, since React needs the same hooks in each render.
  const [isOpen, setIsOpen] = useState(false)
  const { authorUser: user } = annotation
  // An empty name gives way to the address as well.
  const name = user?.name || user?.email
  const picture = (
    <Avatar
      className="UserHighlightEndMarker__user-picture"
      size={20}
      iconSize={12}
      alt={name}
      title={name}
      url={user?.picture}
    />
  )
  // Without the first check, a highlight with no author id would count as the reader's own
  // whenever getUserId gives undefined too.
  if (!user?.userId || user.userId !== corvane.getUserId()) {
    return <span className="UserHighlightEndMarker__user-picture-container">{picture}</span>
  }

  async function askDelete() {
    try {
      await onDeleteClick()
    } catch (error) {
      corvane.service('toast').showError(error)
    }
  }
  return (
    <CloseShortcutPopover
      button={
        <MockButton
          tagName="span"
          aria-label="Your highlight"
          className="UserHighlightEndMarker__user-picture-container touchable"
        >
          {picture}
          <Icon glyph={Expand} color="tertiary" className="UserHighlightEndMarker__down-arrow" />
        </MockButton>
      }
      caret
      closeOnClick
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      placement="top"
      role="dialog"
      trigger="hover"
    >
      <Button
        importance="tertiary"
        iconStart={<Icon glyph={Delete} color="danger" />}
        title="Delete highlight"
        onClick={() => void askDelete()}
      />
    </CloseShortcutPopover>
  )
}
