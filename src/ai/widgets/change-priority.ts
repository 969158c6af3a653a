import { tellOutcome } from '../../core/device/tell-outcome'
import type { Priority } from '../../model/library/priority'
import { ownerOf } from '../../services/filters/own-priorities'

/** Pauses or resumes a priority. Never fails: the user is told about an error. */
export function askSetPriorityActive(priority: Priority, active: boolean): Promise<boolean> {
  const { id, label } = priority
  return tellOutcome(
    ownerOf(id).askSetActive(id, active),
    `${label} has been ${active ? 'resumed' : 'paused'}.`,
    `Failed to update ${label}.`,
  )
}

/** Never fails: the user is told about an error. */
export function askDeletePriority(priority: Priority): Promise<boolean> {
  const { id, label } = priority
  return tellOutcome(ownerOf(id).askDelete(id), `${label} has been deleted.`, `Failed to delete ${label}.`)
}
