/*
 * Turns a part into the data of a tooltip, without drawing anything, so that different chips can
 * pass it on to `LayerChip`. `explainPart` decides whether there is anything to explain and adds
 * badges and a link, while `explain` picks the text by the first rule that fits.
 */
import type { LayerPart } from '../../../model/ai/layer'
import { isBusinessEventId, isEntityId, isTopicId } from '../../../model/ai/nlp-id'
import { getAiModelUrl } from '../../../model/ai/part-description'
import { getPartLabel } from '../../../model/ai/part-label'
import { isSiteQuery } from '../../../model/ai/part-query'
import { isPromptPartType } from '../../../model/ai/prompt-part-type'
import type { PartInsight } from './PartInsightTooltip'

const SHOWN_ALIASES = 3

/** Explains what the AI counts as a match for a part. Returns nothing for a plain keyword. */
export function explainPart(part: LayerPart): PartInsight | undefined {
  const isSite = isSiteQuery(part.text)
  // Callers pass this on as the tooltip, and undefined means that the chip has none.
  if (part.type === 'customKeyword' && !isSite) return undefined
  const badges = isSite || isPromptPartType(part.type) ? [] : ['AI']
  return {
    ...explain(part),
    badges: [...badges, ...(part.badges ?? [])],
    entity: part,
    url: getAiModelUrl(part),
  }
}

function explain(part: LayerPart): { listItems?: string[]; title: string } {
  const { aliases = [], id, ixoBehaviorExamples, ixoBehaviorExplanation, text, tooltipDetails } = part
  const label = getPartLabel(part)
  // Comes before the other rules, so the header written for a CVSS vector is used whatever its id
  // is. Without `tooltipDetails` such a part is explained like others.
  if (part.type === 'cvssVector' && tooltipDetails) return { title: tooltipDetails.header }
  if (ixoBehaviorExplanation) return { title: ixoBehaviorExplanation, listItems: ixoBehaviorExamples }
  if (isTopicId(id) || isBusinessEventId(id)) {
    return {
      title: `Tandro AI understands how to recognize articles about ${label} and will be looking for thousands of different terms related to that topic.`,
    }
  }
  if (isEntityId(id)) {
    const names = [...new Set([label, ...aliases.slice(0, SHOWN_ALIASES)])]
    // Zero or negative for up to three aliases, and then no "more" entry is added. With five it is
    // 2. A repeated name among the shown ones does not change this count.
    const more = aliases.length - SHOWN_ALIASES
    return {
      title: 'Tandro AI will be looking for:',
      listItems: more > 0 ? [...names, `${more} more`] : names,
    }
  }
  if (isSiteQuery(text)) {
    return { title: 'Tandro will be searching for this domain pattern in the URL of articles' }
  }
  // The last resort for parts with no known kind of id, such as a part with only a label.
  return { title: `Tandro will be looking for ${label}` }
}
