/*
 * Turns words of an article into a chip that opens a drawer, or leaves them as they are when the
 * entry doesn't know the id. Vulnerabilities get their own drawer, other entities the general one.
 * A drawer is mounted only while open, so each opening starts afresh.
 */
import { type ReactNode, type SyntheticEvent, useState } from 'react'
import { isVulnerabilityId } from '../../../model/ai/entity'
import type { JSONEntry } from '../../../model/entry/entry'
import { InlineVulnerabilityDrawer } from '../../../ui/mobile/drawer/InlineVulnerabilityDrawer'
import { EntityChip } from './EntityChip'
import { InlineEntityDrawer } from './InlineEntityDrawer'

export interface InlineEntityProps {
  /** The words of the article. */
  children: ReactNode
  entityId: string
  entry: JSONEntry
  hasIxoHighlight?: boolean
  /** The folder for which it can be muted. */
  streamId?: string
}

/** A company, threat or technique that an article names. A tap tells more of it. */
export function InlineEntity({
  children,
  entityId,
  entry,
  hasIxoHighlight = false,
  streamId,
}: InlineEntityProps) {
  const [isOpen, setIsOpen] = useState(false)
  const entity = entry.findEntity(entityId)
  // Must stay below useState, as React needs the same hooks on each render.
  if (!entity) return children

  function open(event: SyntheticEvent) {
    // The chip may stand within a link, which a tap would otherwise follow. Stopping the event
    // also keeps handlers further up from hearing it.
    event.preventDefault()
    event.stopPropagation()
    setIsOpen(true)
  }
  const drawer = { entityId, onClose: () => setIsOpen(false) }
  return (
    <>
      <EntityChip
        className={hasIxoHighlight ? 'InlineEntity--ixo-highlighted' : undefined}
        part={entity}
        onClick={open}
      >
        {children}
      </EntityChip>
      {isOpen &&
        (isVulnerabilityId(entityId) ? (
          <InlineVulnerabilityDrawer {...drawer} />
        ) : (
          <InlineEntityDrawer {...drawer} entry={entry} streamId={streamId} />
        ))}
    </>
  )
}
