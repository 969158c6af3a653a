/*
 * Turns the list of tabs into a row of buttons and passes each tap on as the tab's id. It keeps no
 * state: the parent names the active tab and learns of taps through `onChange`. The start tab gets
 * a component of its own, which picks its icon itself.
 */
import type { LucideIcon } from 'lucide-react'
import { Bookmark, Discover, More, Search } from '../ui/icons'
import { classNames } from '../ui/kit/base/class-names'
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

/**
 * Keyed by tab id. A tab without an entry here gets a button without an icon.
 */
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
      {tabs.map(({ action, id, label }) => {
        const active = id === activeTabId
        const className = classNames('MobileTabBar__tab', action && 'MobileTabBar__tab--opener')
        const tab = { id, label, active, className, onClick: onChange }
        // React takes `key` for itself, so it stays out of the shared props.
        if (id === 'start') return <MobileTabBarStart key={id} {...tab} />
        return <MobileTabBarTab key={id} {...tab} iconComponent={glyphs[id]} />
      })}
    </div>
  )
}
