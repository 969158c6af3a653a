import { type ReactNode, useContext } from 'react'
import { classNames } from '../base/class-names'
import { MenuLabelRow } from './MenuLabelRow'
import { MenuLevelContext } from './MenuLevel'
import styles from './MenuRow.module.css'

interface MenuGroupLabelProps {
  children?: ReactNode
  className?: string
  id?: string
}

/** Names the rows below it; without a text it is a line between rows. */
export function MenuGroupLabel({ children, ...props }: MenuGroupLabelProps) {
  const { isVisible } = useContext(MenuLevelContext)
  if (!isVisible) return null
  return children ? (
    <MenuLabelRow {...props}>{children}</MenuLabelRow>
  ) : (
    <li {...props} role="none" className={classNames(styles.line, props.className)} />
  )
}
