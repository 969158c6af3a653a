import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Priority } from '../../model/library/priority'

interface PrioritiesEvents {
  onPrioritiesOrderChanged: []
}

/** Personal and team priorities seen as one. */
export class Priorities extends Observable<PrioritiesEvents> {
  async askListPriorities(): Promise<Priority[]> {
    return unbuilt() ?? []
  }

  async askMetadata(priorityId: string): Promise<Priority | undefined> {
    return unbuilt(priorityId)
  }
  /** From one folder to another, which may be in the other space. */
  async askMovePriorities(fromCollectionId: string, toCollectionId: string): Promise<void> {
    unbuilt(fromCollectionId, toCollectionId)
  }
}
