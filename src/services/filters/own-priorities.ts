import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Priority, PriorityJson } from '../../model/library/priority'

export interface PriorityListOptions {
  /** Asks the cloud again. */
  forceRefresh?: boolean
  /** Spares the question for the labels of the folders. */
  skipStreamLabel?: boolean
}

/** A new one has no id yet. */
export type PriorityDraft = Omit<PriorityJson, 'id'> & { id?: string }

interface PriorityEvents {
  /** After a move the priority has another id. */
  onPriorityChanged: [priorityId: string, newPriorityId?: string]
  /** With options when a list was asked for that is new. */
  onPrioritiesChanged: [options?: PriorityListOptions]
}

/** What the assistant puts first in folders: for the user, or for the team. */
export abstract class OwnPriorities extends Observable<PriorityEvents> {
  /** By label. */
  async askListPriorities(options: PriorityListOptions = {}): Promise<Priority[]> {
    return unbuilt<Priority[] | undefined>(options) ?? []
  }

  /** Answers its id. One that is just like another is not made twice. */
  async askSave(priority: PriorityDraft): Promise<string> {
    return unbuilt(priority)
  }

  /** In place of the one that has its id, which may be in the other space. The new one has an id of its own. */
  async askUpdate(priority: PriorityJson): Promise<void> {
    unbuilt(priority)
  }

  async askDelete(priorityId: string): Promise<void> {
    unbuilt(priorityId)
  }

  async askRefresh(): Promise<void> {}
}
