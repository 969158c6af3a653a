import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Tag, TagDraft } from '../../model/library/tag'
import type { TagEvents } from './tag-events'

interface ListOptions {
  /** Without Read later, which else comes first. */
  excludeGlobal?: boolean
  ignoreCache?: boolean
}

/** The user's own boards. */
export class PersonalTags extends Observable<TagEvents> {
  async askListTags(options: ListOptions = {}): Promise<Tag[]> {
    return unbuilt(options) ?? []
  }

  /** In the user's order. */
  async askListRankedTags(): Promise<Tag[]> {
    return unbuilt() ?? []
  }

  /** Also boards that the app makes up itself, such as all of them together. */
  async askLookupTag(tagId: string, options: ListOptions = {}): Promise<Tag | undefined> {
    return unbuilt(tagId, options)
  }

  askMetadata(tagId: string): Promise<Tag | undefined> {
    return this.askLookupTag(tagId)
  }

  /** Answers its id. A new board whose name is taken gets a number behind it. */
  async askSave(tag: TagDraft): Promise<string> {
    return unbuilt(tag)
  }

  async askSaveCoverImage(tagId: string, image: File): Promise<void> {
    unbuilt(tagId, image)
  }

  async askDeleteTag(tagId: string): Promise<true> {
    return unbuilt(tagId)
  }
}
