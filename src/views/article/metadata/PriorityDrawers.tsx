/*
 * Shows the entry's most relevant priority in a drawer, from which it can be paused, resumed or
 * deleted. Deleting replaces the explanation by a second drawer that asks for confirmation. Both
 * drawers report to the same onClose.
 */
import { useRef, useState } from 'react'
import { askDeletePriority, askSetPriorityActive } from '../../../ai/widgets/change-priority'
import { PriorityExplanation } from '../../../ai/widgets/PriorityExplanation'
import type { JSONEntry } from '../../../model/entry/entry'
import type { Priority } from '../../../model/library/priority'
import { DeleteTopicDrawer } from '../../../ui/mobile/drawer/DeleteTopicDrawer'
import { Drawer, type DrawerHandle } from '../../../ui/mobile/drawer/Drawer'

interface PriorityDrawersProps {
  entry: JSONEntry
  onClose: () => void
}

/** Why an article was prioritized, and what can be done about that. */
export function PriorityDrawers({ entry, onClose }: PriorityDrawersProps) {
  const drawerRef = useRef<DrawerHandle>(null)
  // Set by a tap on delete, and not reset here: there is no way back from the confirmation to the
  // explanation.
  const [toDelete, setToDelete] = useState<Priority>()
  const priority = entry.getMostRelevantPriority()

  function setActive(details: Priority, active: boolean) {
    // The drawer is told to close first, and the request isn't awaited, so a slow answer doesn't
    // hold it open.
    drawerRef.current?.close()
    void askSetPriorityActive(details, active)
  }

  // Stands after the hooks, which React needs in the same order at each render.
  if (toDelete) {
    return (
      <DeleteTopicDrawer
        isPriority
        ixoTopicToDelete={toDelete}
        onCloseDeleteDrawer={onClose}
        onDeleteConfirmClick={(details) => void askDeletePriority(details)}
      />
    )
  }
  return (
    <Drawer ref={drawerRef} aria-label="Prioritized by Tandro AI" onClose={onClose}>
      {priority && (
        <PriorityExplanation
          entry={entry}
          priority={priority}
          onPauseClick={(details) => setActive(details, false)}
          onResumeClick={(details) => setActive(details, true)}
          onDeleteClick={setToDelete}
        />
      )}
    </Drawer>
  )
}
