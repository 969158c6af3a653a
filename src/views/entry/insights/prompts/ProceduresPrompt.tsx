/*
 * Shows the number of steps in an attack and unfolds them as a plain list below. The list starts
 * closed, and the same button opens and closes it.
 */
import pluralize from 'pluralize'
import { useState } from 'react'
import type { Procedures } from '../../../../model/entry/entry-json'
import { Button } from '../../../../ui/kit/base/Button'
import { StrongText } from '../../../../ui/kit/base/Text'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'
import { MentionsList } from './MentionsList'

/** The steps of an attack. */
export function ProceduresPrompt({ procedures }: { procedures: Procedures }) {
  const [isOpen, setIsOpen] = useState(false)
  // Items without procedures add nothing. The rest are joined in their given order and repeats are
  // kept, so items with 2, none and 1 procedures make 3 texts.
  const texts = procedures.items.flatMap((item) => item.procedures ?? []).map(({ text }) => text)
  const toggle = (
    <Button
      key="toggle"
      color="accent"
      importance="secondary"
      size="small"
      aria-expanded={isOpen}
      label={isOpen ? 'Hide all' : 'View all'}
      onClick={() => setIsOpen(!isOpen)}
    />
  )
  // The last argument of `pluralize` puts the number in front: 1 gives "1 Procedure" and 3 gives
  // "3 Procedures".
  return (
    <StackablePrompt buttons={[toggle]}>
      <StrongText>{pluralize('Procedure', texts.length, true)}</StrongText>
      {isOpen && (
        <MentionsList>
          {texts.map((text, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same step can be taken twice
            <li key={place}>{text}</li>
          ))}
        </MentionsList>
      )}
    </StackablePrompt>
  )
}
