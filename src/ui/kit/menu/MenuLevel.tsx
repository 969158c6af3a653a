import { createContext, type ReactNode, useMemo, useState } from 'react'

interface MenuLevelState {
  isVisible: boolean
  setIsVisible: (isVisible: boolean) => void
}

export const MenuLevelContext = createContext<MenuLevelState>({ isVisible: true, setIsVisible: () => {} })

/** The rows of a menu, or of one of its submenus. They hide while a submenu has taken their place. */
export function MenuLevel({ children }: { children: ReactNode }) {
  const [isVisible, setIsVisible] = useState(true)
  const level = useMemo(() => ({ isVisible, setIsVisible }), [isVisible])
  return <MenuLevelContext value={level}>{children}</MenuLevelContext>
}
