import { Observable } from '../../core/base/observable'
import type { Collection } from '../../model/library/collection'
import type { ListPosition } from './leftnav'

interface CollectionsEvents {
  onCollectionMovedToTeam: [collection: Collection, position?: ListPosition]
  onCollectionMovedToPersonal: [collection: Collection, position?: ListPosition]
}

/** Personal and team folders seen as one. */
export class Collections extends Observable<CollectionsEvents> {}
