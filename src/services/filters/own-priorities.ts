import { askWithin } from '../../core/base/ask-within'
import { getList, postForList } from '../../core/base/http'
import { holdAccount, inOrder } from '../../core/base/in-order'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import type { ChangeStatus } from '../../model/ai/priority-status'
import { normalizePriorities } from '../../model/library/normalize-rules'
import type { Priority, PriorityJson } from '../../model/library/priority'
import { classifyStreamId } from '../../model/stream/stream-id'
import type { RuleSpace } from './rule-space'

export interface PriorityListOptions {
  /** Asks the cloud again. */
  forceRefresh?: boolean
  /** Spares the question for the labels of the folders. */
  skipStreamLabel?: boolean
}

/** A new one has no id yet. */
export type PriorityDraft = Omit<PriorityJson, 'id'> & { id?: string }

interface PriorityEvents {
  /** After a move the priority has another id. */
  onPriorityChanged: [priorityId: string, newPriorityId?: string]
  /** With the options of whoever had the cloud asked again. */
  onPrioritiesChanged: [options?: PriorityListOptions]
}

interface SavedRule {
  id: string
  status: ChangeStatus
}

const COUNTS_PATIENCE = 2000

/** An update gives a priority another id: from which to which. */
const updatedIds = new Map<string, string>()

/** What the assistant puts first in folders: for the user, or for the team. */
export abstract class OwnPriorities extends Observable<PriorityEvents> {
  protected abstract readonly space: RuleSpace
  private readonly answers = new KeptAnswers<{ priorities: PriorityJson[] }>(() =>
    this.fire('onPrioritiesChanged'),
  )

  unload(): void {
    this.answers.clear()
  }

  async askRefresh(): Promise<void> {
    this.answers.clear()
  }

  /** By label. */
  async askListPriorities(options: PriorityListOptions = {}): Promise<Priority[]> {
    if (!this.space.isOpen()) return []
    if (options.forceRefresh) this.answers.clear()
    const answer = await this.answers.ask('priorities', () => getList(this.getUrl()))
    // Folders may have other labels by now.
    const priorities = await normalizePriorities([...answer], options)
    if (options.forceRefresh) this.fire('onPrioritiesChanged', options)
    return priorities
  }

  /** Answers its id. One that is just like another is not made twice. */
  async askSave(priority: PriorityDraft): Promise<string> {
    if (!priority.layers) throw new Error('Missing required property `layers`.')
    const savedId = await this.save(priority)
    this.fire('onPrioritiesChanged')
    if (priority.id) this.fire('onPriorityChanged', priority.id)
    return savedId
  }

  /** In place of the one that has its id, which may be in the other space. The new one has an id of its own. */
  async askUpdate({ id, ...priority }: PriorityJson): Promise<void> {
    if (!id || !priority.layers) throw new Error('Missing required properties: `id` and `layers`.')
    await inOrder(`update of priority:${id}`, async () => {
      // Whoever changes it twice in a row knows only its first id.
      const currentId = findCurrentId(id)
      const newId = await this.save(priority)
      // An unchanged one is its own duplicate.
      if (newId === currentId) return
      const owner = ownerOf(currentId)
      if (owner === this) {
        await this.delete(currentId)
        this.fire('onPriorityChanged', currentId, newId)
      } else await owner.askDelete(currentId)
      updatedIds.delete(newId)
      updatedIds.set(currentId, newId)
    })
    this.fire('onPrioritiesChanged')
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
      postForList<SavedRule>(this.getUrl(), priority, { once: !id }),
    )
    const saved = rules.find(({ status }) => status !== 'deleted')
    if (!saved) throw new Error(`Failed to save ${priority.label}`)
    // The left navigation lists only what is counted.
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

/** Where the priorities of a stream are kept, and where a priority is, by its own id. */
export function ownerOf(streamId: string): OwnPriorities {
  const { isEnterprise } = classifyStreamId(streamId)
  return corvane.service(isEnterprise ? 'enterprisepriorities' : 'personalpriorities')
}
