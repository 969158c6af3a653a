import type { LucideIcon } from 'lucide-react'
import { Bookmark, Discover, More, Search } from '../ui/icons'
import { MobileTabBarStart } from './MobileTabBarStart'
import { MobileTabBarTab } from './MobileTabBarTab'
import type { Tab } from './tabs'
import './MobileTabBar.css'

interface Props {
  tabs: readonly Tab[]
  activeTabId?: string
  /** A tap on the active tab counts as well. */
  onChange: (tabId: string) => void
}

const glyphs: Record<string, LucideIcon> = {
  selector: More,
  'read-later': Bookmark,
  discover: Discover,
  search: Search,
}

/** The tabs at the foot of the screen. */
export function MobileTabBar({ tabs, activeTabId, onChange }: Props) {
  return (
    <div className="MobileTabBar">
      {tabs.map(({ id, label }) => {
        const active = id === activeTabId
        const tab = { id, label, active, className: 'MobileTabBar__tab', onClick: onChange }
        if (id === 'start') return <MobileTabBarStart key={id} {...tab} />
        return <MobileTabBarTab key={id} {...tab} iconComponent={glyphs[id]} />
      })}
    </div>
  )
}
