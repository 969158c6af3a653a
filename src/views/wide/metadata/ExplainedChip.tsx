import { type ComponentProps, type ReactNode, useState } from 'react'
import { CloseShortcutPopover } from '../../../ui/mobile/CloseShortcutPopover'
import { InterestingMetadata } from '../../article/metadata/InterestingMetadata'
import './ExplainedChip.css'

interface ExplainedChipProps extends ComponentProps<typeof InterestingMetadata> {
  /** What its panel says and offers. */
  explain: (close: () => void) => ReactNode
}

/** A reason that tells more of itself beside it. */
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
