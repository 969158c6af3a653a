import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'

/** Personal and team mute filters seen as one. */
export class MuteFilters extends Observable {
  /** From one folder to another, which may be in the other space. */
  async askMoveMuteFilters(fromCollectionId: string, toCollectionId: string): Promise<void> {
    unbuilt(fromCollectionId, toCollectionId)
  }
}
