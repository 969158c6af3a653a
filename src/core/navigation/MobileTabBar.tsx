import { MobileTabBarTab } from './MobileTabBarTab'
import type { Tab } from './tabs'
import './MobileTabBar.css'

interface Props {
  tabs?: readonly Tab[]
  activeTabId?: string
  /** A tap on the active tab counts as well. */
  onChange: (tabId: string) => void
}

/** The tabs at the foot of the screen. */
export function MobileTabBar({ tabs = [], activeTabId, onChange }: Props) {
  return (
    <div className="MobileTabBar">
      {tabs.map(({ id, label, iconComponent, tabRenderer: TabRenderer = MobileTabBarTab }) => (
        <TabRenderer
          key={id}
          id={id}
          label={label}
          iconComponent={iconComponent}
          active={id === activeTabId}
          className="MobileTabBar__tab"
          onClick={onChange}
        />
      ))}
    </div>
  )
}
