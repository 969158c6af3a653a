/*
 * Draws one row of the picker pages, with an optional icon and a label, and leaves the meaning of
 * a tap to the caller.
 */
import type { LucideIcon } from 'lucide-react'
import { Icon, type IconColor } from '../../../ui/icons'
import { InheritText } from '../../../ui/kit/display/InheritText'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'

interface PickRowProps {
  color?: IconColor
  glyph?: LucideIcon
  label: string
  onClick: () => void
}

/** One choice of a page on which something is picked. */
export function PickRow({ color = 'secondary', glyph, label, onClick }: PickRowProps) {
  // A long label is held to one line.
  return (
    <MobileMenuItem onClick={onClick}>
      {glyph && <Icon glyph={glyph} color={color} />}
      <InheritText tagName="span" maxLines={1}>
        {label}
      </InheritText>
    </MobileMenuItem>
  )
}
