import { Observable } from '../../core/base/observable'
import type { Tag } from '../../model/library/tag'
import type { ListPosition } from '../folders/leftnav'

interface TagsEvents {
  onBoardMovedToTeam: [tag: Tag, position?: ListPosition]
}

/** Personal and team boards seen as one. */
export class Tags extends Observable<TagsEvents> {}
