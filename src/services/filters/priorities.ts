import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Priority } from '../../model/library/priority'
import type { PriorityListOptions } from './own-priorities'

export interface StreamPriorities {
  priorities: Priority[]
  /** Those that watch all folders. */
  globalPriorities: Priority[]
}

interface PrioritiesEvents {
  onPrioritiesOrderChanged: []
}

/** Personal and team priorities seen as one. */
export class Priorities extends Observable<PrioritiesEvents> {
  /** By label. */
  async askListPriorities(options: PriorityListOptions = {}): Promise<Priority[]> {
    return unbuilt<Priority[] | undefined>(options) ?? []
  }

  async askPriority(priorityId: string): Promise<Priority | undefined> {
    return unbuilt(priorityId)
  }

  askMetadata(priorityId: string): Promise<Priority | undefined> {
    return this.askPriority(priorityId)
  }

  /** Only folders have priorities. */
  canBePrioritized(streamId: string | undefined): boolean {
    return unbuilt(streamId) ?? false
  }

  async askListStreamPriorities(
    streamId: string,
    options: PriorityListOptions = {},
  ): Promise<StreamPriorities> {
    return (
      unbuilt<StreamPriorities | undefined>(streamId, options) ?? { priorities: [], globalPriorities: [] }
    )
  }

  /** How many there are. */
  async askHasPriorities(streamId: string): Promise<number> {
    return unbuilt(streamId) ?? 0
  }

  /** Without a stream: whether the account has any. */
  async askHasPrioritiesAccess(streamId?: string): Promise<boolean> {
    return unbuilt(streamId) ?? false
  }

  /** Those of the left navigation, in the user's order. */
  async askListRankedPriorities(): Promise<Priority[]> {
    return unbuilt<Priority[] | undefined>() ?? []
  }

  /** From one folder to another, which may be in the other space. */
  async askMovePriorities(fromCollectionId: string, toCollectionId: string): Promise<void> {
    unbuilt(fromCollectionId, toCollectionId)
  }
}
