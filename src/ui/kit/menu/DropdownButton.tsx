/*
 * Ties a toggle button to a menu in a popover, with the open state passed in by the owner or, in
 * the stateful variant, kept here. The props are split on the way: those named in the signature
 * mostly go to the Popover, the rest to the DropdownToggle. One id links both sides, because the
 * menu is cloned with an id derived from the button's and is labelled by that button unless it
 * brings its own aria-labelledby.
 */
import { cloneElement, type ReactElement, type ReactNode, useId, useState } from 'react'
import { classNames } from '../base/class-names'
import { Popover, type PopoverProps } from '../overlay/Popover'
import { DropdownToggle, type DropdownToggleProps } from './DropdownToggle'
import panelStyles from './panel.module.css'

export interface DropdownButtonProps
  extends Omit<DropdownToggleProps, 'role' | 'ref'>,
    Pick<
      PopoverProps,
      | 'caret'
      | 'closeOnClick'
      | 'onOpenChange'
      | 'ref'
      | 'role'
      | 'tooltipContent'
      | 'tooltipPlacement'
      | 'trigger'
    > {
  /** The edge that the button and its menu share. */
  align?: 'left' | 'right' | 'center'
  /** A `Menu` or a `Listbox`. */
  menu: ReactElement<{ id?: string; 'aria-labelledby'?: string }>
  placement?: 'bottom' | 'top'
  popoverClassName?: string
  popoverOffset?: number
  /** Stands above the menu. */
  wrapperChildren?: ReactNode
}

/**
 * Suffixes for the popover's placement: 'bottom' with align 'right' gives 'bottom-end', while
 * 'center' adds nothing and leaves 'bottom'.
 */
const alignments = { left: '-start', right: '-end', center: '' } as const

/** A button that opens a menu. */
export function DropdownButton({
  align = 'left',
  caret,
  closeOnClick,
  isOpen = false,
  menu,
  onOpenChange,
  placement = 'bottom',
  popoverClassName,
  popoverOffset,
  ref,
  role,
  tooltipContent,
  tooltipPlacement,
  trigger,
  wrapperChildren,
  ...toggleProps
}: DropdownButtonProps) {
  const ownId = useId()
  // The button needs an id in any case, since the menu takes its accessible name from it and its
  // own id is built on it.
  const id = toggleProps.id ?? ownId
  return (
    <Popover
      ref={ref}
      button={<DropdownToggle {...toggleProps} id={id} isOpen={isOpen} />}
      caret={caret}
      className={classNames(panelStyles.panel, popoverClassName)}
      closeOnClick={closeOnClick}
      fullWidth={toggleProps.fullWidth}
      isOpen={isOpen}
      offset={popoverOffset}
      onOpenChange={onOpenChange}
      placement={`${placement}${alignments[align]}`}
      role={role}
      tooltipContent={tooltipContent}
      tooltipPlacement={tooltipPlacement}
      trigger={trigger}
    >
      {wrapperChildren}
      {cloneElement(menu, { id: `${id}-menu`, 'aria-labelledby': menu.props['aria-labelledby'] ?? id })}
    </Popover>
  )
}

interface StatefulDropdownButtonProps
  extends Omit<DropdownButtonProps, 'closeOnClick' | 'isOpen' | 'onOpenChange'> {
  /**
   * Read on the first render only; a later change neither opens nor closes the menu.
   */
  initialIsOpen?: boolean
}

/** Opens and closes by itself. */
export function StatefulDropdownButton({ initialIsOpen = false, ...props }: StatefulDropdownButtonProps) {
  const [isOpen, setIsOpen] = useState(initialIsOpen)
  return <DropdownButton {...props} closeOnClick isOpen={isOpen} onOpenChange={setIsOpen} />
}
