import { useState } from 'react'
import type { LayerPart, LayerType, Severity } from '../../../model/ai/layer'
import { isTopicId } from '../../../model/ai/nlp-id'
import { getPartIcon } from '../../../model/ai/part-icon'
import { getPartLabel } from '../../../model/ai/part-label'
import { isSiteQuery, stripQuotes } from '../../../model/ai/part-query'
import { formatSeverityLabel, severityCvssTexts, severityModelExplanations } from '../../../model/ai/severity'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { LayerChip } from './LayerChip'
import { LayerChipDeleteButton } from './LayerChipDeleteButton'
import { PartExplanationTooltip } from './PartExplanationTooltip'
import { PartInsightTooltip } from './PartInsightTooltip'

interface LayerPartChipProps {
  onDeletePart: (part: LayerPart | Severity) => void
  /** Severities stand in `security` layers. */
  part: LayerPart | Severity
  /** Of the layer that the part belongs to. */
  type: LayerType
}

/** A part of a layer; its tooltip tells what the AI takes for it. */
export function LayerPartChip({ onDeletePart, part, type }: LayerPartChipProps) {
  const [isOverActions, setIsOverActions] = useState(false)
  const isSeverity = typeof part === 'string'
  const label = getLabel(part, type)
  const chip = (
    <LayerChip
      glyph={partGlyphs[getPartIcon(part)]}
      label={label}
      sub={isSeverity ? severityCvssTexts[part] : undefined}
      actions={
        <ButtonRow
          gap="none"
          onMouseEnter={() => setIsOverActions(true)}
          onMouseLeave={() => setIsOverActions(false)}
        >
          <LayerChipDeleteButton label={label} onClick={() => onDeletePart(part)} />
        </ButtonRow>
      }
    />
  )
  if (type === 'likeBoard') return chip

  const place = { disabled: isOverActions, placement: 'bottom' } as const
  if (type === 'matches' && !isSeverity && part.text && !isSiteQuery(part.text)) {
    const title = `Basic keyword match for "${stripQuotes(part.text)}"`
    return (
      <PartInsightTooltip {...place} title={title} width="content-width">
        {chip}
      </PartInsightTooltip>
    )
  }
  return (
    <PartExplanationTooltip
      {...place}
      item={isSeverity ? { label, ...severityModelExplanations[part] } : part}
    >
      {chip}
    </PartExplanationTooltip>
  )
}

function getLabel(part: LayerPart | Severity, type: LayerType): string {
  const label = getPartLabel(part)
  if (typeof part === 'string') return formatSeverityLabel(label)
  return type === 'ttpThreat' && isTopicId(part.id) ? `Threats Targeting the ${label}` : label
}
