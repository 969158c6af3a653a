/*
 * Puts its children in a `div` and turns two independent flags into modifier classes, which can be
 * combined and are both off by default.
 */
import type { ReactNode } from 'react'
import { classNames } from '../../kit/base/class-names'
import './DrawerSub.css'

interface DrawerSubProps {
  children?: ReactNode
  muted?: boolean
  small?: boolean
}

/** The line below a drawer's title. */
export function DrawerSub({ children, muted = false, small = false }: DrawerSubProps) {
  return (
    <div className={classNames('Drawer__sub', muted && 'Drawer__sub--muted', small && 'Drawer__sub--small')}>
      {children}
    </div>
  )
}
