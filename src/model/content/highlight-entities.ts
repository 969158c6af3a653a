/*
 * Marks keywords and entities in the HTML of an article. The keywords are sorted, and each is then
 * searched through the whole text. All of them share one `HtmlMarker`, which knows the places that
 * are taken, and one `InlineEntityPolicy`, which remembers the entities already used, so earlier
 * keywords win over later ones. The spans are written at the end, by `toHtml`.
 */
import { looksLikeUrl } from '../address/url-in-text'
import type { EntityMention } from '../entry/entry-json'
import type { Keyword, KeywordTable } from '../entry/keyword-table'
import { HtmlMarker } from './html-marker'
import { InlineEntityPolicy } from './inline-entity-policy'

/**
 * Wraps the words of a rule or search, and the entities that can be tapped, in spans. Longer words come first, so
 * that "New York Times" is not taken apart by "Times".
 */
export function highlightEntitiesInHtml(
  html: string,
  keywords: KeywordTable,
  entities: readonly EntityMention[] = [],
  { shouldInlineEntities = false, shouldHighlightAllMitreAttacks = false } = {},
): string {
  const sorted = sortKeywords(keywords)
  if (sorted.length === 0) return html
  const marker = new HtmlMarker(html)
  // Made anew for each call, because it remembers what has been marked in this article.
  const policy = new InlineEntityPolicy(entities, {
    inlineEntities: shouldInlineEntities,
    inlineMitreAttacks: shouldHighlightAllMitreAttacks,
  })
  for (const [words, keyword] of sorted) markKeyword(marker, words, keyword, policy)
  return marker.toHtml()
}

/** "harbor" comes before "harbor.com", which would hide it. */
function sortKeywords(keywords: KeywordTable): [string, Keyword][] {
  // Addresses go last, then length decides. At equal length a keyword with an entity goes first:
  // of "Acme" and "acme", which may match the same place, the one that can be tapped gets it.
  return Object.entries(keywords)
    .map((entry) => ({ entry, isUrl: looksLikeUrl(entry[0]) }))
    .sort(
      (one, other) =>
        Number(one.isUrl) - Number(other.isUrl) ||
        other.entry[0].length - one.entry[0].length ||
        Number(Boolean(other.entry[1].entityId)) - Number(Boolean(one.entry[1].entityId)),
    )
    .map(({ entry }) => entry)
}

function markKeyword(
  marker: HtmlMarker,
  words: string,
  { caseSensitive, entityId, highlight = false }: Keyword,
  policy: InlineEntityPolicy,
) {
  let from = 0
  for (;;) {
    // Asked again in each round, since `markInlined` can change the answer. An entity that is used
    // up falls back to a plain highlight if the keyword has one; otherwise the search ends.
    const inlinedId = entityId && policy.shouldInlineEntity(entityId) ? entityId : undefined
    const place = inlinedId || highlight ? marker.find(words, { from, caseSensitive }) : undefined
    if (!place) return
    // The attributes must be described before `markInlined` runs. Afterwards the first mention of
    // a technique would already count as a repeated one and be switched off.
    marker.mark({ ...place, attributes: describeMark(inlinedId, highlight, policy) })
    if (inlinedId) policy.markInlined(inlinedId)
    from = place.end
  }
}

function describeMark(entityId: string | undefined, highlight: boolean, policy: InlineEntityPolicy): string {
  if (!entityId) return 'class="highlightedTerm"'
  // A mention that is off still gets its span and id, and only the attribute differs.
  const visibility = policy.isInlineEntityVisible(entityId) ? 'on' : 'off'
  const isHighlighted = highlight || policy.shouldHighlightEntity(entityId)
  const className = `InlineEntityWrapper${isHighlighted ? ' highlightedTerm' : ''}`
  const id = entityId.replaceAll('"', '&quot;')
  return `data-entity-id="${id}" data-visibility=${visibility} class="${className}"`
}
