import { OwnMuteFilters } from './own-mute-filters'
import { personalSpace } from './rule-space'

/** What the user hides from their folders. */
export class PersonalMuteFilters extends OwnMuteFilters {
  protected readonly space = personalSpace
}
