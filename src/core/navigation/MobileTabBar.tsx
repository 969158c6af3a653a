import { MobileTabBarTab } from './MobileTabBarTab'
import type { Tab } from './tabs'

interface Props {
  tabs?: readonly Tab[]
  activeTabId?: string
  onChange: (tabId: string) => void
}

/** The tabs at the foot of the screen. */
export function MobileTabBar({ tabs = [], activeTabId, onChange }: Props) {
  return (
    <div className="MobileTabBar">
      {tabs.map(({ id, label }) => (
        <MobileTabBarTab key={id} id={id} label={label} active={id === activeTabId} onClick={onChange} />
      ))}
    </div>
  )
}
