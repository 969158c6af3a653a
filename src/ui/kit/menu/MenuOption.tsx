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

/** Makes a row focusable, and keeps the app's shortcuts from taking letters that are typed to find a row. */
export function menuRow(className?: string) {
  return { className: classNames('ui__shortcutOverride', className), tabIndex: -1 }
}
