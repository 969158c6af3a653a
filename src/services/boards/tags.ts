import { holdAccount } from '../../core/base/in-order'
import { Observable } from '../../core/base/observable'
import type { DropPosition } from '../../model/leftnav/reorder'
import type { Tag, TagJson } from '../../model/library/tag'
import { getAllTagId, getEnterpriseAllTagId } from '../../model/stream/stream-id'
import { begunMoves } from '../begun-moves'
import { listEntryIds } from '../list-entry-ids'

interface TagsEvents {
  /** Fired as soon as the new board exists, which has another id than the old one. */
  onBoardMovedToTeam: [tag: TagJson, position?: DropPosition]
}

/** Personal and team boards together. */
export class Tags extends Observable<TagsEvents> {
  async askLookupTag(tagId: string): Promise<Tag | undefined> {
    // The team's service would treat the stream of all personal boards as the team's.
    const isOwn = tagId === getAllTagId()
    const teamTag = isOwn ? undefined : await corvane.service('enterprisetags').askLookupTag(tagId)
    return teamTag ?? corvane.service('personaltags').askLookupTag(tagId)
  }

  /** All boards by id, including team boards that the user doesn't follow. */
  async askBoardsIndex(): Promise<Record<string, Tag>> {
    const boards = await Promise.all([
      corvane.service('personaltags').askListTags(),
      corvane.service('enterprisetags').askListTags(),
    ])
    return Object.fromEntries(boards.flat().map((tag) => [tag.id, tag]))
  }

  /** The labels of all boards by stream id. */
  async askLabelsIndex(): Promise<Record<string, string>> {
    const labels = Object.values(await this.askBoardsIndex()).map(({ id, label }) => [id, label])
    const globalLabels = [
      [getEnterpriseAllTagId(), 'All Team Boards'],
      [getAllTagId(), 'All Personal Boards'],
    ]
    return Object.fromEntries([...labels, ...globalLabels.filter(([id]) => id)])
  }

  /** Moves the board with its articles. A second attempt continues where the first one has failed. */
  async askMoveTagToTeam(tag: Tag, position?: DropPosition): Promise<TagJson> {
    const { id } = tag
    const [own, team] = [corvane.service('personaltags'), corvane.service('enterprisetags')]
    const checkAccount = holdAccount()
    // Another device may have changed the boards.
    await Promise.all([own.askRefresh(), team.askRefresh()])
    const old = await own.askLookupTag(id)
    const { label } = old ?? tag
    const findNamesake = async () => (await team.askListTags()).find((other) => other.label === label)
    const namesake = await findNamesake()
    checkAccount()
    const copy = begunMoves.has(id) ? namesake : undefined
    if (!old && !copy) throw new Error(`Board not found. id=${id}`)
    if (!namesake) begunMoves.add(id)
    const askSave = () => team.askSave({ ...old, label, id: undefined, importTag: id })
    const moved = copy ?? (await begunMoves.askCopy(id, askSave, findNamesake))
    if (copy) {
      if (old) await saveMissing(id, copy.id)
      await team.askSubscribeTag(copy.id)
    }
    this.fire('onBoardMovedToTeam', moved, position)

    try {
      await own.askDeleteTag(id)
    } catch (error) {
      // Maybe the board was deleted, and only the answer was lost.
      if (await own.askLookupTag(id)) throw error
    }
    begunMoves.delete(id)
    corvane.service('preferences').replaceId(id, moved.id)
    return moved
  }
}

/** Adds articles that were saved to the old board after the copy was made. */
async function saveMissing(fromTagId: string, toTagId: string) {
  const [saved, copied] = await Promise.all(
    [fromTagId, toTagId].map((id) => listEntryIds(id, { unreadOnly: false })),
  )
  const entryIds = saved?.filter((id) => !copied?.includes(id))
  if (!entryIds?.length) return
  const url = `!{cloud}/v3/tags/${encodeURIComponent(toTagId)}?ignoreDuplicates=true`
  await corvane.service('net').PUT(url, { entryIds, ignoreDuplicates: true })
}
