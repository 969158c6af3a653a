import type { LucideIcon } from 'lucide-react'
import type { ComponentProps, ReactNode } from 'react'
import { Icon } from '../../../ui/icons'
import { Chip } from '../../../ui/kit/display/Chip'
import './LayerChip.css'
import { PartInsightTooltip } from './PartInsightTooltip'

interface LayerChipProps extends Omit<ComponentProps<typeof Chip>, 'children' | 'size'> {
  /** Buttons at its end. */
  actions?: ReactNode
  badges?: string[]
  glyph: LucideIcon
  label: string
  sub?: string
  tooltipTitle?: string
}

/** One thing that an AI rule looks for. */
export function LayerChip({
  actions,
  badges = ['AI'],
  glyph,
  label,
  sub,
  tooltipTitle,
  ...props
}: LayerChipProps) {
  const chip = (
    <Chip {...props} className="LayerChip">
      <Icon glyph={glyph} color="secondary" tiny className="LayerChip__icon" />
      <span dir="auto" className="LayerChip__label">
        {label}
        {sub && <span className="LayerChip__sub"> {sub}</span>}
      </span>
      {actions && <span className="LayerChip__actions">{actions}</span>}
    </Chip>
  )
  if (!tooltipTitle) return chip
  return (
    <PartInsightTooltip badges={badges} placement="bottom" title={tooltipTitle}>
      {chip}
    </PartInsightTooltip>
  )
}
