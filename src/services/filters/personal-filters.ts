import { OwnFilters } from './own-filters'
import { personalSpace } from './rule-space'

/** Saved searches of the user. */
export class PersonalFilters extends OwnFilters {
  protected readonly space = personalSpace
}
