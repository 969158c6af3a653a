import { Observable } from '../../core/base/observable'

interface PrioritiesEvents {
  onPrioritiesOrderChanged: []
}

/** Personal and team priorities seen as one. */
export class Priorities extends Observable<PrioritiesEvents> {}
