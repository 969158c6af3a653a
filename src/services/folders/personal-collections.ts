import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection } from '../../model/library/collection'

/** The user's own folders. */
export class PersonalCollections extends Observable {
  async askListRankedCollections(): Promise<Collection[] | undefined> {
    return unbuilt()
  }
}
