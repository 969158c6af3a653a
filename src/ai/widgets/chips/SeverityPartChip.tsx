/*
 * Draws the chip of a severity: its name, its CVSS range beside it, and a tooltip unless that is
 * disabled. `LOW`, for example, is shown as "Low Vulnerability" with "CVSS < 5". As a severity is
 * a bare string and `explainPart` takes an object, a part is put together from the label and the
 * severity's model explanation, whose fields win over the label if both have one.
 */
import type { Severity } from '../../../model/ai/layer'
import { getPartLabel } from '../../../model/ai/part-label'
import { formatSeverityLabel, severityCvssTexts, severityModelExplanations } from '../../../model/ai/severity'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { explainPart } from './explain-part'
import { LayerChip } from './LayerChip'
import { LayerChipDeleteButton } from './LayerChipDeleteButton'

interface SeverityPartChipProps {
  disableTooltip: boolean
  onDelete: () => void
  severity: Severity
}

export function SeverityPartChip({ disableTooltip, onDelete, severity }: SeverityPartChipProps) {
  const label = formatSeverityLabel(getPartLabel(severity))
  return (
    <LayerChip
      glyph={partGlyphs.security}
      label={label}
      sub={severityCvssTexts[severity]}
      tooltip={disableTooltip ? undefined : explainPart({ label, ...severityModelExplanations[severity] })}
      actions={<LayerChipDeleteButton label={label} onClick={onDelete} />}
    />
  )
}
