import { OwnFilters } from './own-filters'
import { teamSpace } from './rule-space'

/** Saved searches of the team. */
export class EnterpriseFilters extends OwnFilters {
  protected readonly space = teamSpace
}
