/*
 * Wraps a MobileTabBarTab in a touchable area and picks its icon by the preferred start page. The
 * tap is reported by the wrapper. The inner tab gets no onClick, so one tap calls the handler once
 * and not twice.
 */
import type { LucideIcon } from 'lucide-react'
import { StartPages } from '../../model/preferences/values'
import { All, Folder, Icon, SwitchStart, Today } from '../../ui/icons'
import { classNames } from '../../ui/kit/base/class-names'
import { ForceTouchable } from '../../ui/motion/ForceTouchable'
import { usePreference } from '../base/service-hooks'
import { MobileTabBarTab, type MobileTabBarTabProps } from './MobileTabBarTab'
import './MobileTabBarStart.css'

/**
 * Partial, for a preference may name a page without an entry here; the lookup then gives undefined
 * and the tab shows Today.
 */
const glyphs: Partial<Record<string, LucideIcon>> = {
  [StartPages.FirstFolder]: Folder,
  [StartPages.All]: All,
}

/** The tab of the start page, drawn as the page that the user chose. */
export function MobileTabBarStart({ id, label, active = false, className, onClick }: MobileTabBarTabProps) {
  const [startPage] = usePreference('defaultStartPageURI')
  return (
    <ForceTouchable className={classNames('MobileTabBarStart', className)} onClick={() => onClick?.(id)}>
      <MobileTabBarTab
        className="MobileTabBarStart__button"
        id={id}
        label={label}
        iconComponent={glyphs[startPage] ?? Today}
        active={active}
      />
      <Icon
        className="MobileTabBarStart__carets"
        glyph={SwitchStart}
        color={active ? 'accent' : 'tertiary'}
        aria-hidden
      />
    </ForceTouchable>
  )
}
