/*
 * Puts EntityDetails into a drawer and supplies what it leaves open: the heading, the menu and the
 * answer to a tapped associate. The heading leaves out knowledgeBaseUrl, because the menu is where
 * that page is offered.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { Drawer } from '../../../ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../ui/mobile/drawer/DrawerHeader'
import { DrawerSub } from '../../../ui/mobile/drawer/DrawerSub'
import { EntityDetails } from './EntityDetails'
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
  // The accessible name comes from the entry, so it is there before the query has answered.
  return (
    <Drawer
      className="InlineEntityDrawer"
      aria-label={entry.findEntity(entityId)?.label ?? 'Entity'}
      onClose={onClose}
    >
      <EntityDetails
        entityId={entityId}
        entry={entry}
        drawHeading={({ label, sub }) => (
          <>
            <DrawerHeader>{label}</DrawerHeader>
            {sub && (
              <DrawerSub muted small>
                {sub}
              </DrawerSub>
            )}
          </>
        )}
        drawMenu={(entity) => (
          <MobileEntityMenu entry={entry} onClose={onClose} part={entity} streamId={streamId} />
        )}
        onSearchEntity={({ label }) => {
          // Closes before the search opens its page, in the same order as the menu. The label is
          // that of the tapped associate, not of the entity the drawer is about.
          onClose()
          searchArticles(label)
        }}
      />
    </Drawer>
  )
}
