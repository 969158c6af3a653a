/*
 * Shows one part of a cyber attack filter as a chip with a delete button. The catalog entry of the
 * field supplies the icon and stands in where the part has no label or description of its own.
 */
import type { LayerPart } from '../../../model/ai/layer'
import { CyberAttackFilterCatalog, type CyberAttackFilterField } from '../../vocabulary/cyber-attack-filters'
import { LayerChip } from './LayerChip'
import { LayerChipDeleteButton } from './LayerChipDeleteButton'

interface CyberAttackPartChipProps {
  /** The field that the part filters by. */
  field: CyberAttackFilterField
  onDelete: () => void
  part: LayerPart
}

export function CyberAttackPartChip({ field, onDelete, part }: CyberAttackPartChipProps) {
  const { glyph, title, tooltipDetails } = CyberAttackFilterCatalog[field]
  // Falls back to the title only if the label is null or undefined; an empty label stays empty.
  const label = part.label ?? title
  // The part's own description wins over the catalog's text. If neither exists, the chip has no
  // tooltip.
  const explanation = part.description ?? tooltipDetails?.header
  return (
    <LayerChip
      glyph={glyph}
      label={label}
      tooltip={explanation ? { badges: ['AI'], title: explanation } : undefined}
      actions={<LayerChipDeleteButton label={label} onClick={onDelete} />}
    />
  )
}
