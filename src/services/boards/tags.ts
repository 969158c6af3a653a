import { Observable } from '../../core/base/observable'
import type { DropPosition } from '../../model/leftnav/reorder'
import type { Tag, TagJson } from '../../model/library/tag'
import { getAllTagId, getEnterpriseAllTagId } from '../../model/stream/stream-id'

interface TagsEvents {
  /** Told as soon as the new board is there, which has another id than the old one. */
  onBoardMovedToTeam: [tag: TagJson, position?: DropPosition]
}

/** Personal and team boards seen as one. */
export class Tags extends Observable<TagsEvents> {
  async askLookupTag(tagId: string): Promise<Tag | undefined> {
    // The team's service takes every stream of all boards for the team's.
    const isOwn = tagId === getAllTagId()
    const teamTag = isOwn ? undefined : await corvane.service('enterprisetags').askLookupTag(tagId)
    return teamTag ?? corvane.service('personaltags').askLookupTag(tagId)
  }

  /** Every board by its id, also those of the team that the user doesn't follow. */
  async askBoardsIndex(): Promise<Record<string, Tag>> {
    const boards = await Promise.all([
      corvane.service('personaltags').askListTags(),
      corvane.service('enterprisetags').askListTags(),
    ])
    return Object.fromEntries(boards.flat().map((tag) => [tag.id, tag]))
  }

  /** What every board is called, by its stream id. */
  async askLabelsIndex(): Promise<Record<string, string>> {
    const labels = Object.values(await this.askBoardsIndex()).map(({ id, label }) => [id, label])
    const globalLabels = [
      [getEnterpriseAllTagId(), 'All Team Boards'],
      [getAllTagId(), 'All Personal Boards'],
    ]
    return Object.fromEntries([...labels, ...globalLabels.filter(([id]) => id)])
  }

  /** With the articles on it. */
  async askMoveTagToTeam(tag: Tag, position?: DropPosition): Promise<TagJson> {
    const copy = { ...tag, id: undefined, importTag: tag.id }
    const moved = await corvane.service('enterprisetags').askSave(copy)
    this.fire('onBoardMovedToTeam', moved, position)
    await corvane.service('personaltags').askDeleteTag(tag.id)
    return moved
  }
}
