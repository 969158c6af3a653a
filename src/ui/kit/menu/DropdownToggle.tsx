import type { MouseEventHandler } from 'react'
import { Close, Expand, Icon } from '../../icons'
import { Button, type ButtonProps } from '../base/Button'
import { classNames } from '../base/class-names'
import styles from './DropdownToggle.module.css'

export interface DropdownToggleProps extends ButtonProps {
  /** Shows a button that takes the choice back, in place of what else stands at the end. */
  clearable?: boolean
  dropDownArrow?: boolean
  /** The arrow turns while the menu is open. */
  dropDownArrowAnimate?: boolean
  isOpen?: boolean
  onClear?: MouseEventHandler<HTMLElement>
}

/** The button of a menu. */
export function DropdownToggle({
  clearable = false,
  dropDownArrow = false,
  dropDownArrowAnimate = false,
  iconEnd,
  importance = 'secondary',
  isOpen = false,
  onClear,
  ...props
}: DropdownToggleProps) {
  const isTurned = dropDownArrowAnimate && isOpen
  const arrow = <Icon glyph={Expand} className={classNames(styles.arrow, isTurned && styles.turned)} />
  return (
    // Also drawn without a clear button, or React would mount the toggle anew when that one goes.
    <span className={classNames(styles.holder, props.fullWidth && styles.fullWidth)}>
      <Button
        {...props}
        className={classNames(clearable && styles.clearable, props.className)}
        iconEnd={clearable ? undefined : dropDownArrow ? arrow : iconEnd}
        importance={importance}
      />
      {clearable && (
        <Button
          aria-label="Clear"
          className={classNames(styles.clear, importance === 'primary' && styles.onFill)}
          disabled={props.disabled}
          iconStart={<Icon glyph={Close} />}
          importance="tertiary"
          size="small"
          onClick={(event) => {
            event.stopPropagation()
            // This button goes when the choice is cleared, and the focus would be lost.
            event.currentTarget.parentElement?.querySelector('button')?.focus()
            onClear?.(event)
          }}
        />
      )}
    </span>
  )
}
