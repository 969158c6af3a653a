import { tellOutcome } from '../../core/device/tell-outcome'
import type { Priority } from '../../model/library/priority'
import { classifyStreamId } from '../../model/stream/stream-id'

/** Pauses or resumes a priority. Never fails: the user is told about an error. */
export function askSetPriorityActive(priority: Priority, active: boolean): Promise<boolean> {
  const { label, streamIds = [] } = priority
  return tellOutcome(
    ownerOf(priority).askSave({ ...priority, active, streamIds }),
    `${label} has been ${active ? 'resumed' : 'paused'}.`,
    `Failed to update ${label}.`,
  )
}

/** Never fails: the user is told about an error. */
export function askDeletePriority(priority: Priority): Promise<boolean> {
  const { id, label } = priority
  return tellOutcome(
    ownerOf(priority).askDelete(id),
    `${label} has been deleted.`,
    `Failed to delete ${label}.`,
  )
}

function ownerOf({ id }: Priority) {
  return corvane.service(classifyStreamId(id).isEnterprise ? 'enterprisepriorities' : 'personalpriorities')
}
