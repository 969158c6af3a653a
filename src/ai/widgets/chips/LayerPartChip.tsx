/*
 * Chooses the chip for one part of a layer and connects it to the layer's callbacks. Control goes
 * through early returns, from the special cases to the general one: top stories, then string parts
 * (severities and prompts), then vulnerability and cyberattack filters, and at last a chip built
 * right here. The order matters for types as well, since after the string branch `part` is known
 * to be an object. Deleting a part hands back the same `part` that came in, while prompts and top
 * stories delete the whole layer.
 */
import type { LayerPart, LayerType } from '../../../model/ai/layer'
import { isTopicId } from '../../../model/ai/nlp-id'
import { getPartIcon } from '../../../model/ai/part-icon'
import { getPartLabel } from '../../../model/ai/part-label'
import { isSiteQuery, unquotePhrase } from '../../../model/ai/part-query'
import { isSeverity } from '../../../model/ai/severity'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { CyberAttackChipPartTypes } from '../../vocabulary/cyber-attack-filters'
import { VulnerabilityChipPartTypes } from '../../vocabulary/vulnerability-filters'
import { AliasSuggestionSelector } from '../aliases/AliasSuggestionSelector'
import { CyberAttackPartChip } from './CyberAttackPartChip'
import { explainPart } from './explain-part'
import { LayerChip } from './LayerChip'
import { LayerChipDeleteButton } from './LayerChipDeleteButton'
import type { PartInsight } from './PartInsightTooltip'
import { PromptLayerChip } from './PromptLayerChip'
import { SeverityPartChip } from './SeverityPartChip'
import { TopStoriesLayerChip } from './TopStoriesLayerChip'
import { VulnerabilityPartChip } from './VulnerabilityPartChip'

interface LayerPartChipProps {
  /**
   * Reaches the severity chip and the general chip; the other chips are not given it.
   */
  disableTooltip?: boolean
  /** Shows the glyph and title that the filter's event has in the timeline of a vulnerability. */
  isDashboardAlertLayer?: boolean
  isExcludeLayer?: boolean
  onAddParts?: (parts: LayerPart[]) => void
  /** Called in place of `onDeletePart` for `llm` and `topStories` layers, which have no parts. */
  onDeleteLayer?: () => void
  onDeletePart?: (part: LayerPart | string) => void
  /** Called with the prompt to edit, or with the product and its new versions. */
  onEditPart?: (part: LayerPart | string) => void
  /** A severity in `security` layers, the prompt in `llm` layers. */
  part: LayerPart | string
  /** All parts of the layer. */
  parts?: LayerPart[]
  /**
   * Has an effect only for a plain keyword in a `matches` layer, and only when `parts` is given
   * too.
   */
  showAliasSuggestionsButton?: boolean
  /** The type of the part's layer. */
  type: LayerType
}

/**
 * Shared default for the callbacks, so the chips below can call them without checking.
 */
const nothing = () => {}

/** A part of a layer. Its tooltip explains what the AI counts as a match. */
export function LayerPartChip({
  disableTooltip = false,
  isDashboardAlertLayer = false,
  isExcludeLayer = false,
  onAddParts = nothing,
  onDeleteLayer = nothing,
  onDeletePart = nothing,
  onEditPart = nothing,
  part,
  parts,
  showAliasSuggestionsButton = false,
  type,
}: LayerPartChipProps) {
  // Comes first because `part` has no meaning here; callers may pass an empty object.
  if (type === 'topStories') return <TopStoriesLayerChip onDeleteLayer={onDeleteLayer} />
  if (typeof part === 'string') {
    // The layer type is checked first, because a prompt may happen to read like a severity: "LOW"
    // in an `llm` layer has to stay a prompt.
    if (type !== 'llm' && isSeverity(part)) {
      return (
        <SeverityPartChip
          disableTooltip={disableTooltip}
          severity={part}
          onDelete={() => onDeletePart(part)}
        />
      )
    }
    return (
      <PromptLayerChip
        isExcludeLayer={isExcludeLayer}
        prompt={part}
        onDeleteLayer={onDeleteLayer}
        onEdit={() => onEditPart(part)}
      />
    )
  }

  const onDelete = () => onDeletePart(part)
  // Gives the matching field, `false` in another layer type, or `undefined` for a part type that
  // is not in the list. The last two go on to the chips below. Returning the found field, not a
  // boolean, also gives it the narrow type that the chip takes.
  const vulnerabilityField =
    type === 'vulnerabilityDashboard' && VulnerabilityChipPartTypes.find((field) => field === part.type)
  if (vulnerabilityField) {
    return (
      <VulnerabilityPartChip
        field={vulnerabilityField}
        isDashboardAlertLayer={isDashboardAlertLayer}
        part={part}
        onDelete={onDelete}
        onEditPart={onEditPart}
      />
    )
  }
  const cyberAttackField =
    type === 'cyberAttack' && CyberAttackChipPartTypes.find((field) => field === part.type)
  if (cyberAttackField)
    return <CyberAttackPartChip field={cyberAttackField} part={part} onDelete={onDelete} />

  const label = getPartLabel(part)
  // Only the chip's text and the name of its delete button get this prefix. For the topic
  // "Harbours" the chip reads "Threats Targeting the Harbours", while the tooltip still explains
  // "Harbours".
  const name = type === 'ttpThreat' && isTopicId(part.id) ? `Threats Targeting the ${label}` : label
  // For the text "parking meters" this is the text itself. For `site:isle.example`, or for a part
  // without text such as an entity, it is undefined, which turns off alias suggestions and leaves
  // the explanation to `explainPart`.
  const keyword = type === 'matches' && !isSiteQuery(part.text) ? part.text : undefined
  return (
    <LayerChip
      glyph={partGlyphs[getPartIcon(part)]}
      label={name}
      tooltip={disableTooltip || type === 'likeBoard' ? undefined : explainInLayer(part, keyword)}
      actions={
        <>
          {keyword && parts && showAliasSuggestionsButton && (
            <AliasSuggestionSelector keyword={keyword} parts={parts} onAddParts={onAddParts} />
          )}
          <LayerChipDeleteButton label={name} onClick={onDelete} />
        </>
      }
    />
  )
}

/**
 * A keyword gets its own title, as it is matched literally. Its quotes are removed first, since
 * the title adds a pair: the quoted phrase would otherwise appear with two.
 */
function explainInLayer(part: LayerPart, keyword?: string): PartInsight | undefined {
  if (!keyword) return explainPart(part)
  return { title: `Basic keyword match for "${unquotePhrase(keyword)}"`, width: 'content-width' }
}
