import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection } from '../../model/library/collection'

/** Folders of the team. */
export class EnterpriseCollections extends Observable {
  async askListRankedSubscribedCollections(): Promise<Collection[] | undefined> {
    return unbuilt()
  }
}
