import { OwnPriorities } from './own-priorities'

/** What the assistant puts first in the user's folders. */
export class PersonalPriorities extends OwnPriorities {}
