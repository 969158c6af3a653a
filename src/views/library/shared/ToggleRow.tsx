import type { ReactNode } from 'react'
import { Check, Icon } from '../../../ui/icons'
import { InheritText } from '../../../ui/kit/display/InheritText'
import { MobileAddRemoveMenuItem } from '../../../ui/mobile/menu/MobileAddRemoveMenuItem'
import { MobileMenuItemMarker } from '../../../ui/mobile/menu/MobileMenuItemMarker'

interface ToggleRowProps {
  /** What the row says once it is on. */
  addedLabel?: string
  children: ReactNode
  isAdded: boolean
  /** A change is under way: until it has ended, taps do nothing. */
  isBusy: boolean
  onClick: () => void
  visual: ReactNode
}

/** A row that a tap adds to something, or takes away again. */
export function ToggleRow({
  addedLabel = 'Added',
  children,
  isAdded,
  isBusy,
  onClick,
  visual,
}: ToggleRowProps) {
  return (
    <MobileAddRemoveMenuItem
      loading={isBusy}
      marker={
        isAdded && <MobileMenuItemMarker icon={<Icon glyph={Check} color="white" />} label={addedLabel} />
      }
      visual={visual}
      onClick={isBusy ? undefined : onClick}
    >
      <InheritText tagName="span" maxLines={1}>
        {children}
      </InheritText>
    </MobileAddRemoveMenuItem>
  )
}
