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
  if (!clearable) {
    const isTurned = dropDownArrowAnimate && isOpen
    const arrow = <Icon glyph={Expand} className={classNames(styles.arrow, isTurned && styles.turned)} />
    return <Button {...props} importance={importance} iconEnd={dropDownArrow ? arrow : iconEnd} />
  }
  return (
    <span className={classNames(styles.holder, props.fullWidth && styles.fullWidth)}>
      <Button {...props} importance={importance} className={classNames(styles.clearable, props.className)} />
      <Button
        aria-label="Clear"
        className={classNames(styles.clear, importance === 'primary' && styles.onFill)}
        disabled={props.disabled}
        iconStart={<Icon glyph={Close} />}
        importance="tertiary"
        size="small"
        onClick={(event) => {
          event.stopPropagation()
          onClear?.(event)
        }}
      />
    </span>
  )
}
