import { Observable } from '../../core/base/observable'

interface TransitionsEvents {
  onStreamTransitionsChanged: []
}

/** Which stream comes after this one. */
export class Transitions extends Observable<TransitionsEvents> {}
