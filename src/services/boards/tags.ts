import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Tag, TagJson } from '../../model/library/tag'
import type { ListPosition } from '../folders/leftnav'

interface TagsEvents {
  /** Told as soon as the new board is there, which has another id than the old one. */
  onBoardMovedToTeam: [tag: TagJson, position?: ListPosition]
}

/** Personal and team boards seen as one. */
export class Tags extends Observable<TagsEvents> {
  async askLookupTag(tagId: string): Promise<Tag | undefined> {
    return unbuilt(tagId)
  }

  /** Every board by its id, also those of the team that the user doesn't follow. */
  async askBoardsIndex(): Promise<Record<string, Tag>> {
    return unbuilt() ?? {}
  }

  /** What every board is called, by its stream id. */
  async askLabelsIndex(): Promise<Record<string, string>> {
    return unbuilt() ?? {}
  }

  /** With the articles on it. */
  async askMoveTagToTeam(tag: Tag, position?: ListPosition): Promise<TagJson> {
    return unbuilt(tag, position)
  }
}
