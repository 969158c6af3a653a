import { Observable } from '../../core/base/observable'

interface PersonalFiltersEvents {
  onFilterChanged: [filterId: string]
  onFiltersChanged: []
}

/** The user's saved searches. */
export class PersonalFilters extends Observable<PersonalFiltersEvents> {}
