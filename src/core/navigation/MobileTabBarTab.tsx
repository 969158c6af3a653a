/*
 * A button that hands its own id to onClick, so that one handler can serve several tabs.
 */
import type { Tab } from './tabs'

export interface MobileTabBarTabProps extends Pick<Tab, 'iconComponent'> {
  id: string
  label?: string
  active?: boolean
  className?: string
  onClick?: (tabId: string) => void
}

export function MobileTabBarTab({ id, label, onClick }: MobileTabBarTabProps) {
  return (
    <button type="button" onClick={() => onClick?.(id)}>
      {label}
    </button>
  )
}
