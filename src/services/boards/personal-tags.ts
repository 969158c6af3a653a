import { hear } from '../../core/base/hear'
import { deleteIfThere, getList, postForList } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { readTag } from '../../model/library/library-fields'
import { normalizeTags } from '../../model/library/normalize-tags'
import type { Tag, TagDraft } from '../../model/library/tag'
import type { TagEvents } from './tag-events'
import { buildGlobalTag, rankTags } from './tag-lists'

interface ListOptions {
  /** Leaves out Read later, which otherwise comes first. */
  excludeGlobal?: boolean
  ignoreCache?: boolean
}

const BOARDS = '!{cloud}/v3/boards'

const GLOBAL_LABELS = {
  isAllTag: 'All',
  isAnnotated: 'Annotated',
  isRecentlyRead: 'Recently read',
  isReadLater: 'Read later',
  isUnsaved: 'Unsaved',
}

export class PersonalTags extends Observable<TagEvents> {
  private readonly answers = new KeptAnswers<{ tags: Tag[] }>(() => this.fire('onTagsChanged'))
  private stops: (() => void)[] = []

  load(): void {
    this.stops = [
      hear('reader', { onNewTagDiscovered: this.onNewTagDiscovered }),
      hear('preferences', {
        onPreferenceChanged: (name) => {
          if (name === 'personalTagsOrderingId') this.fire('onBoardsOrderChanged')
        },
      }),
    ]
  }

  unload(): void {
    for (const stop of this.stops) stop()
  }

  async askRefresh(): Promise<void> {
    this.answers.clear()
  }

  async askListTags({ excludeGlobal = false, ignoreCache = false }: ListOptions = {}): Promise<Tag[]> {
    if (!corvane.getUserId()) return []
    if (ignoreCache) this.answers.forget('tags')
    // Sorts the boards again each time, because the order depends on the current time.
    const tags = await normalizeTags(await this.answers.ask('tags', fetchTags))
    const globalTag = excludeGlobal ? undefined : tags.findLast(isGlobal)
    const own = tags.filter((tag) => !isGlobal(tag))
    return globalTag ? [globalTag, ...own] : own
  }

  /** Sorted in the user's order. */
  async askListRankedTags(): Promise<Tag[]> {
    return rankTags(await this.askListTags(), 'personalTagsOrderingId')
  }

  /** Also finds boards that only exist in the app, such as the one for all boards. */
  async askLookupTag(tagId: string, options: ListOptions = {}): Promise<Tag | undefined> {
    if (!tagId) throw new Error('tagId is required')
    return (
      buildGlobalTag(tagId, GLOBAL_LABELS) ?? (await this.askListTags(options)).find(({ id }) => id === tagId)
    )
  }

  askMetadata(tagId: string): Promise<Tag | undefined> {
    return this.askLookupTag(tagId)
  }

  /** Returns the id of the board. If the name of a new board is taken, a number is added to it. */
  async askSave(tag: TagDraft): Promise<string> {
    if (!tag.label) throw new Error('The label is required.')
    const { id, ...fields } = tag
    // The notes of a team's members must not become public.
    const hidden =
      tag.isPublic && corvane.hasBusinessAccess() ? { showHighlights: false, showNotes: false } : {}
    const checkAccount = holdAccount()
    const [saved] = await this.answers.change(id ? `board:${id}` : 'new board', async () => {
      const label = id ? tag.label : await this.askFreeLabel(tag.label)
      checkAccount()
      return postForList(boardUrl(id), readTag, { ...fields, ...hidden, label }, { once: !id })
    })
    const savedId = id ?? saved?.id
    if (!savedId) throw new Error('Failed to save the board')
    this.fire('onTagChanged', id)
    this.fire('onTagsChanged')
    corvane.service('preferences').setPreference('lastBoardPref', savedId)
    return savedId
  }

  async askSaveCoverImage(tagId: string, image: File): Promise<void> {
    const form = new FormData()
    form.set('cover', image)
    await this.answers.change(`board:${tagId}`, () => corvane.service('net').POST(boardUrl(tagId), form))
    this.tellChanged(tagId)
  }

  async askDeleteTag(tagId: string): Promise<true> {
    await this.answers.change(`board:${tagId}`, () =>
      deleteIfThere(`!{cloud}/v3/tags/${encodeURIComponent(tagId)}`),
    )
    this.tellChanged(tagId)
    return true
  }

  /** An article was saved to a board that may be missing from the list. */
  private readonly onNewTagDiscovered = () => {
    this.answers.clear()
    this.fire('onTagsChanged')
  }

  private async askFreeLabel(label: string): Promise<string> {
    const taken = new Set((await this.askListTags({ excludeGlobal: true })).map((tag) => tag.label))
    let free = label
    for (let number = 2; taken.has(free); number++) free = `${label} ${number}`
    return free
  }

  private tellChanged(tagId: string) {
    this.fire('onTagChanged', tagId)
    this.fire('onTagsChanged')
  }
}

async function fetchTags(): Promise<Tag[]> {
  return normalizeTags(await getList(BOARDS, readTag))
}

/** Without an id, it is the address for creating a board. */
function boardUrl(id = ''): string {
  return `${BOARDS}/${encodeURIComponent(id)}`
}

function isGlobal({ id }: Tag): boolean {
  return id.includes('global.')
}
