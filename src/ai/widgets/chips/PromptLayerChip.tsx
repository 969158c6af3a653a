/*
 * Draws the chip of a prompt, with buttons to edit and delete it. The prompt itself is the chip's
 * text and part of each button's accessible name, and the tooltip says whether matching articles
 * are kept or dropped. Neither callback gets an argument, so the caller must already know which
 * prompt is meant.
 */
import { layerKindCatalog } from '../../../model/ai/layer-kinds'
import { Edit, Icon } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { Button } from '../../../ui/kit/base/Button'
import { LayerChip } from './LayerChip'
import { LayerChipDeleteButton } from './LayerChipDeleteButton'

interface PromptLayerChipProps {
  isExcludeLayer: boolean
  onDeleteLayer: () => void
  onEdit: () => void
  prompt: string
}

/**
 * Read once when the module loads, as these values are the same for every prompt.
 */
const { icon, tooltipDetails } = layerKindCatalog.llm

/** An `llm` layer: a condition in plain words. */
export function PromptLayerChip({ isExcludeLayer, onDeleteLayer, onEdit, prompt }: PromptLayerChipProps) {
  // With the prompt "trams at night" the tooltip reads "Exclude articles about trams at night" in
  // an exclude layer, and "Only keep articles about trams at night" in others.
  const effect = isExcludeLayer ? 'Exclude' : 'Only keep'
  return (
    <LayerChip
      glyph={partGlyphs[icon]}
      label={prompt}
      tooltip={{ badges: tooltipDetails?.badges, title: `${effect} articles about ${prompt}` }}
      actions={
        <>
          <Button
            aria-label={`Edit ${prompt}`}
            iconStart={<Icon glyph={Edit} color="tertiary" tiny />}
            importance="tertiary"
            size="small"
            onClick={onEdit}
          />
          <LayerChipDeleteButton label={prompt} onClick={onDeleteLayer} />
        </>
      }
    />
  )
}
