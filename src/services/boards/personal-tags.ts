import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Tag } from '../../model/library/tag'

/** The user's own boards. */
export class PersonalTags extends Observable {
  async askListRankedTags(): Promise<Tag[] | undefined> {
    return unbuilt()
  }
}
