import { BaseMenuItem, type BaseMenuItemProps } from './BaseMenuItem'

/** A row of a `Listbox`. */
export function ListboxItem({
  active = false,
  disabled = false,
  onClick,
  onKeyDown,
  onMouseDown,
  role = 'menuitem',
  selected,
  ...props
}: BaseMenuItemProps) {
  return (
    <BaseMenuItem
      {...props}
      {...(!disabled && { onClick, onKeyDown, onMouseDown })}
      // Where nothing is chosen beforehand, what the keys have reached is what they would choose.
      aria-selected={role === 'option' ? (selected ?? active) : undefined}
      aria-current={(role !== 'option' && selected) || undefined}
      active={active}
      disabled={disabled}
      role={role}
      selected={selected}
    />
  )
}
