import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'

interface InstapaperEvents {
  onInstapaperAdded: [entryId: string]
}

/** Articles saved to Instapaper. */
export class Instapaper extends Observable<InstapaperEvents> {
  async askAdd(entryId: string): Promise<void> {
    unbuilt(entryId)
  }

  async askBookmarkUrl(entryId: string): Promise<string | undefined> {
    return unbuilt(entryId)
  }
}
