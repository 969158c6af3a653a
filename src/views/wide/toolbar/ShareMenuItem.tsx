/*
 * Adapts `DropdownMenuItem` to the toolbar's menus: the caller names a glyph and perhaps a colour,
 * and the rest of the props go through unchanged.
 */
import type { LucideIcon } from 'lucide-react'
import type { ComponentProps } from 'react'
import { Icon, type IconColor } from '../../../ui/icons'
import { DropdownMenuItem } from '../../../ui/kit/menu/DropdownMenu'

interface ShareMenuItemProps extends Pick<ComponentProps<typeof DropdownMenuItem>, 'closeOnClick' | 'label'> {
  glyph: LucideIcon
  iconColor?: IconColor
  onClick: () => void
}

export function ShareMenuItem({ glyph, iconColor = 'secondary', ...props }: ShareMenuItemProps) {
  return <DropdownMenuItem {...props} visual={<Icon glyph={glyph} color={iconColor} />} />
}
