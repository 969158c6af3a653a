import { Observable } from '../../core/base/observable'

interface CoachmarksEvents {
  /** By the handle of its target; null while coachmarks are switched off. */
  onActiveCoachmarkChanged: [handle: unknown]
  onCoachmarksReset: []
  onCloseCoachmarkPopovers: []
}

/** Which hints were shown, and which may show now. */
export class Coachmarks extends Observable<CoachmarksEvents> {}
