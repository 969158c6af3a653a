import { createContext, type ReactNode, useContext } from 'react'
import './DrawerHeader.css'

export const DrawerTitleId = createContext<string | undefined>(undefined)

/** The title of a drawer; it names the drawer for who reads by ear, too. */
export function DrawerHeader({ children }: { children: ReactNode }) {
  return (
    <div id={useContext(DrawerTitleId)} className="DrawerHeader">
      {children}
    </div>
  )
}
