import { useContext } from 'react'
import { classNames } from '../base/class-names'
import { BaseMenuItem, type BaseMenuItemProps } from './BaseMenuItem'
import { MenuLevelContext } from './MenuLevel'

export type MenuOptionProps = Omit<BaseMenuItemProps, 'active'>

/** A row of a `Menu`. */
export function MenuOption({ disabled = false, onClick, role = 'menuitem', ...props }: MenuOptionProps) {
  const { isVisible } = useContext(MenuLevelContext)
  if (!isVisible) return null
  return (
    <BaseMenuItem
      {...props}
      {...menuRow(props.className)}
      disabled={disabled}
      role={role}
      onClick={disabled ? undefined : onClick}
    />
  )
}

/** For the focus to come to it, and for letters that look for a row to be no shortcuts of the app. */
export function menuRow(className?: string) {
  return { className: classNames('ui__shortcutOverride', className), tabIndex: -1 }
}
