/*
 * Turns the layers of a rule into readable text, and picks the parts that are worth showing as
 * keywords. The terms of a layer are joined by OR, the layers by AND, and the excluded layers
 * follow after NOT in the same form.
 */
import type { Layer, LayerPart } from './layer'
import { iocTopicId, isPublicationBucketPart, vulnerabilityIdPrefix } from './nlp-id'
import { getPartLabel, type LabelOptions } from './part-label'
import { isSeverityPart } from './part-type'
import { formatSeverityLabel } from './severity'

/** A rule in one line: "(tea OR coffee) AND (cups) NOT (mugs)". Returns nothing when it has no layers. */
export function formatLayersQuery(
  layers: readonly Layer[] = [],
  notLayers: readonly Layer[] = [],
  options?: LabelOptions,
): string | undefined {
  if (layers.length === 0) return undefined
  const excluded = formatGroup(notLayers, options)
  // An empty group is an empty string, which && passes on, so nothing is appended when no excluded
  // layer has terms.
  return formatGroup(layers, options) + (excluded && ` NOT ${excluded}`)
}

/**
 * Layers without terms are dropped before the join, or a language layer would leave an empty pair
 * of brackets.
 */
function formatGroup(layers: readonly Layer[], options?: LabelOptions) {
  return layers
    .map((layer) => listTerms(layer, options))
    .filter((terms) => terms.length > 0)
    .map((terms) => `(${terms.join(' OR ')})`)
    .join(' AND ')
}

function listTerms({ type, parts = [], severities = [], prompt }: Layer, options?: LabelOptions) {
  switch (type) {
    case 'language':
      return []
    case 'llm':
      return prompt ? [prompt] : []
    case 'topStories':
      return ['Top stories']
    case 'security':
      // Parts win over severities. HIGH first gets its label, Critical, and then reads "Critical
      // Vulnerability".
      return (parts.length > 0 ? parts : severities).map((part) => formatSeverityLabel(getPartLabel(part)))
    default:
      return parts.map((part) => getPartLabel(part, options))
  }
}

/** Leaves out sources, severities, threats and vulnerabilities, because articles show those in other ways. */
export function filterKeywordParts<Part extends LayerPart>(parts: readonly Part[]): Part[] {
  // A part without an id can be dropped only for its text or type, so a plain keyword stays.
  return parts.filter(
    (part) =>
      !isPublicationBucketPart(part) &&
      !isSeverityPart(part) &&
      part.id !== iocTopicId &&
      part.type !== 'mitreAttack' &&
      part.type !== 'threatActor' &&
      !part.id?.startsWith(vulnerabilityIdPrefix),
  )
}
