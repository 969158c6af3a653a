/*
 * Reads public libraries from the cloud and prepares the sources in their folders for use. Answers
 * are asked for through a store with the library's id as key, which askRefresh clears. The two
 * methods that write go straight to the cloud and leave that store as it is.
 */
import { getRecord } from '../../core/base/http'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { readListOf, readRecordOf } from '../../model/field-readers'
import type { CollectionJson } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import { readCollection } from '../../model/library/library-fields'
import { normalizeFeeds } from '../../model/library/normalize-feeds'

const readLibrary = readRecordOf({ collections: readListOf(readCollection) })

/** A public folder. */
export interface LibraryCollection extends CollectionJson {
  feeds: Feed[]
}

export interface Library {
  collections: LibraryCollection[]
}

/** Public collections of sources. */
export class Libraries extends Observable {
  private readonly answers = new KeptAnswers<Record<string, Library>>()

  async askRefresh(): Promise<void> {
    this.answers.clear()
  }

  askLibrary(libraryId: string): Promise<Library> {
    return this.answers.ask(libraryId, async () => {
      const url = `!{cloud}/v3/library/${encodeURIComponent(libraryId)}`
      const library = await getRecord(url, readLibrary)
      // A library without a record or without collections gives an empty list. The folders are
      // prepared side by side, and one failure rejects the whole answer.
      const folders = (library?.collections ?? []).map(async (folder) => ({
        ...folder,
        feeds: await normalizeFeeds(folder.feeds),
      }))
      // The prepared folders must come after the spread, or the raw ones would replace them.
      // Promise.all keeps their order.
      return { ...library, collections: await Promise.all(folders) }
    })
  }

  /** Makes the folder public. */
  async askShareCollection(collectionId: string): Promise<void> {
    const url = `!{cloud}/v3/library/acl/${encodeURIComponent(collectionId)}/global.public`
    await corvane.service('net').PUT(url, { scope: 'view' })
  }

  /** Changes the cover of the user's own library. */
  async askUpdateProfile(cover: object): Promise<void> {
    await corvane.service('net').POST('!{cloud}/v3/library/cover', cover)
  }
}
