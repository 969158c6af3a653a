/*
 * Builds an action menu in a popover, along with its rows and labelled groups. The trigger is
 * cloned with an id so that the Menu can take its name from it, and useOwnable lets the open state
 * live with the owner or here. The panel closes on clicks that reach it, so a row that should
 * leave it open keeps its click from bubbling. The group also serves ComboboxList, for groups with
 * or without a heading.
 */
import { cloneElement, type MouseEvent, type ReactElement, type ReactNode, useId } from 'react'
import { Popover, type PopoverProps } from '../overlay/Popover'
import { Menu } from './Menu'
import { MenuItem, type MenuItemProps } from './MenuItem'
import { MenuLabelRow } from './MenuLabelRow'
import type { MenuListProps } from './MenuList'
import { menuRow } from './MenuOption'
import panelStyles from './panel.module.css'
import { useOwnable } from './use-ownable'

interface DropdownMenuProps
  extends Pick<MenuListProps, 'children' | 'maxHeight' | 'minWidth' | 'width'>,
    Pick<PopoverProps, 'tooltipContent'> {
  align?: 'start' | 'center' | 'end'
  caret?: boolean
  defaultOpen?: boolean
  /** Without it the menu opens and closes by itself. */
  open?: boolean
  onOpenChange?: (isOpen: boolean) => void
  /** Opens it. */
  trigger: PopoverProps['button']
}

/** A menu of `DropdownMenuItem`s, at least as wide as what opens it. */
export function DropdownMenu({
  align = 'start',
  caret,
  defaultOpen = false,
  open,
  onOpenChange,
  tooltipContent,
  trigger,
  ...menuProps
}: DropdownMenuProps) {
  const ownId = useId()
  // An id that the trigger already has is kept, so other references to it stay valid.
  const id = trigger.props.id ?? ownId
  const [isOpen, setIsOpen] = useOwnable(open, defaultOpen, onOpenChange)
  return (
    <Popover
      button={cloneElement(trigger, { id })}
      caret={caret}
      className={panelStyles.panel}
      closeOnClick
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      placement={align === 'center' ? 'bottom' : `bottom-${align}`}
      tooltipContent={tooltipContent}
    >
      <Menu {...menuProps} aria-labelledby={id} tagName="div" />
    </Popover>
  )
}

interface DropdownMenuItemProps
  extends Omit<MenuItemProps, 'active' | 'hideSelection' | 'role' | 'selected'> {
  /**
   * With false, the click stops at the row, so elements further out do not hear it either.
   */
  closeOnClick?: boolean
  renderTooltip?: (row: ReactElement) => ReactNode
}

export function DropdownMenuItem({
  className,
  closeOnClick = true,
  disabled = false,
  onClick,
  renderTooltip,
  ...props
}: DropdownMenuItemProps) {
  function choose(event: MouseEvent<HTMLElement>) {
    // Stopped before onClick runs, so the panel stays open even if the handler throws.
    if (!closeOnClick) event.stopPropagation()
    onClick?.(event)
  }

  const row = (
    <MenuItem
      {...props}
      {...menuRow(className)}
      disabled={disabled}
      role="menuitem"
      onClick={disabled ? undefined : choose}
    />
  )
  // The tooltip gets the row inside a plain div, so whatever it attaches to its child lands on
  // that div and not on the MenuItem's props.
  return renderTooltip ? renderTooltip(<div>{row}</div>) : row
}

interface DropdownMenuGroupProps {
  children?: ReactNode
  label?: ReactNode
}

export function DropdownMenuGroup({ children, label }: DropdownMenuGroupProps) {
  // Links the group to its heading. Without a label the reference is left out, as it would point
  // to an element that is not there.
  const id = useId()
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for a form
    <div role="group" aria-labelledby={label ? id : undefined}>
      {label && (
        <MenuLabelRow id={id} tagName="div">
          {label}
        </MenuLabelRow>
      )}
      {children}
    </div>
  )
}
