import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { MuteFilter } from '../../model/library/mute-filter'
import type { MuteFilterListOptions } from './own-mute-filters'

export interface StreamMuteFilters {
  muteFilters: MuteFilter[]
  /** Those that apply to all folders. */
  globalMuteFilters: MuteFilter[]
}

/** Personal and team mute filters seen as one. */
export class MuteFilters extends Observable {
  async askListStreamMuteFilters(
    streamId: string,
    options: MuteFilterListOptions = {},
  ): Promise<StreamMuteFilters> {
    return (
      unbuilt<StreamMuteFilters | undefined>(streamId, options) ?? { muteFilters: [], globalMuteFilters: [] }
    )
  }

  /** From one folder to another, which may be in the other space. */
  async askMoveMuteFilters(fromCollectionId: string, toCollectionId: string): Promise<void> {
    unbuilt(fromCollectionId, toCollectionId)
  }
}
