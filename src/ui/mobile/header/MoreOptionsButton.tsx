/*
 * Draws an icon-only header button; without a visible label its title names it, and taps go to the
 * caller.
 */
import { Icon, Options } from '../../icons'
import { Button } from '../../kit/base/Button'

export function MoreOptionsButton({ onClick }: { onClick: () => void }) {
  return (
    <Button
      importance="tertiary"
      className="MobileHeader__button-icon-only"
      title="More options"
      iconStart={<Icon glyph={Options} color="secondary" />}
      onClick={onClick}
    />
  )
}
