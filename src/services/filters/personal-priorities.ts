import { Observable } from '../../core/base/observable'

interface PersonalPrioritiesEvents {
  /** After a move the priority has another id. */
  onPriorityChanged: [priorityId: string, newPriorityId?: string]
  onPrioritiesChanged: [options?: object]
}

/** What the assistant puts first in the user's folders. */
export class PersonalPriorities extends Observable<PersonalPrioritiesEvents> {}
