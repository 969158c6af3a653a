import { Close, Icon } from '../../icons'
import { Button } from '../base/Button'

interface CloseButtonProps {
  /** Places it within its panel. */
  className?: string
  /** For a panel that is dark by day as well. */
  color?: 'lightest'
  onClick?: () => void
}

/** The cross in the corner of what floats. */
export function CloseButton({ className, color, onClick }: CloseButtonProps) {
  return (
    <Button
      importance="tertiary"
      size="medium"
      aria-label="Close"
      className={className}
      iconStart={<Icon glyph={Close} color={color ?? 'secondary'} />}
      onClick={onClick}
    />
  )
}
