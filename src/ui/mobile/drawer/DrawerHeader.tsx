import { createContext, type ReactNode, useContext } from 'react'
import { InheritText } from '../../kit/display/InheritText'
import './DrawerHeader.css'

export const DrawerTitleId = createContext<string | undefined>(undefined)

/** The title of a drawer; it names the drawer for who reads by ear, too. */
export function DrawerHeader({ children }: { children: ReactNode }) {
  return (
    <div id={useContext(DrawerTitleId)} className="DrawerHeader">
      {/* What can be done stands below, and has to be seen. */}
      <InheritText tagName="span" maxLines={4}>
        {children}
      </InheritText>
    </div>
  )
}
