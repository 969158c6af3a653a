import { type ComponentProps, type ReactNode, useState } from 'react'
import { CloseShortcutPopover } from '../../../ui/mobile/CloseShortcutPopover'
import { InterestingMetadata } from '../../article/metadata/InterestingMetadata'
import './ExplainedChip.css'

interface ExplainedChipProps extends ComponentProps<typeof InterestingMetadata> {
  /** Renders the content of the popover. */
  explain: (close: () => void) => ReactNode
}

/** A chip for a reason, with a popover that explains it. */
export function ExplainedChip({ explain, ...chip }: ExplainedChipProps) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <CloseShortcutPopover
      button={<InterestingMetadata {...chip} />}
      caret
      className="ExplainedChip__panel"
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      role="dialog"
    >
      {explain(() => setIsOpen(false))}
    </CloseShortcutPopover>
  )
}
