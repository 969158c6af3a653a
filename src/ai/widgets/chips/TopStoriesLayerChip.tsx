/*
 * Draws the chip of a top stories layer from fixed catalog texts, which are read once when the
 * module loads. If the catalog has no tooltip header, the tooltip repeats the title.
 */
import { layerKindCatalog } from '../../../model/ai/layer-kinds'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { LayerChip } from './LayerChip'
import { LayerChipDeleteButton } from './LayerChipDeleteButton'

const { icon, title, tooltipDetails } = layerKindCatalog.topStories

export function TopStoriesLayerChip({ onDeleteLayer }: { onDeleteLayer: () => void }) {
  return (
    <LayerChip
      glyph={partGlyphs[icon]}
      label={title}
      tooltip={{ badges: ['AI'], title: tooltipDetails?.header ?? title }}
      actions={<LayerChipDeleteButton label={title} onClick={onDeleteLayer} />}
    />
  )
}
