/*
 * Builds a card on `MockButton`, pressed as a whole when it has an `onClick` and is not disabled.
 * With `onDelete`, a wrapper holds the card and a separate delete button side by side, so a press
 * on one does not reach the other.
 */
import { Close, Icon } from '../../icons'
import { Button } from '../base/Button'
import { classNames } from '../base/class-names'
import { MockButton, type MockButtonProps } from '../base/MockButton'
import styles from './Card.module.css'

export interface CardProps
  extends Omit<MockButtonProps, 'activationKey' | 'danger' | 'importance' | 'size' | 'tagName'> {
  centerDeleteButton?: boolean
  disabled?: boolean
  onDelete?: () => void
  small?: boolean
}

export function Card({
  centerDeleteButton = false,
  className,
  disabled = false,
  onClick,
  onDelete,
  small = false,
  ...attributes
}: CardProps) {
  // Withholding the handler is what disables the card: without `onClick`, `MockButton` sets no
  // role, tab stop or key handler.
  const isClickable = onClick && !disabled
  const card = (
    <MockButton
      {...attributes}
      importance="secondary"
      aria-disabled={disabled || undefined}
      onClick={isClickable ? onClick : undefined}
      className={classNames(
        styles.card,
        isClickable && styles.clickable,
        disabled && styles.disabled,
        small && styles.small,
        className,
      )}
    />
  )
  // From here on the wrapper is the outer element, but `className` and the other attributes stay
  // on the card. `disabled` does not reach the delete button, which keeps working.
  if (!onDelete) return card

  // Beside the card, not in it: HTML allows no button within a button.
  return (
    <div className={styles.deletable}>
      {card}
      <span className={classNames(styles.delete, centerDeleteButton && styles.centered)}>
        <Button
          importance="tertiary"
          size="small"
          iconStart={<Icon glyph={Close} color="secondary" fromUI />}
          aria-label="Remove"
          onClick={onDelete}
        />
      </span>
    </div>
  )
}
