import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Tag } from '../../model/library/tag'

interface PersonalTagsEvents {
  /** A new board has no id yet. */
  onTagChanged: [tagId?: string]
  onTagsChanged: []
  onBoardsOrderChanged: []
}

/** The user's own boards. */
export class PersonalTags extends Observable<PersonalTagsEvents> {
  async askListRankedTags(): Promise<Tag[] | undefined> {
    return unbuilt()
  }

  /** Also boards that the app makes up itself, such as all of them together. */
  async askLookupTag(tagId: string): Promise<Tag | undefined> {
    return unbuilt(tagId)
  }
}
