import type { LucideIcon } from 'lucide-react'
import type { ComponentType } from 'react'
import { ProductWebOrigin } from '../../model/stream/stream-id'
import { Bookmark, Discover, More, Search } from '../../ui/icons'
import { MobileTabBarStart } from './MobileTabBarStart'
import type { MobileTabBarTabProps } from './MobileTabBarTab'

export interface Tab {
  id: string
  label: string
  iconComponent?: LucideIcon
  /** Draws the tab in place of `MobileTabBarTab`. */
  tabRenderer?: ComponentType<MobileTabBarTabProps>
  /** What a tap does instead of showing the tab. */
  action?: () => void
  /** Web links that begin with it open here. */
  url?: string
}

/** The tabs at the foot of the screen, left to right. Routes that no tab claims open on the first. */
export const TABS: readonly Tab[] = [
  {
    id: 'selector',
    label: 'More',
    iconComponent: More,
    action: () => corvane.service('mobileleftnav').open(),
  },
  { id: 'read-later', label: 'Read later', iconComponent: Bookmark },
  { id: 'start', label: 'Start', tabRenderer: MobileTabBarStart },
  { id: 'discover', label: 'Discover', iconComponent: Discover, url: `${ProductWebOrigin}/i/discover` },
  { id: 'search', label: 'Search', iconComponent: Search, url: `${ProductWebOrigin}/i/search` },
]
