import { askWithin } from '../../core/base/ask-within'
import { getList, postForList } from '../../core/base/http'
import { holdAccount, inOrder } from '../../core/base/in-order'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import type { ChangeStatus } from '../../model/ai/priority-status'
import { needed, readRecordOf, readText, readWord } from '../../model/field-readers'
import { readPriority } from '../../model/library/library-fields'
import { normalizePriorities } from '../../model/library/normalize-rules'
import type { Priority, PriorityJson } from '../../model/library/priority'
import { classifyStreamId } from '../../model/stream/stream-id'
import type { RuleSpace } from './rule-space'

export interface PriorityListOptions {
  /** Ignores the cached list. */
  forceRefresh?: boolean
  /** Leaves out the labels of the folders, so that the folders need not be loaded. */
  skipStreamLabel?: boolean
}

/** A new priority has no id yet. */
export type PriorityDraft = Omit<PriorityJson, 'id'> & { id?: string }

interface PriorityEvents {
  /** A priority gets another id when it is moved. */
  onPriorityChanged: [priorityId: string, newPriorityId?: string]
  /** Has the options of the call that has loaded the list again. */
  onPrioritiesChanged: [options?: PriorityListOptions]
}

interface SavedRule {
  id: string
  status?: ChangeStatus
}

const readSavedRule = readRecordOf<SavedRule>({ id: needed(readText), status: readWord })

const COUNTS_PATIENCE = 2000

/** New ids by old id: a priority gets another id when it is updated. */
const updatedIds = new Map<string, string>()

/** Priorities, either the user's or the team's: rules for articles that come first in folders. */
export abstract class OwnPriorities extends Observable<PriorityEvents> {
  protected abstract readonly space: RuleSpace
  private readonly answers = new KeptAnswers<{ priorities: PriorityJson[] }>(() =>
    this.fire('onPrioritiesChanged'),
  )

  async askRefresh(): Promise<void> {
    this.answers.clear()
  }

  /** Sorted by label. */
  async askListPriorities(options: PriorityListOptions = {}): Promise<Priority[]> {
    if (!this.space.isOpen()) return []
    if (options.forceRefresh) this.answers.clear()
    const answer = await this.answers.ask('priorities', () => getList(this.getUrl(), readPriority))
    // Completes the priorities again, because folders may have been renamed.
    const priorities = await normalizePriorities([...answer], options)
    if (options.forceRefresh) this.fire('onPrioritiesChanged', options)
    return priorities
  }

  /** Returns the id of the priority. If an equal one exists, the cloud returns the id of that. */
  async askSave(priority: PriorityDraft): Promise<string> {
    if (!priority.layers) throw new Error('Missing required property `layers`.')
    const savedId = await this.save(priority)
    this.fire('onPrioritiesChanged')
    if (priority.id) this.fire('onPriorityChanged', priority.id)
    return savedId
  }

  /** Replaces the priority with this id, which may be in the other space. The new one gets another id. */
  async askUpdate({ id, ...priority }: PriorityJson): Promise<void> {
    if (!id || !priority.layers) throw new Error('Missing required properties: `id` and `layers`.')
    await inOrder(`update of priority:${id}`, async () => {
      // When a priority is changed twice in a row, the second call still has the old id.
      const currentId = findCurrentId(id)
      const newId = await this.save(priority)
      // The cloud returns the same id when nothing was changed.
      if (newId === currentId) return
      const owner = ownerOf(currentId)
      if (owner === this) {
        await this.delete(currentId)
        this.fire('onPriorityChanged', currentId, newId)
      } else await owner.askDelete(currentId)
      updatedIds.delete(newId)
      updatedIds.set(currentId, newId)
      corvane.service('preferences').replaceId(currentId, newId)
    })
    this.fire('onPrioritiesChanged')
  }

  /** Pauses or resumes the priority as it is now: another device may have changed it since the list was loaded. */
  async askSetActive(priorityId: string, active: boolean): Promise<void> {
    const checkAccount = holdAccount()
    const priorities = await this.askListPriorities({ forceRefresh: true, skipStreamLabel: true })
    checkAccount()
    const currentId = findCurrentId(priorityId)
    const priority = priorities.find(({ id }) => id === currentId)
    if (!priority) throw new Error(`Priority not found. id=${currentId}`)
    await this.askSave({ ...priority, active })
  }

  async askDelete(priorityId: string): Promise<void> {
    await this.delete(priorityId)
    this.fire('onPriorityChanged', priorityId)
    this.fire('onPrioritiesChanged')
  }

  private async save(priority: PriorityDraft): Promise<string> {
    const { id } = priority
    const checkAccount = holdAccount()
    const rules = await this.answers.change(id ? `priority:${id}` : 'new priority', () =>
      postForList(this.getUrl(), readSavedRule, priority, { once: !id }),
    )
    const saved = rules.find(({ status }) => status !== 'deleted')
    if (!saved) throw new Error('Failed to save the priority')
    // The left navigation only lists priorities that have an unread count.
    await askWithin(COUNTS_PATIENCE, corvane.service('reader').askRefreshUnreadCounts())
    checkAccount()
    return saved.id
  }

  private async delete(id: string) {
    await this.answers.change(`priority:${id}`, () =>
      corvane.service('net').DEL(`${this.getUrl()}/${encodeURIComponent(id)}?reset=true`),
    )
  }

  private getUrl() {
    return `${this.space.url}/priorities`
  }
}

function findCurrentId(id: string): string {
  const updatedId = updatedIds.get(id)
  return updatedId ? findCurrentId(updatedId) : id
}

/** The service for the priorities of a stream, or for the priority with this id: the user's or the team's. */
export function ownerOf(streamId: string): OwnPriorities {
  const { isEnterprise } = classifyStreamId(streamId)
  return corvane.service(isEnterprise ? 'enterprisepriorities' : 'personalpriorities')
}
