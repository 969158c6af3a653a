/*
 * Counts the MITRE tactics and techniques of an article in one line, and draws nothing when it has
 * neither.
 */
import pluralize from 'pluralize'
import type { JSONEntry } from '../../../../model/entry/entry'
import { StrongText } from '../../../../ui/kit/base/Text'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'

/** How many ways to attack the article describes. */
export function TtpPrompt({ entry }: { entry: JSONEntry }) {
  const { tactics, techniques } = entry.getMitreAttacks()
  if (tactics.length + techniques.length === 0) return null
  // "and" needs both sides: 2 tactics and 1 technique give "2 Tactics and 1 Technique", while 3
  // techniques alone give "3 Techniques".
  return (
    <StackablePrompt>
      {tactics.length > 0 && <StrongText>{pluralize('Tactic', tactics.length, true)}</StrongText>}
      {tactics.length > 0 && techniques.length > 0 && ' and '}
      {techniques.length > 0 && <StrongText>{pluralize('Technique', techniques.length, true)}</StrongText>}
    </StackablePrompt>
  )
}
