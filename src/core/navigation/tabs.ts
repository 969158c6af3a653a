import type { ComponentType, ReactElement } from 'react'
import type { MobileTabBarTabProps } from './MobileTabBarTab'

export interface Tab {
  id: string
  label: string
  iconComponent?: ComponentType
  /** Draws the tab in place of the usual button. */
  tabRenderer?: ReactElement<MobileTabBarTabProps>
}

/** The fixed tabs at the foot of the screen, left to right. */
export const TABS: readonly Tab[] = [
  { id: 'selector', label: 'More' },
  { id: 'read-later', label: 'Read later' },
  { id: 'start', label: 'Start' },
  { id: 'discover', label: 'Discover' },
  { id: 'search', label: 'Search' },
]
