/*
 * Builds the drawer for the priorities section, where the list is reordered, widened to empty
 * priorities or narrowed to some of them. It keeps no state of its own: both settings come from
 * usePreference as a value with its setter, so a change is written to the preference and read back
 * from it. The two items above the radios go through menu.closeFor, which closes the drawer and
 * then runs the change, while the radios call their setter directly.
 */
import { usePreference } from '../../../../core/base/service-hooks'
import type { PriorityVisibility } from '../../../../model/preferences/values'
import { Alphabetical } from '../../../../ui/icons'
import { Radio } from '../../../../ui/kit/form/Radio'
import { Drawer } from '../../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../ui/mobile/drawer/DrawerHeader'
import { MobileRadioGroup } from '../../../../ui/mobile/menu/MobileRadioGroup'
import { LeftnavMenuItem } from '../../shared/LeftnavMenuItem'
import { LeftnavSwitchItem } from '../../shared/LeftnavSwitchItem'
import { resetOrder } from './reset-order'
import { useRowMenu } from './use-row-menu'

/**
 * The radios stand in this order. Each value goes into the preference as it is, so it must be one
 * that PriorityVisibility knows.
 */
const visibilities: { value: PriorityVisibility; label: string }[] = [
  { value: 'all', label: 'Show All Priorities' },
  { value: 'globalOnly', label: 'Global Priorities Only' },
  { value: 'createdByUserOnly', label: 'Priorities I Created Only' },
  { value: 'none', label: 'Hide All Priorities' },
]

/** Stays open while its radios change the section below it. */
export function LeftnavPrioritiesSectionMenu({ onClose }: { onClose: () => void }) {
  const menu = useRowMenu()
  const [showEmptyPriorities, setShowEmptyPriorities] = usePreference('showEmptyPrioritiesPref')
  const [showPriorities, setShowPriorities] = usePreference('showPrioritiesInNavigationPref')
  // Whatever isn't 'yes' counts as off: the switch then shows off and a click writes 'yes', while
  // a stored 'yes' turns into 'no'.
  const areEmptyShown = showEmptyPriorities === 'yes'
  return (
    <Drawer ref={menu.drawerRef} aria-label="Priorities" onClose={onClose}>
      <LeftnavMenuItem glyph={Alphabetical} onClick={menu.closeFor(() => resetOrder('prioritiesOrderingId'))}>
        Reset to Alphabetical
      </LeftnavMenuItem>
      <LeftnavSwitchItem
        isOn={areEmptyShown}
        onClick={menu.closeFor(() => setShowEmptyPriorities(areEmptyShown ? 'no' : 'yes'))}
      >
        Show Empty Priorities
      </LeftnavSwitchItem>
      <DrawerHeader>Visible Priorities</DrawerHeader>
      <MobileRadioGroup
        aria-label="Visible Priorities"
        name="show"
        selectedValue={showPriorities}
        onChange={setShowPriorities}
      >
        {visibilities.map(({ value, label }) => (
          <Radio key={value} value={value}>
            {label}
          </Radio>
        ))}
      </MobileRadioGroup>
    </Drawer>
  )
}
