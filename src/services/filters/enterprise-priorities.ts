import { Observable } from '../../core/base/observable'

interface EnterprisePrioritiesEvents {
  /** After a move the priority has another id. */
  onPriorityChanged: [priorityId: string, newPriorityId?: string]
  onPrioritiesChanged: [options?: object]
}

/** What the assistant puts first in the team's folders. */
export class EnterprisePriorities extends Observable<EnterprisePrioritiesEvents> {}
