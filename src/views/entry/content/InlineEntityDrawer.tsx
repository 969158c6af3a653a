import type { JSONEntry } from '../../../model/entry/entry'
import { capitalize } from '../../../model/text/letter-case'
import { useEntity } from '../../../services/queries/entities'
import { Text } from '../../../ui/kit/base/Text'
import { Loading } from '../../../ui/kit/display/Loading'
import { Drawer } from '../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../ui/mobile/drawer/DrawerHeader'
import { DrawerSub } from '../../../ui/mobile/drawer/DrawerSub'
import { CybersecurityAssociatedEntities } from './CybersecurityAssociatedEntities'
import { describeEntity, getThreatTypeLabel, type KnownEntity } from './describe-entity'
import { MobileEntityMenu } from './MobileEntityMenu'
import { searchArticles } from './search-articles'

interface InlineEntityDrawerProps {
  entityId: string
  entry: JSONEntry
  onClose: () => void
  streamId?: string
}

/** What is known of something that an article names, and what can be done about it. */
export function InlineEntityDrawer({ entityId, entry, onClose, streamId }: InlineEntityDrawerProps) {
  const { data, isPending } = useEntity(entityId)
  const mention = entry.findEntity(entityId)
  return (
    <Drawer className="InlineEntityDrawer" aria-label={mention?.label ?? 'Entity'} onClose={onClose}>
      {isPending && <Loading />}
      {data && <EntityDetails entity={data} entry={entry} onClose={onClose} streamId={streamId} />}
      {!isPending && !data && (
        <>
          <DrawerHeader>{mention?.label}</DrawerHeader>
          <DrawerSub muted small>
            {getThreatTypeLabel(mention?.type)}
          </DrawerSub>
          <Text size="02" margin="bottom" className="InlineEntityDrawer__description">
            Additional info not yet available
          </Text>
        </>
      )}
    </Drawer>
  )
}

interface EntityDetailsProps extends Omit<InlineEntityDrawerProps, 'entityId'> {
  entity: KnownEntity
}

function EntityDetails({ entity, entry, onClose, streamId }: EntityDetailsProps) {
  const { associatedEntities, description, isThreatEntity, sub } = describeEntity(entity)
  return (
    <>
      <div className="InlineEntityDrawer__content">
        <DrawerHeader>{entity.label}</DrawerHeader>
        {sub && (
          <DrawerSub muted small>
            {sub}
          </DrawerSub>
        )}
        {description && (
          <Text size="02" margin="bottom" className="InlineEntityDrawer__description">
            {capitalize(description)}
          </Text>
        )}
        {isThreatEntity && (
          <CybersecurityAssociatedEntities
            className="InlineEntityDrawer__associated-entities"
            associatedEntities={associatedEntities}
            type={entity.type}
            onSearchEntity={({ label }) => {
              onClose()
              searchArticles(label)
            }}
          />
        )}
      </div>
      <MobileEntityMenu entry={entry} onClose={onClose} part={entity} streamId={streamId} />
    </>
  )
}
