import { type AllHTMLAttributes, createElement, memo, type Ref, useId } from 'react'
import { classNames } from '../base/class-names'
import '../base/input-kind'
import type { ElementName } from '../base/scales'
import styles from './BaseMenuItem.module.css'

export interface BaseMenuItemProps extends Omit<AllHTMLAttributes<HTMLElement>, 'size'> {
  ref?: Ref<HTMLElement>
  /** Reached by the arrow keys. Shows only while they are in use. */
  active?: boolean
  component?: ElementName
  danger?: boolean
  disabled?: boolean
  selected?: boolean
  small?: boolean
}

/** The look of a row in a menu or a list of choices; what it does is the list's. */
export const BaseMenuItem = memo(function BaseMenuItem({
  active = false,
  className,
  component = 'li',
  danger = false,
  disabled = false,
  selected = false,
  small = false,
  ...attributes
}: BaseMenuItemProps) {
  const id = useId()
  return createElement(component, {
    id,
    'aria-disabled': disabled || undefined,
    'data-active': active || undefined,
    ...attributes,
    className: classNames(
      styles.item,
      className,
      disabled ? styles.disabled : styles.enabled,
      danger && styles.danger,
      styles[small ? 'size--small' : 'size--medium'],
      selected && styles.selected,
    ),
  })
})
