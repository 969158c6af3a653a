/*
 * Looks up an entity by its id and lays out the answer, while the parent decides through callbacks
 * how heading and menu look. A pending query shows a loading sign, a missing record falls back to
 * what the entry itself holds, and a found record goes through describeEntity. The menu is drawn
 * only for a found record, because its callback takes a full entity.
 */
import type { ReactNode } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { capitalize } from '../../../model/text/letter-case'
import { useEntity } from '../../../services/queries/entities'
import { Text } from '../../../ui/kit/base/Text'
import { Loading } from '../../../ui/kit/display/Loading'
import { CybersecurityAssociatedEntities } from './CybersecurityAssociatedEntities'
import {
  type AssociatedEntity,
  describeEntity,
  getThreatTypeLabel,
  type KnownEntity,
} from './describe-entity'

interface EntityHeading {
  label?: string
  /** Its kind, or where there is more about it. */
  sub?: string
  /** A page about it. */
  knowledgeBaseUrl?: string
}

interface EntityDetailsProps {
  entityId: string
  entry: JSONEntry
  /**
   * Called with or without a record. The label can be undefined when there is none, and only a
   * found record passes a knowledgeBaseUrl.
   */
  drawHeading: (heading: EntityHeading) => ReactNode
  /** Stands below what the cloud knows. */
  drawMenu: (entity: KnownEntity) => ReactNode
  onSearchEntity: (entity: AssociatedEntity) => void
}

/** What the cloud knows of something that an article names. */
export function EntityDetails({
  entityId,
  entry,
  drawHeading,
  drawMenu,
  onSearchEntity,
}: EntityDetailsProps) {
  const { data: entity, isPending } = useEntity(entityId)
  if (isPending) return <Loading />
  // The wait is over but brought no record. The empty object keeps the destructuring from throwing
  // when the entry doesn't know the id either.
  if (!entity) {
    const { label, type } = entry.findEntity(entityId) ?? {}
    return (
      <>
        {drawHeading({ label, sub: getThreatTypeLabel(type) })}
        <Text size="02" margin="bottom" className="InlineEntityDrawer__description">
          Additional info not yet available
        </Text>
      </>
    )
  }

  // A record of type threatActor with the description "waits" gets the sub "Threat Actor" and the
  // text "Waits".
  const { associatedEntities, description, isThreatEntity, sub } = describeEntity(entity)
  const { knowledgeBaseUrl, label, type } = entity
  return (
    <>
      <div className="InlineEntityDrawer__content">
        {drawHeading({ label, sub, knowledgeBaseUrl })}
        {description && (
          <Text size="02" margin="bottom" className="InlineEntityDrawer__description">
            {capitalize(description)}
          </Text>
        )}
        {isThreatEntity && (
          <CybersecurityAssociatedEntities
            className="InlineEntityDrawer__associated-entities"
            associatedEntities={associatedEntities}
            type={type}
            onSearchEntity={onSearchEntity}
          />
        )}
      </div>
      {drawMenu(entity)}
    </>
  )
}
