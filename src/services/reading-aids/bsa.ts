import { Observable } from '../../core/base/observable'
import type { Sponsor } from '../../model/stream/stream-prompt'

interface BsaEvents {
  onBSALoaded: [sponsor: Sponsor | null]
}

/** The sponsored slot. It stays empty: nobody who uses this app is shown a sponsor. */
export class BSA extends Observable<BsaEvents> {
  async askBSASponsor(_streamId: string | undefined): Promise<void> {
    this.fire('onBSALoaded', null)
  }
}
