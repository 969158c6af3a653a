import { OwnPriorities } from './own-priorities'
import { teamSpace } from './rule-space'

/** What the assistant puts first in the team's folders. */
export class EnterprisePriorities extends OwnPriorities {
  protected readonly space = teamSpace
}
