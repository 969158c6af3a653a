/*
 * Decides whether a name in the text stays plain words, becomes a chip that opens an insight card,
 * or becomes a chip with a popover. The id is looked up in the entry first as an indicator, then
 * as an entity, and the kind of card follows from that.
 */
import { type ComponentProps, type SyntheticEvent, useState } from 'react'
import { isVulnerabilityId } from '../../../model/ai/entity'
import { openInsightCard } from '../../../services/queries/open-insight-card'
import { CloseShortcutPopover } from '../../../ui/mobile/CloseShortcutPopover'
import { EntityChip } from '../../entry/content/EntityChip'
import type { InlineEntity } from '../../entry/content/InlineEntity'
import { InlineEntityMenu } from './InlineEntityMenu'

interface WideInlineEntityProps extends ComponentProps<typeof InlineEntity> {
  /** Whether the words are highlighted: their element in the article has `data-visibility="on"`. */
  isVisible: boolean
}

/** A company, threat or technique that an article names. A click opens a popover about it. */
export function WideInlineEntity({ children, entityId, entry, isVisible, streamId }: WideInlineEntityProps) {
  const [isOpen, setIsOpen] = useState(false)
  const indicator = entry.getIocMentionById(entityId)
  const part = indicator ?? entry.findEntity(entityId)
  const cardKind = isVulnerabilityId(entityId) ? 'cve' : indicator && 'ioc'
  // Vulnerabilities and indicators stay chips while the highlight is off, since they have a card.
  // Other entities then fall back to their bare words, as does an id that the entry doesn't know.
  if (!part || !(isVisible || cardKind)) return children

  // The chip may stand inside a link of the article. Without these two calls, a click would also
  // follow that link and reach the handlers around it.
  const instead = (act: () => void) => (event: SyntheticEvent) => {
    event.preventDefault()
    event.stopPropagation()
    act()
  }
  if (cardKind) {
    const link = { id: entityId, entryPoint: 'Inline Entity' }
    return (
      <EntityChip part={part} onClick={instead(() => void openInsightCard(link, cardKind))}>
        {children}
      </EntityChip>
    )
  }
  return (
    <CloseShortcutPopover
      button={
        <EntityChip part={part} onClick={instead(() => setIsOpen(!isOpen))}>
          {children}
        </EntityChip>
      }
      caret
      className="InlineEntityMenu"
      isOpen={isOpen}
      onOpenChange={setIsOpen}
      role="dialog"
    >
      <InlineEntityMenu
        entityId={entityId}
        entry={entry}
        onClose={() => setIsOpen(false)}
        streamId={streamId}
      />
    </CloseShortcutPopover>
  )
}
