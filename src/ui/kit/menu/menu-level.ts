import { createContext } from 'react'

interface MenuLevel {
  isVisible: boolean
  setIsVisible: (isVisible: boolean) => void
}

/** The rows around belong to it. They hide while a submenu has taken their place. */
export const MenuLevelContext = createContext<MenuLevel>({ isVisible: true, setIsVisible: () => {} })
