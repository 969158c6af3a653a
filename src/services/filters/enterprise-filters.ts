import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Filter } from '../../model/library/filter'

interface EnterpriseFiltersEvents {
  onFilterChanged: [filterId: string]
  onFiltersChanged: []
}

/** Saved searches of the team. */
export class EnterpriseFilters extends Observable<EnterpriseFiltersEvents> {
  async askFilterInfo(filterId: string): Promise<Filter> {
    return unbuilt(filterId)
  }
}
