import { type ReactNode, type SyntheticEvent, useState } from 'react'
import { isVulnerabilityId } from '../../../model/ai/entity'
import { getPartIcon } from '../../../model/ai/part-icon'
import type { JSONEntry } from '../../../model/entry/entry'
import { Icon } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import { classNames } from '../../../ui/kit/base/class-names'
import { MockButton } from '../../../ui/kit/base/MockButton'
import { InlineVulnerabilityDrawer } from '../../../ui/mobile/drawer/InlineVulnerabilityDrawer'
import './InlineEntity.css'
import { InlineEntityDrawer } from './InlineEntityDrawer'

interface InlineEntityProps {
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
  if (!entity) return children

  function open(event: SyntheticEvent) {
    event.preventDefault()
    event.stopPropagation()
    setIsOpen(true)
  }
  const drawer = { entityId, onClose: () => setIsOpen(false) }
  return (
    <>
      <MockButton
        tagName="span"
        importance="primary"
        className={classNames('InlineEntity', hasIxoHighlight && 'InlineEntity--ixo-highlighted')}
        onClick={open}
        // Before a link around it hears of the tap.
        onClickCapture={open}
      >
        <b>{children}</b>
        <Icon glyph={partGlyphs[getPartIcon(entity)]} className="InlineEntity__icon" aria-hidden />
      </MockButton>
      {isOpen &&
        (isVulnerabilityId(entityId) ? (
          <InlineVulnerabilityDrawer {...drawer} />
        ) : (
          <InlineEntityDrawer {...drawer} entry={entry} streamId={streamId} />
        ))}
    </>
  )
}
