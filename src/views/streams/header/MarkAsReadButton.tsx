/*
 * Draws the header's icon button for marking as read and leaves it to the caller what a click
 * does.
 */
import { Icon, MarkAllRead } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'

export function MarkAsReadButton({ onClick }: { onClick: () => void }) {
  return (
    <Button
      importance="tertiary"
      className="MobileHeader__button-icon-only"
      title="Mark as read"
      iconStart={<Icon glyph={MarkAllRead} color="secondary" />}
      onClick={onClick}
    />
  )
}
