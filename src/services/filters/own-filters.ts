import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Filter } from '../../model/library/filter'

interface FilterEvents {
  onFilterChanged: [filterId: string]
  onFiltersChanged: []
}

/** Searches that older clients have saved: of the user, or of the team. */
export abstract class OwnFilters extends Observable<FilterEvents> {
  async askListFilters(): Promise<Filter[]> {
    return unbuilt<Filter[] | undefined>() ?? []
  }

  /** Those that search a folder. */
  async askListFiltersForFeed(streamId: string): Promise<Filter[]> {
    return unbuilt<Filter[] | undefined>(streamId) ?? []
  }

  /** Fails when there is none. */
  async askFilterInfo(filterId: string): Promise<Filter> {
    return unbuilt(filterId)
  }

  askMetadata(filterId: string): Promise<Filter> {
    return this.askFilterInfo(filterId)
  }

  async askDelete(filterId: string): Promise<void> {
    unbuilt(filterId)
  }

  async askRefresh(): Promise<void> {}
}
