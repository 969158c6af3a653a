/*
 * Renders the options as menu items in a drawer and marks the one that equals `value`. A press
 * closes the drawer through its handle and passes the value to `onChange`. The component holds no
 * choice of its own: the caller has to keep it and pass it back.
 */
import type { LucideIcon } from 'lucide-react'
import { useRef } from 'react'
import { Check, Icon } from '../../../ui/icons'
import { Drawer, type DrawerHandle } from '../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../ui/mobile/drawer/DrawerHeader'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'

interface ChoiceDrawerProps<Value> {
  onChange: (value: Value) => void
  onClose: () => void
  /**
   * Labels have to differ within a drawer, as they are also the React keys.
   */
  options: readonly { glyph: LucideIcon; label: string; value: Value }[]
  title: string
  value: Value
}

/** Lets the user choose one of a few options, each with its glyph. */
export function ChoiceDrawer<Value>({ onChange, onClose, options, title, value }: ChoiceDrawerProps<Value>) {
  const drawerRef = useRef<DrawerHandle>(null)
  return (
    <Drawer ref={drawerRef} onClose={onClose}>
      <DrawerHeader>{title}</DrawerHeader>
      {options.map((option) => {
        // Compared by identity, so an object would have to be the same one. If no option matches,
        // none is marked.
        const isActive = option.value === value
        return (
          <MobileMenuItem
            key={option.label}
            active={isActive}
            onClick={() => {
              // Pressing the active option also closes the drawer and reports its value again.
              drawerRef.current?.close()
              onChange(option.value)
            }}
          >
            <Icon glyph={option.glyph} color={isActive ? 'accent' : 'secondary'} />
            {option.label}
            {isActive && <Icon glyph={Check} color="accent" />}
          </MobileMenuItem>
        )
      })}
    </Drawer>
  )
}
