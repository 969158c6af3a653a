import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { CollectionJson } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'

/** A public folder. */
export interface LibraryCollection extends CollectionJson {
  feeds: Feed[]
}

export interface Library {
  collections: LibraryCollection[]
}

/** Public collections of sources. */
export class Libraries extends Observable {
  async askLibrary(libraryId: string): Promise<Library> {
    return unbuilt(libraryId)
  }

  /** From then on everybody may look at the folder. */
  async askShareCollection(collectionId: string): Promise<void> {
    unbuilt(collectionId)
  }

  /** The cover of the user's own library. */
  async askUpdateProfile(cover: object): Promise<void> {
    unbuilt(cover)
  }
}
