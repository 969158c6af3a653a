import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Tag } from '../../model/library/tag'
import type { ListPosition } from '../folders/leftnav'

interface TagsEvents {
  onBoardMovedToTeam: [tag: Tag, position?: ListPosition]
}

/** Personal and team boards seen as one. */
export class Tags extends Observable<TagsEvents> {
  /** What every board is called, by its stream id. */
  async askLabelsIndex(): Promise<Record<string, string>> {
    return unbuilt()
  }
}
