/*
 * Puts a button and a menu, both drawn by the caller, into a popover whose open state lives here.
 * The caller gets no more than `onClose`, so it can close the popover but not open it. The panel
 * shares its styles with `ExplainedChip`.
 */
import { type ComponentProps, type ReactNode, useState } from 'react'
import { classNames } from '../../../ui/kit/base/class-names'
import { CloseShortcutPopover } from '../../../ui/mobile/CloseShortcutPopover'
import './ExplainedChip.css'

interface LessLikeThisPopoverProps {
  /**
   * Becomes part of the placement: `start` gives `bottom-start`.
   */
  align?: 'start' | 'end'
  className?: string
  renderButton: () => ComponentProps<typeof CloseShortcutPopover>['button']
  /**
   * Has to call `onClose` when the user is done, as nothing here reacts to a choice in the menu.
   */
  renderMenu: (menu: { onClose: () => void }) => ReactNode
}

/** Lets the user say what is wrong with an article, in a popover beside the button. */
export function LessLikeThisPopover({
  align = 'end',
  className,
  renderButton,
  renderMenu,
}: LessLikeThisPopoverProps) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <CloseShortcutPopover
      button={renderButton()}
      caret
      className={classNames('ExplainedChip__panel', className)}
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      placement={`bottom-${align}`}
      role="dialog"
      tooltipContent="Less like this"
    >
      {renderMenu({ onClose: () => setIsOpen(false) })}
    </CloseShortcutPopover>
  )
}
