import { HttpError } from '../../core/base/http'
import { inOrder } from '../../core/base/in-order'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryTag } from '../../model/entry/entry-json'
import { shareToRedef } from '../../model/share/share-to-redef'
import { buildReadLaterTagId } from '../../model/stream/stream-id'
import { trimTitleSuffix } from '../../model/stream/stream-source'
import { StreamPages } from './stream-pages'

interface SaveOptions {
  /** The stream in which the articles were found. */
  contextStream?: string
  /** Saves the articles even if the board holds copies of them. */
  ignoreDuplicates?: boolean
}

const TAGS = '!{cloud}/v3/tags'

/** Boards and Read later. */
export class SavedEntries extends StreamPages {
  /** Returns the article if the board already holds a copy of it. In that case, nothing was saved. */
  askTagEntries(
    entryIds: string[],
    board: EntryTag,
    options: SaveOptions = {},
  ): Promise<{ duplicateEntry?: JSONEntry }> {
    return inOrder(placesOn(board.id, entryIds), async () => {
      if (entryIds.length === 1 && !this.lookupEntry(entryIds[0])) throw new Error('Entry not found')
      const entries = this.findEntries(entryIds)
      const added = entries.filter((entry) => !entry.includesTag(board.id))
      this.tagLocally(entries, {
        ...board,
        actionTimestamp: Date.now(),
        addedBy: corvane.getUserId(),
        addedByUser: corvane.service('profile').getUserInfo(),
      })
      try {
        await this.changes.during(entryIds, () => putOnBoard(entryIds, board.id, options))
      } catch (error) {
        this.untagLocally(added, board.id)
        if (!(error instanceof HttpError && error.errorCode === 409)) throw error
        if (entryIds.length === 1) return { duplicateEntry: entries[0] }
        throw new Error('A duplicate of at least one article is already saved in this board', {
          cause: error,
        })
      }
      this.fire('onNewTagDiscovered', entryIds)
      return {}
    })
  }

  askUntagEntry(entryId: string, board: EntryTag): Promise<void> {
    return inOrder(placesOn(board.id, [entryId]), async () => {
      const entry = this.lookupEntry(entryId)
      if (!entry) throw new Error('Entry not found')
      const tag = entry.findTag(board.id)
      if (!tag) throw new Error('Entry does not have this tag')
      this.untagLocally([entry], board.id)
      try {
        await this.changes.during([entryId], () => takeOffBoard([entryId], board.id))
      } catch (error) {
        this.tagLocally([entry], tag)
        throw error
      }
      this.refreshCounts()
    })
  }

  /** The articles stay on the board until the cloud has removed them. */
  askUntagEntries(entryIds: string[], board: EntryTag): Promise<void> {
    return inOrder(placesOn(board.id, entryIds), async () => {
      const entries = this.findEntries(entryIds)
      await this.changes.during(entryIds, () => takeOffBoard(entryIds, board.id))
      this.untagLocally(entries, board.id)
      this.refreshCounts()
    })
  }

  /** Adds the article to Read later or removes it, once the cloud has done so. */
  askToggleEntryQuicklisted(entryId: string): Promise<void> {
    const id = buildReadLaterTagId()
    return inOrder(placesOn(id, [entryId]), async () => {
      const entry = this.lookupEntry(entryId)
      if (!entry) return
      const isQuicklisted = !entry.isQuicklisted()
      await this.changes.during([entryId], () =>
        isQuicklisted ? putOnBoard([entryId], id) : takeOffBoard([entryId], id),
      )
      entry.setQuicklisted(isQuicklisted)
      this.fire('onEntryQuicklistStatusChanged', entryId, isQuicklisted)
      this.announceTags(isQuicklisted ? 'onEntriesTagged' : 'onEntriesUntagged', [entry], id)
      this.refreshCounts()
      if (isQuicklisted) void shareToRedef(entry)
    })
  }

  private findEntries(entryIds: string[]): JSONEntry[] {
    const entries = entryIds.flatMap((id) => this.lookupEntry(id) ?? [])
    if (entries.length < entryIds.length) corvane.service('toast').showMessage('Some entries not found')
    return entries
  }

  private tagLocally(entries: JSONEntry[], tag: EntryTag) {
    for (const entry of entries) entry.addTag(tag)
    this.announceTags('onEntriesTagged', entries, tag.id)
  }

  private untagLocally(entries: JSONEntry[], boardId: string) {
    for (const entry of entries) entry.removeTag(boardId)
    this.announceTags('onEntriesUntagged', entries, boardId)
  }

  private announceTags(
    event: 'onEntriesTagged' | 'onEntriesUntagged',
    entries: JSONEntry[],
    boardId: string,
  ) {
    const ids = entries.map(({ id }) => id)
    const [first, second] = ids
    if (!first) return
    this.fire(event, ids, boardId)
    if (second) this.fire('onEntriesTagsChanged', ids)
    else this.fire('onEntryTagsChanged', first)
  }
}

/** Subjects for `inOrder`: changes of the same article on the same board wait for each other. */
function placesOn(boardId: string, entryIds: string[]) {
  return entryIds.map((id) => `board:${boardId}:${id}`)
}

async function putOnBoard(
  entryIds: string[],
  boardId: string,
  { contextStream, ignoreDuplicates = false }: SaveOptions = {},
) {
  if (!corvane.getUserId()) return
  const url = `${TAGS}/${encodeURIComponent(boardId)}${ignoreDuplicates ? '?ignoreDuplicates=true' : ''}`
  const streamId = trimTitleSuffix(contextStream)
  await corvane.service('net').PUT(url, { entryIds, streamId, ignoreDuplicates })
}

async function takeOffBoard(entryIds: string[], boardId: string) {
  if (!corvane.getUserId()) return
  const ids = encodeURIComponent(entryIds.join())
  await corvane.service('net').DEL(`${TAGS}/${encodeURIComponent(boardId)}/${ids}`)
}
