/*
 * Draws two icon buttons for a table row and reports their clicks. As neither shows any text,
 * `aria-label` is what gives them a name for screen readers, and it has to stay.
 */
import { Edit, Icon, Options } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'

interface MuteFilterRowActionsProps {
  onOptionsClick: () => void
  onRefineClick: () => void
}

/** The actions for a mute filter in a table. */
export function MuteFilterRowActions({ onOptionsClick, onRefineClick }: MuteFilterRowActionsProps) {
  return (
    <>
      <Button
        aria-label="Refine"
        iconStart={<Icon glyph={Edit} color="secondary" />}
        importance="secondary"
        onClick={onRefineClick}
      />
      <Button
        aria-label="More actions"
        iconStart={<Icon glyph={Options} color="secondary" />}
        importance="tertiary"
        onClick={onOptionsClick}
      />
    </>
  )
}
