/*
 * Puts a label, with its optional second line and visual, into a `BaseMenuItem`, followed by
 * whatever stands after it. It is memoized, so a new `visual` or `elementAfter` element on each
 * render of the parent makes it render again.
 */
import { memo, type ReactNode } from 'react'
import { BaseMenuItem, type BaseMenuItemProps } from './BaseMenuItem'
import { MenuItemLabel, type MenuItemLabelProps } from './MenuItemLabel'

export interface MenuItemProps
  extends Omit<BaseMenuItemProps, 'children' | 'label'>,
    Pick<MenuItemLabelProps, 'label' | 'subLabel' | 'visual'> {
  elementAfter?: ReactNode
  /** For rows that show in another way that they are selected. */
  hideSelection?: boolean
}

export const MenuItem = memo(function MenuItem({
  component = 'div',
  elementAfter,
  hideSelection = false,
  label,
  selected = false,
  subLabel,
  visual,
  ...props
}: MenuItemProps) {
  // `hideSelection` only withholds `selected`; an `aria-selected` among the other props, as
  // `OptionItem` gives, still gets through.
  return (
    <BaseMenuItem {...props} component={component} selected={selected && !hideSelection}>
      <MenuItemLabel label={label} subLabel={subLabel} visual={visual} />
      {elementAfter}
    </BaseMenuItem>
  )
})
