import { classNames } from '../base/class-names'
import { MockButton, type MockButtonProps } from '../base/MockButton'
import styles from './NotificationDot.module.css'

interface NotificationDotProps extends MockButtonProps {
  /** Keeps its place. */
  hidden?: boolean
  large?: boolean
  pulse?: 'none' | 'circle' | 'radar'
}

/** Draws the eye to what is new; with `onClick` it is a button. */
export function NotificationDot({
  hidden = false,
  large = false,
  pulse = 'none',
  className,
  ...attributes
}: NotificationDotProps) {
  return (
    <span className={classNames(styles.place, large && styles.large)}>
      <MockButton
        {...attributes}
        tagName="span"
        importance="primary"
        className={classNames(styles.dot, styles[`pulse--${pulse}`], hidden && styles.hidden, className)}
      />
    </span>
  )
}
