import { type KeyboardEvent, useRef } from 'react'
import { Radio } from '../../kit/form/Radio'
import { MobileRadioGroup } from '../menu/MobileRadioGroup'
import { Drawer, type DrawerHandle } from './Drawer'
import './DrawerHeader.css'
import { DrawerSub } from './DrawerSub'

interface SelectDrawerProps<Value extends string | number> {
  /** Comes while the drawer is still closing. */
  onChange?: (value: Value) => void
  onCloseDrawer: () => void
  options?: readonly { label: string; value: Value }[]
  selectedValue?: Value
  sub?: string
  title?: string
}

/** One choice out of a few; choosing closes it. */
export function SelectDrawer<Value extends string | number>({
  onChange,
  onCloseDrawer,
  options = [],
  selectedValue,
  sub = '',
  title = '',
}: SelectDrawerProps<Value>) {
  const drawerRef = useRef<DrawerHandle>(null)

  function choose(value: Value) {
    drawerRef.current?.close()
    onChange?.(value)
  }

  return (
    <Drawer ref={drawerRef} aria-label={title} onClose={onCloseDrawer}>
      <div className="Drawer__header">
        {title}
        <DrawerSub>{sub}</DrawerSub>
      </div>
      <MobileRadioGroup aria-label={title} name="layout" selectedValue={selectedValue} onChange={choose}>
        {options.map(({ label, value }) => (
          <Radio key={label} value={value} onKeyDown={moveFocus}>
            {label}
          </Radio>
        ))}
      </MobileRadioGroup>
    </Drawer>
  )
}

const steps: Partial<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 }

/**
 * By themselves the arrow keys choose at every step, which would close the drawer at the first one.
 * Here they only lead to a radio; the space bar and Enter choose it.
 */
function moveFocus(event: KeyboardEvent<HTMLInputElement>) {
  const radio = event.currentTarget
  if (event.key === 'Enter') radio.click()
  const step = steps[event.key]
  if (!step) return
  event.preventDefault()
  const radios = [...(radio.closest('.MobileRadioGroup')?.querySelectorAll('input') ?? [])]
  radios.at((radios.indexOf(radio) + step) % radios.length)?.focus()
}
