import { Observable } from '../../core/base/observable'

interface InstapaperEvents {
  onInstapaperAdded: [entryId: string]
}

/** Articles saved to Instapaper. */
export class Instapaper extends Observable<InstapaperEvents> {}
