/*
 * Offers the choice of layout and density in a drawer. It keeps no choice of its own: the selected
 * values come in as props and changes go out through the callbacks, so the parent must pass the
 * new value back for the selection to move.
 */
import { useRef } from 'react'
import type { MobileDensity } from '../../../model/preferences/values'
import { FieldsetField } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { Radio } from '../../../ui/kit/form/Radio'
import { Drawer, type DrawerHandle } from '../../../ui/mobile/drawer/Drawer'
import { MobileRadioGroup } from '../../../ui/mobile/menu/MobileRadioGroup'
import type { ShownPreferences } from '../use-page-preferences'

type Layout = ShownPreferences['layout']

interface TodayLayoutDrawerProps extends Pick<ShownPreferences, 'density' | 'layout'> {
  /**
   * Handed to the drawer as it is. Choosing a view does not call it directly but asks the drawer
   * to close.
   */
  onClose: () => void
  onDensityChange: (density: MobileDensity) => void
  onLayoutChange: (layout: Layout) => void
}

/** How the articles of the page are listed. */
export function TodayLayoutDrawer({
  density,
  layout,
  onClose,
  onDensityChange,
  onLayoutChange,
}: TodayLayoutDrawerProps) {
  // Lets the radio group for the view close the drawer through its handle, which is null until the
  // drawer is mounted. The density group gets no such callback.
  const drawerRef = useRef<DrawerHandle>(null)
  return (
    <Drawer ref={drawerRef} aria-label="Layout" onClose={onClose}>
      <FormGroup>
        <FieldsetField label="View">
          <MobileRadioGroup
            closeOnChoice={() => drawerRef.current?.close()}
            name="layout"
            selectedValue={layout}
            onChange={onLayoutChange}
          >
            <Radio value="titleOnly">Text-only</Radio>
            <Radio value="magazine">Magazine</Radio>
            <Radio value="cards">Cards</Radio>
          </MobileRadioGroup>
        </FieldsetField>
      </FormGroup>
      <FormGroup>
        <FieldsetField label="Density">
          <MobileRadioGroup name="density" selectedValue={density} onChange={onDensityChange}>
            <Radio value="compact">Compact</Radio>
            <Radio value="comfortable">Comfortable</Radio>
          </MobileRadioGroup>
        </FieldsetField>
      </FormGroup>
    </Drawer>
  )
}
