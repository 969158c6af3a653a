import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { MuteFilter, MuteFilterJson } from '../../model/library/mute-filter'

interface MuteFilterEvents {
  onMuteFilterChanged: [muteFilterId: string]
  onMuteFiltersChanged: []
}

export interface MuteFilterListOptions {
  /** Asks the cloud again. */
  forceRefresh?: boolean
}

/** What hides articles from folders: of the user, or of the team. */
export abstract class OwnMuteFilters extends Observable<MuteFilterEvents> {
  async askListFilters(options: MuteFilterListOptions = {}): Promise<MuteFilter[]> {
    return unbuilt<MuteFilter[] | undefined>(options) ?? []
  }

  /** Those that apply to a folder. */
  async askListFiltersForFeed(streamId: string): Promise<MuteFilter[]> {
    return unbuilt<MuteFilter[] | undefined>(streamId) ?? []
  }

  /** Fails when there is none. A changed filter is also found by its old id. */
  async askMetadata(muteFilterId: string): Promise<MuteFilter> {
    return unbuilt(muteFilterId)
  }

  /** In place of the one that hides the same from the same folder, if there is one. */
  async askSave(filter: MuteFilterJson): Promise<void> {
    unbuilt(filter)
  }

  /** In place of the one that has its id. It may have another folder now, also in the other space. */
  async askUpdate(filter: MuteFilterJson & { id: string }): Promise<void> {
    unbuilt(filter)
  }

  async askDelete(muteFilterId: string): Promise<void> {
    unbuilt(muteFilterId)
  }

  async askRefresh(): Promise<void> {}
}
