/*
 * Wraps the plain tab button in an area that tells a tap from a deep press. A tap reports the
 * tab's id to the parent, while a deep press opens a drawer with the possible start pages. A
 * choice there goes into the preference, which also decides the icon, and then the start page is
 * opened.
 */
import type { LucideIcon } from 'lucide-react'
import { useState } from 'react'
import { usePreference } from '../core/base/service-hooks'
import { hapticFeedback } from '../core/shell/shell'
import { StartPages } from '../model/preferences/values'
import { settingsRows } from '../services/preferences/settings-rows'
import { All, Folder, Icon, SwitchStart, Today } from '../ui/icons'
import { classNames } from '../ui/kit/base/class-names'
import { SelectDrawer } from '../ui/mobile/drawer/SelectDrawer'
import { ForceTouchable } from '../ui/motion/ForceTouchable'
import { MobileTabBarTab, type MobileTabBarTabProps } from './MobileTabBarTab'
import './MobileTabBarStart.css'

/**
 * Title and choices come from the settings row, so the drawer and that row share one source.
 */
const { label: drawerTitle, options } = settingsRows.defaultStartPageURI

/**
 * Start pages that are not listed here are drawn with the `Today` icon.
 */
const glyphs: Partial<Record<string, LucideIcon>> = {
  [StartPages.FirstFolder]: Folder,
  [StartPages.All]: All,
}

/** The tab of the start page, drawn as the page that the user chose. A deep press offers the others. */
export function MobileTabBarStart({ id, label, active = false, className, onClick }: MobileTabBarTabProps) {
  // The inner button gets no `onClick`: the area around it reports the tap, and with both a tap
  // could count twice.
  const [startPage, setStartPage] = usePreference('defaultStartPageURI')
  // The drawer is mounted only while this is true, so closing it must set it back.
  const [isChoosing, setIsChoosing] = useState(false)
  return (
    <>
      <ForceTouchable
        className={classNames('MobileTabBarStart', className)}
        onClick={() => onClick?.(id)}
        onDeepPress={() => {
          hapticFeedback()
          setIsChoosing(true)
        }}
      >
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
      {isChoosing && (
        <SelectDrawer
          title={drawerTitle}
          options={options}
          selectedValue={startPage}
          onChange={(value) => {
            // Stored before the page is opened, because the call after it doesn't say which page
            // was chosen.
            setStartPage(value)
            void corvane.service('tabsManager').askOpenStartPage()
          }}
          onCloseDrawer={() => setIsChoosing(false)}
        />
      )}
    </>
  )
}
