import { Edit, Icon, Options } from '../../../ui/icons'
import { Button, type ButtonProps } from '../../../ui/kit/base/Button'

interface MuteFilterRowActionsProps extends Pick<ButtonProps, 'size'> {
  onOptionsClick: () => void
  onRefineClick: () => void
}

/** What can be done with a mute filter in a table. */
export function MuteFilterRowActions({ onOptionsClick, onRefineClick, size }: MuteFilterRowActionsProps) {
  return (
    <>
      <Button
        aria-label="Refine"
        iconStart={<Icon glyph={Edit} color="secondary" />}
        importance="secondary"
        size={size}
        onClick={onRefineClick}
      />
      <Button
        aria-label="More actions"
        iconStart={<Icon glyph={Options} color="secondary" />}
        importance="tertiary"
        size={size}
        onClick={onOptionsClick}
      />
    </>
  )
}
