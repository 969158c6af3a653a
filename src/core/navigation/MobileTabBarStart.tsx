import { MobileTabBarTab, type MobileTabBarTabProps } from './MobileTabBarTab'

/** The tab of the start page. */
export function MobileTabBarStart(props: MobileTabBarTabProps) {
  return <MobileTabBarTab {...props} />
}
