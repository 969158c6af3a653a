/*
 * Sums up the traces named in an article as a total, followed in brackets by either the one trace
 * itself or a breakdown by type.
 */
import { countIocsByType, formatIocCounts } from '../../../../model/ai/indicators'
import type { IndicatorsOfCompromise } from '../../../../model/entry/entry-json'
import { uniqueBy } from '../../../../model/unique-by'
import { StrongText } from '../../../../ui/kit/base/Text'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'

/** How many traces of an attack the article names. */
export function IocPrompt({
  mentions = [],
  mentionCounts,
}: Pick<IndicatorsOfCompromise, 'mentions' | 'mentionCounts'>) {
  // Mentions win over ready-made counts; the counts serve when the list is empty or absent.
  const counts = mentions.length > 0 ? countIocsByType(mentions) : mentionCounts
  if (!counts) return null
  const total = Object.values(counts).reduce((sum, count) => sum + count, 0)
  // Two places are enough to tell one distinct indicator from several: mentions with canonical
  // forms a, a, a leave `second` undefined, while a, b fill both.
  const [indicator, second] = uniqueBy(
    mentions.filter(({ id }) => id),
    ({ canonical }) => canonical,
  )
  const details = indicator && !second ? indicator.canonical : formatIocCounts(counts)
  return (
    <StackablePrompt>
      <StrongText>{`${total} ${total > 1 ? 'IoCs' : 'IoC'}`}</StrongText>
      {` (${details})`}
    </StackablePrompt>
  )
}
