import type { Priority } from '../../model/library/priority'
import { classifyStreamId } from '../../model/stream/stream-id'

/** Pauses or resumes it. Never fails: the user is told. */
export async function askSetPriorityActive(priority: Priority, active: boolean): Promise<void> {
  const { label, streamIds = [] } = priority
  try {
    await ownerOf(priority).askSave({ ...priority, active, streamIds })
    corvane.service('toast').showMessage(`${label} has been ${active ? 'resumed' : 'paused'}.`)
  } catch (error) {
    console.error('a priority was not changed', error)
    corvane.service('toast').showError(`Failed to update ${label}.`)
  }
}

/** Never fails: the user is told. */
export async function askDeletePriority(priority: Priority): Promise<void> {
  const { id, label } = priority
  try {
    await ownerOf(priority).askDelete(id)
    corvane.service('toast').showMessage(`${label} has been deleted.`)
  } catch (error) {
    console.error('a priority was not deleted', error)
    corvane.service('toast').showError(`Failed to delete ${label}.`)
  }
}

function ownerOf({ id }: Priority) {
  return corvane.service(classifyStreamId(id).isEnterprise ? 'enterprisepriorities' : 'personalpriorities')
}
