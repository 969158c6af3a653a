/*
 * Wraps its children in a tooltip that explains a part. The part is turned into a title and
 * perhaps a list by `explain`, badges and a link are added, and `PartInsightTooltip` draws the
 * result. Placement, disabling and the children pass through unchanged.
 */
import type { LayerPart } from '../../../model/ai/layer'
import { isBusinessEventId, isEntityId, isTopicId } from '../../../model/ai/nlp-id'
import { getAiModelUrl } from '../../../model/ai/part-description'
import { getPartLabel } from '../../../model/ai/part-label'
import { isSiteQuery } from '../../../model/ai/part-query'
import { isPromptPartType } from '../../../model/ai/prompt-part-type'
import type { TooltipProps } from '../../../ui/kit/overlay/Tooltip'
import { PartInsightTooltip } from './PartInsightTooltip'

/**
 * Limits the aliases taken from the part, not the names shown: the label comes on top of them.
 */
const SHOWN_ALIASES = 3

interface PartExplanationTooltipProps extends Pick<TooltipProps, 'children' | 'disabled' | 'placement'> {
  item: LayerPart
}

/** Tells what the AI takes for a part of a rule. */
export function PartExplanationTooltip({ item, ...props }: PartExplanationTooltipProps) {
  const isSite = isSiteQuery(item.text)
  // A custom keyword has nothing to explain, so the children are returned bare, without a tooltip
  // around them. A site query of the same type goes on.
  if (item.type === 'customKeyword' && !isSite) return props.children
  // The "AI" badge is left out for site queries and prompt part types. Badges of the part itself
  // are added after it in either case.
  const badges = isSite || isPromptPartType(item.type) ? [] : ['AI']
  return (
    <PartInsightTooltip
      {...props}
      {...explain(item)}
      badges={[...badges, ...(item.badges ?? [])]}
      entity={item}
      url={getAiModelUrl(item)}
    />
  )
}

function explain(item: LayerPart): { listItems?: string[]; title: string } {
  const { aliases = [], id, ixoBehaviorExamples, ixoBehaviorExplanation, text } = item
  const label = getPartLabel(item)
  // A written explanation wins over the general sentences that are chosen by id below.
  if (ixoBehaviorExplanation) return { title: ixoBehaviorExplanation, listItems: ixoBehaviorExamples }
  if (isTopicId(id) || isBusinessEventId(id)) {
    return {
      title: `Tandro AI understands how to recognize articles about ${label} and will be looking for thousands of different terms related to that topic.`,
    }
  }
  if (isEntityId(id)) {
    // The set drops an alias equal to the label or to another shown one. The rest is counted from
    // the full list: with the label Isle and four aliases starting with Isle, three names are
    // shown, followed by "1 more".
    const names = [...new Set([label, ...aliases.slice(0, SHOWN_ALIASES)])]
    const more = aliases.length - SHOWN_ALIASES
    return {
      title: 'Tandro AI will be looking for:',
      listItems: more > 0 ? [...names, `${more} more`] : names,
    }
  }
  if (isSiteQuery(text)) {
    return { title: 'Tandro will be searching for this domain pattern in the URL of articles' }
  }
  return { title: `Tandro will be looking for ${label}` }
}
