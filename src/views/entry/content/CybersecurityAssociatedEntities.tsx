/*
 * Renders a short row of buttons for the entities tied to a threat and hands the tapped one back
 * to its parent. It keeps no state and starts no search itself.
 */
import { Fragment } from 'react'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { Text } from '../../../ui/kit/base/Text'
import type { AssociatedEntity } from './describe-entity'

interface CybersecurityAssociatedEntitiesProps {
  associatedEntities?: readonly AssociatedEntity[] | null
  className?: string
  onSearchEntity: (entity: AssociatedEntity) => void
  /** Of the entity whose associates these are. */
  type?: string
}

/** With what a threat actor attacks, or who attacks with a malware. */
export function CybersecurityAssociatedEntities({
  associatedEntities,
  className,
  onSearchEntity,
  type,
}: CybersecurityAssociatedEntitiesProps) {
  // Null, undefined and an empty list all end here, or the lead-in words would stand with no name
  // after them.
  if (!associatedEntities?.length) return null
  // Of seven associates the first five are shown, in the order given. The comma goes before a name
  // at place 1 or higher, so a single name has none.
  return (
    <Text size="02" margin="both" className={className}>
      {type === 'threatActor' ? 'Associated malware families: ' : 'Actors: '}
      {associatedEntities.slice(0, 5).map((entity, place) => (
        <Fragment key={entity.id}>
          {place > 0 && ', '}
          <ButtonLink
            className="CybersecurityAssociatedEntities__link"
            onClick={() => onSearchEntity(entity)}
          >
            {entity.label}
          </ButtonLink>
        </Fragment>
      ))}
    </Text>
  )
}
