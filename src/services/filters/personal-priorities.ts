import { Observable } from '../../core/base/observable'

/** What the assistant puts first in the user's folders. */
export class PersonalPriorities extends Observable {}
