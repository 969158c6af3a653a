import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Filter } from '../../model/library/filter'

interface PersonalFiltersEvents {
  onFilterChanged: [filterId: string]
  onFiltersChanged: []
}

/** The user's saved searches. */
export class PersonalFilters extends Observable<PersonalFiltersEvents> {
  async askFilterInfo(filterId: string): Promise<Filter> {
    return unbuilt(filterId)
  }
}
