import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import type { Tag } from '../../model/library/tag'

interface TransitionsEvents {
  onStreamTransitionsChanged: []
}

export type StreamRecord = Collection | Feed | Tag

/** Which stream comes before and after another: the nearest that has unread articles. */
export class Transitions extends Observable<TransitionsEvents> {
  async askSuggestNextStream(streamId?: string): Promise<StreamRecord | undefined> {
    return unbuilt(streamId)
  }

  async askSuggestPreviousStream(streamId?: string): Promise<StreamRecord | undefined> {
    return unbuilt(streamId)
  }
}
