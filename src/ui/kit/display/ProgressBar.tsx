/*
 * Draws how far something has come as a filled bar within a track that has the progressbar role.
 * The number becomes one percentage string, which serves as spoken label, native title and width
 * of the bar, so the three can't drift apart. Given tooltip props, the same track is handed to a
 * Tooltip as its child.
 */
import { classNames } from '../base/class-names'
import { Tooltip, type TooltipProps } from '../overlay/Tooltip'
import styles from './ProgressBar.module.css'

interface ProgressBarProps {
  /** Explains the bar in place of the plain percentage. */
  barTooltipProps?: Omit<TooltipProps, 'children'>
  className?: string
  color?: 'default' | 'accent' | 'data-viz-primary'
  fullWidth?: boolean
  hideBackground?: boolean
  size?: 'small' | 'large'
  /** In per cent. */
  value: number
}

export function ProgressBar({
  barTooltipProps,
  className,
  color = 'default',
  fullWidth = false,
  hideBackground = false,
  size = 'small',
  value,
}: ProgressBarProps) {
  // Neither rounded nor clamped: 42.5 is read, shown and drawn as "42.5%".
  const label = `${value}%`
  const track = (
    <div
      role="progressbar"
      aria-label={label}
      aria-valuenow={value}
      title={barTooltipProps ? undefined : label}
      className={classNames(
        styles.track,
        styles[`size--${size}`],
        barTooltipProps && styles.explained,
        fullWidth && styles.fullWidth,
        hideBackground && styles.noBackground,
        className,
      )}
    >
      <div className={classNames(styles.bar, styles[`color--${color}`])} style={{ width: label }} />
    </div>
  )
  // The track has left off its native title in this case, so the browser's own hint doesn't show
  // beside the tooltip.
  return barTooltipProps ? <Tooltip {...barTooltipProps}>{track}</Tooltip> : track
}
