/*
 * Draws a menu row with a check mark for a setting that is on or off. It keeps no state: the
 * caller changes isOn in answer to onClick.
 */
import type { ReactNode } from 'react'
import { VisuallyHidden } from '../../../ui/kit/base/VisuallyHidden'
import { CheckMark } from '../../../ui/kit/form/CheckMark'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'

interface LeftnavSwitchItemProps {
  children: ReactNode
  isOn: boolean
  onClick: () => void
}

/** What the drawer shows or leaves out. */
export function LeftnavSwitchItem({ children, isOn, onClick }: LeftnavSwitchItemProps) {
  // The hidden text puts the state into words for screen readers.
  return (
    <MobileMenuItem onClick={onClick}>
      <CheckMark checked={isOn} />
      {children}
      <VisuallyHidden>
        <span>{isOn ? 'is on' : 'is off'}</span>
      </VisuallyHidden>
    </MobileMenuItem>
  )
}
