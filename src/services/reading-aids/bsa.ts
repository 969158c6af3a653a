import { Observable } from '../../core/base/observable'

interface BsaEvents {
  onBSALoaded: [sponsor: null]
}

/** The sponsored slot. */
export class Bsa extends Observable<BsaEvents> {}
