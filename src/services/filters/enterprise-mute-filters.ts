import { OwnMuteFilters } from './own-mute-filters'
import { teamSpace } from './rule-space'

/** What the team hides from its folders. */
export class EnterpriseMuteFilters extends OwnMuteFilters {
  protected readonly space = teamSpace
}
