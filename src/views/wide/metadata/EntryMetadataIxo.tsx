/*
 * Draws a chip with the label of the priority, whose popover explains the match and can pause,
 * resume or delete the priority. Deleting takes two stages: the explanation hands over its
 * arguments, the popover closes, and a dialog takes over. `toDelete` links the two and decides
 * whether the dialog is there.
 */
import { type ComponentProps, useState } from 'react'
import { askDeletePriority, askSetPriorityActive } from '../../../ai/widgets/change-priority'
import { PriorityExplanation } from '../../../ai/widgets/PriorityExplanation'
import type { JSONEntry } from '../../../model/entry/entry'
import type { Priority } from '../../../model/library/priority'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { AnimateModal } from '../../../ui/kit/overlay/AnimateModal'
import { looks } from '../../article/metadata/chip-looks'
import { DeletePriorityDialog } from './DeletePriorityDialog'
import { ExplainedChip } from './ExplainedChip'

/**
 * Taken from the props of the widget, so that the state below has exactly the arguments of its
 * callback.
 */
type DeleteHandler = ComponentProps<typeof PriorityExplanation>['onDeleteClick']

/** Explains why the article was prioritized, with actions for the priority. */
export function EntryMetadataIxo({ entry }: { entry: JSONEntry }) {
  // The arguments of the last delete click. The dialog is shown while this is set.
  const [toDelete, setToDelete] = useState<Parameters<DeleteHandler>>()
  const [isDeleting, setIsDeleting] = useState(false)
  const label = entry.getPriorityLabel()
  const match = entry.getMostRelevantPriority()
  // Stands below the hooks, because React needs them to run in the same order on each render.
  if (!label || !match) return null

  // The dialog stays open in its loading state until the request has resolved; clearing `toDelete`
  // then removes it.
  async function askDelete(details: Priority) {
    setIsDeleting(true)
    await askDeletePriority(details)
    setIsDeleting(false)
    setToDelete(undefined)
  }
  // The empty default allows the lookup by `createdBy` when no names were passed. An unknown
  // author comes out as undefined, for which the dialog says “A teammate”.
  const [priority, usernames = {}] = toDelete ?? []
  return (
    <>
      <ExplainedChip
        {...looks.priority}
        label={label}
        explain={(close) => {
          // Here the popover closes after the change has gone through, not on the click.
          const setActive = (details: Priority, active: boolean) =>
            void askSetPriorityActive(details, active).then(close)
          return (
            <PriorityExplanation
              entry={entry}
              priority={match}
              onPauseClick={(details) => setActive(details, false)}
              onResumeClick={(details) => setActive(details, true)}
              onDeleteClick={(...details) => {
                // The dialog is drawn beside the chip and not inside its popover, so closing the
                // popover does not take it away.
                close()
                setToDelete(details)
              }}
            />
          )
        }}
      />
      <AnimateModal>
        {priority && (
          <DeletePriorityDialog
            priorityLabel={priority.label}
            collectionLabel={priority.streamLabels?.[0]}
            createdByName={usernames[priority.createdBy ?? '']}
            isCreatedByMe={priority.createdBy === corvane.getUserId()}
            isEnterprise={classifyStreamId(priority.id).isEnterprise}
            isLoading={isDeleting}
            onCancel={() => setToDelete(undefined)}
            onConfirm={() => void askDelete(priority)}
          />
        )}
      </AnimateModal>
    </>
  )
}
