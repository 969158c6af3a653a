import { getList } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { readMuteFilter } from '../../model/library/library-fields'
import {
  formatMuteFilterId,
  type MuteFilter,
  type MuteFilterJson,
  parseMuteFilterId,
} from '../../model/library/mute-filter'
import { normalizeMuteFilters } from '../../model/library/normalize-rules'
import { classifyStreamId, getAllStreamsId } from '../../model/stream/stream-id'
import type { RuleSpace } from './rule-space'

interface MuteFilterEvents {
  onMuteFilterChanged: [muteFilterId: string]
  onMuteFiltersChanged: []
}

export interface MuteFilterListOptions {
  /** Ignores the cached list. */
  forceRefresh?: boolean
}

/** Mute filters, either the user's or the team's. The cloud identifies each by its folder and its term. */
export abstract class OwnMuteFilters extends Observable<MuteFilterEvents> {
  protected abstract readonly space: RuleSpace
  private readonly answers = new KeptAnswers<{ filters: MuteFilterJson[] }>(() => {
    // Lists of articles start over at this event, so it isn't fired without a connection.
    this.askListFilters().then(
      () => this.fire('onMuteFiltersChanged'),
      () => {},
    )
  })
  /** New ids by old id: a filter gets another id when its folder or its term changes. */
  private updatedIds = new Map<string, string>()

  unload(): void {
    this.updatedIds = new Map()
  }

  async askRefresh(): Promise<void> {
    this.answers.clear()
    this.updatedIds = new Map()
  }

  async askListFilters({ forceRefresh = false }: MuteFilterListOptions = {}): Promise<MuteFilter[]> {
    if (!this.space.isOpen()) return []
    if (forceRefresh) this.answers.clear()
    const filters = await this.answers.ask('filters', () => getList(this.getUrl(), readMuteFilter))
    // Completes the filters again, because folders may have been renamed.
    return normalizeMuteFilters(filters)
  }

  /** The mute filters that apply to a folder. */
  async askListFiltersForFeed(streamId: string, options?: MuteFilterListOptions): Promise<MuteFilter[]> {
    const filters = await this.askListFilters(options)
    if (this.space.isWhole(streamId)) return filters
    return filters.filter(
      ({ streamId: id }) => id === streamId || id === getAllStreamsId() || classifyStreamId(id).isAll,
    )
  }

  /** Fails when the filter doesn't exist. A changed filter is also found by its old id. */
  async askMetadata(muteFilterId: string): Promise<MuteFilter> {
    if (!muteFilterId) throw new Error('Missing required Mute Filter parameter `id`.')
    const currentId = this.getCurrentId(muteFilterId)
    const filter = (await this.askListFilters()).find(({ id }) => id === currentId)
    if (!filter) throw new Error(`Mute Filter not found. id=${currentId}`)
    return filter
  }

  /** Replaces the filter with the same folder and term, if there is one. */
  async askSave(filter: MuteFilterJson): Promise<void> {
    if (!filter.streamId || !filter.term) {
      throw new Error('Missing required Mute Filter property `streamId` or `term`.')
    }
    await this.answers.change(orderOf(formatMuteFilterId(filter)), () => this.save(filter))
    this.fire('onMuteFiltersChanged')
  }

  /** Replaces the filter with this id, which may be in the other space. */
  async askUpdate({ id, ...filter }: MuteFilterJson & { id: string }): Promise<void> {
    if (!id || !filter.streamId || !filter.term) {
      throw new Error('Missing required Mute Filter property `id`, `streamId`, or `term`.')
    }
    const checkAccount = holdAccount()
    const newId = formatMuteFilterId(filter)
    const replacedId = await this.answers.change([id, newId].map(orderOf), async () => {
      // When a filter is changed twice in a row, the second call still has the old id.
      const currentId = this.getCurrentId(id)
      await this.save(filter)
      if (currentId === newId) return undefined
      checkAccount()
      await ownerOf(parseMuteFilterId(currentId).streamId).delete(currentId)
      this.updatedIds.set(currentId, newId)
      return currentId
    })
    if (replacedId) {
      const owner = ownerOf(parseMuteFilterId(replacedId).streamId)
      owner.fire('onMuteFilterChanged', replacedId)
      if (owner !== this) owner.fire('onMuteFiltersChanged')
    }
    this.fire('onMuteFiltersChanged')
  }

  /** Pauses or resumes the filter. Other changes that are made meanwhile are kept, also those of other devices. */
  async askSetActive(muteFilterId: string, active: boolean): Promise<void> {
    await this.answers.change(orderOf(muteFilterId), async () => {
      this.answers.clear()
      await this.save({ ...(await this.askMetadata(muteFilterId)), active })
    })
    this.fire('onMuteFiltersChanged')
  }

  async askDelete(muteFilterId: string): Promise<void> {
    const { streamId, term } = parseMuteFilterId(muteFilterId)
    if (!streamId || !(term.id || term.text)) {
      throw new Error(`Error deleting Mute Filter with id: ${muteFilterId}`)
    }
    await this.answers.change(orderOf(muteFilterId), () => this.delete(this.getCurrentId(muteFilterId)))
    this.fire('onMuteFilterChanged', muteFilterId)
    this.fire('onMuteFiltersChanged')
  }

  private async save(filter: MuteFilterJson) {
    const { active, duration, salience, streamId, term } = filter
    await corvane.service('net').PUT(this.getUrl(), { active, duration, salience, streamId, term })
    this.updatedIds.delete(formatMuteFilterId(filter))
  }

  private async delete(id: string) {
    const filter = { ...parseMuteFilterId(id), delete: true }
    await corvane
      .service('net')
      .PUT(this.getUrl(), filter)
      .finally(() => this.answers.clear())
  }

  private getCurrentId(id: string): string {
    const updatedId = this.updatedIds.get(id)
    return updatedId ? this.getCurrentId(updatedId) : id
  }

  private getUrl() {
    return `${this.space.url}/mutefilters`
  }
}

/** The service for the mute filters of a stream: the user's or the team's. */
export function ownerOf(streamId: string): OwnMuteFilters {
  const { isEnterprise } = classifyStreamId(streamId)
  return corvane.service(isEnterprise ? 'enterprisemutefilters' : 'personalmutefilters')
}

function orderOf(muteFilterId: string) {
  return `mute filter:${muteFilterId}`
}
