/*
 * Shows a row with the icon of the current theme and, when tapped, a drawer with the themes to
 * choose from. A choice goes to the theme service, while the icon and the active entry are read
 * back from the preference, so the row keeps no copy of its own.
 */
import type { LucideIcon } from 'lucide-react'
import { useRef, useState } from 'react'
import { usePreference } from '../../../../core/base/service-hooks'
import type { MobileTheme } from '../../../../model/preferences/values'
import { DayTheme, DeviceTheme, Icon, NightTheme } from '../../../../ui/icons'
import { Drawer, type DrawerHandle } from '../../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../ui/mobile/drawer/DrawerHeader'
import { MobileMenuItem } from '../../../../ui/mobile/menu/MobileMenuItem'
import { MobileLeftnavListRow } from './MobileLeftnavListRow'

/**
 * The order here is the order in the drawer. Each value also serves as React key and must stay
 * unique.
 */
const themes: { value: MobileTheme; label: string; glyph: LucideIcon }[] = [
  { value: 'white', label: 'Day Theme', glyph: DayTheme },
  { value: 'black', label: 'Night Theme', glyph: NightTheme },
  { value: 'auto', label: 'Match Device Theme', glyph: DeviceTheme },
]

/** Shows the theme that was chosen, and opens the choice. */
export function LeftnavThemeRow() {
  const [theme] = usePreference('theme.mobile')
  const [isChoosing, setIsChoosing] = useState(false)
  // Lets `choose` ask the drawer to close. The drawer is mounted as long as `isChoosing` is true,
  // and only its `onClose` clears that, so it is not torn out from here.
  const drawerRef = useRef<DrawerHandle>(null)

  function choose(value: MobileTheme) {
    corvane.service('mobileTheme').setTheme(value)
    drawerRef.current?.close()
  }

  // A preference that matches no entry falls back to the day icon, and then no entry in the drawer
  // is marked active.
  return (
    <>
      <MobileLeftnavListRow
        disableHighlight
        iconComponent={themes.find(({ value }) => value === theme)?.glyph ?? DayTheme}
        onClick={() => setIsChoosing(true)}
      >
        Choose Theme
      </MobileLeftnavListRow>
      {isChoosing && (
        <Drawer ref={drawerRef} onClose={() => setIsChoosing(false)}>
          <DrawerHeader>Choose theme</DrawerHeader>
          {themes.map(({ value, label, glyph }) => (
            <MobileMenuItem key={value} active={value === theme} onClick={() => choose(value)}>
              <Icon glyph={glyph} color={value === theme ? 'accent' : 'primary'} />
              {label}
            </MobileMenuItem>
          ))}
        </Drawer>
      )}
    </>
  )
}
