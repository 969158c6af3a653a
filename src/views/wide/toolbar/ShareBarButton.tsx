import type { LucideIcon } from 'lucide-react'
import { Icon } from '../../../ui/icons'
import { Button, type ButtonProps } from '../../../ui/kit/base/Button'
import { LoadingIcon } from '../../../ui/kit/base/LoadingIcon'
import { Tooltip } from '../../../ui/kit/overlay/Tooltip'

interface ShareBarButtonProps extends Omit<ButtonProps, 'children' | 'label'> {
  glyph: LucideIcon
  /** The article has what the button adds, such as a board. */
  isOn?: boolean
  /** Fills the glyph while `isOn` is true. */
  isFilled?: boolean
  label: string
}

/** A button of the toolbar. If it opens a menu, the menu adds the tooltip. */
export function ShareBarButton({
  glyph,
  isFilled = false,
  isOn = false,
  label,
  ...button
}: ShareBarButtonProps) {
  return (
    <Button
      {...button}
      aria-label={label}
      iconStart={
        button['aria-busy'] ? (
          <LoadingIcon size="16" />
        ) : (
          <Icon
            glyph={glyph}
            color={isOn ? 'accent' : 'secondary'}
            fill={isOn && isFilled ? 'currentColor' : 'none'}
          />
        )
      }
      importance="tertiary"
      size="medium"
    />
  )
}

/** A button that opens no menu, and therefore has a tooltip of its own. */
export function ShareActionButton(props: ShareBarButtonProps) {
  return (
    <Tooltip content={props.label}>
      <ShareBarButton {...props} />
    </Tooltip>
  )
}
