/*
 * Puts a group of radio buttons in a drawer and ties the two together by a ref. A choice makes the
 * group call the drawer's `close`; once the drawer has gone, `onCloseDrawer` tells the owner to
 * take it away. The selected value stays with the owner, too.
 */
import { useRef } from 'react'
import { Radio } from '../../kit/form/Radio'
import { MobileRadioGroup } from '../menu/MobileRadioGroup'
import { Drawer, type DrawerHandle } from './Drawer'
import './DrawerHeader.css'
import { DrawerSub } from './DrawerSub'

interface SelectDrawerProps<Value extends string | number> {
  /** Where there is no title. */
  'aria-label'?: string
  /** Comes while the drawer is still closing. */
  onChange?: (value: Value) => void
  onCloseDrawer: () => void
  /**
   * Labels serve as React keys, so they must differ within one list, just as the values should.
   */
  options?: readonly { label: string; value: Value }[]
  selectedValue?: Value
  sub?: string
  title?: string
}

/** One choice out of a few; choosing closes it. */
export function SelectDrawer<Value extends string | number>({
  'aria-label': ariaLabel,
  onChange,
  onCloseDrawer,
  options = [],
  selectedValue,
  sub = '',
  title,
}: SelectDrawerProps<Value>) {
  const drawerRef = useRef<DrawerHandle>(null)
  // Names both the drawer and the radio group. The title wins where both are given.
  const name = title ?? ariaLabel

  return (
    <Drawer ref={drawerRef} aria-label={name} onClose={onCloseDrawer}>
      {title && (
        <div className="Drawer__header">
          {title}
          <DrawerSub>{sub}</DrawerSub>
        </div>
      )}
      <MobileRadioGroup
        aria-label={name}
        closeOnChoice={() => drawerRef.current?.close()}
        name="layout"
        selectedValue={selectedValue}
        onChange={onChange}
      >
        {options.map(({ label, value }) => (
          <Radio key={label} value={value}>
            {label}
          </Radio>
        ))}
      </MobileRadioGroup>
    </Drawer>
  )
}
