import type { LucideIcon } from 'lucide-react'
import { type FocusEvent, type ReactNode, useState } from 'react'
import { Icon } from '../../../ui/icons'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { isUsingKeyboard } from '../../../ui/kit/base/input-kind'
import { Chip } from '../../../ui/kit/display/Chip'
import './LayerChip.css'
import { type PartInsight, PartInsightTooltip } from './PartInsightTooltip'

interface LayerChipProps {
  /** Buttons at the end of the chip. */
  actions: ReactNode
  glyph: LucideIcon
  label: string
  sub?: string
  tooltip?: PartInsight
}

/** One thing that an AI rule looks for. */
export function LayerChip({ actions, glyph, label, sub, tooltip }: LayerChipProps) {
  // Also true over a popover that a button has opened: React bubbles the popover's events through the button.
  const [isOverActions, setIsOverActions] = useState(false)
  /**
   * Shows the chip's tooltip when a button gets the focus by keyboard, and hides it when the focus moves into a
   * popover.
   */
  function followFocus(event: FocusEvent<HTMLElement>) {
    if (isUsingKeyboard()) setIsOverActions(!event.currentTarget.contains(event.target))
    else event.stopPropagation()
  }

  const chip = (
    <Chip className="LayerChip">
      <Icon glyph={glyph} color="secondary" tiny className="LayerChip__icon" />
      <span dir="auto" className="LayerChip__label">
        {label}
        {sub && <span className="LayerChip__sub"> {sub}</span>}
      </span>
      <ButtonRow
        className="LayerChip__actions"
        gap="none"
        onFocus={followFocus}
        onMouseEnter={() => setIsOverActions(true)}
        onMouseLeave={() => setIsOverActions(false)}
      >
        {actions}
      </ButtonRow>
    </Chip>
  )
  if (!tooltip) return chip
  return (
    <PartInsightTooltip {...tooltip} disabled={isOverActions} placement="bottom">
      {chip}
    </PartInsightTooltip>
  )
}
