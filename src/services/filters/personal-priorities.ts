import { OwnPriorities } from './own-priorities'
import { personalSpace } from './rule-space'

/** What the assistant puts first in the user's folders. */
export class PersonalPriorities extends OwnPriorities {
  protected readonly space = personalSpace
}
