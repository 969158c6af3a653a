import { Observable } from '../../core/base/observable'

interface EnterpriseFiltersEvents {
  onFilterChanged: [filterId: string]
  onFiltersChanged: []
}

/** Saved searches of the team. */
export class EnterpriseFilters extends Observable<EnterpriseFiltersEvents> {}
