import { getList } from '../../core/base/http'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import type { Filter, FilterJson } from '../../model/library/filter'
import { readFilter } from '../../model/library/library-fields'
import { normalizeFilters } from '../../model/library/normalize-rules'
import { type RuleSpace, teamSpace } from './rule-space'

interface FilterEvents {
  onFilterChanged: [filterId: string]
  onFiltersChanged: []
}

/** Saved searches from older versions of the app, either the user's or the team's. The results of each are a stream. */
export abstract class OwnFilters extends Observable<FilterEvents> {
  protected abstract readonly space: RuleSpace
  private readonly answers = new KeptAnswers<{ filters: FilterJson[] }>(() => this.fire('onFiltersChanged'))

  async askRefresh(): Promise<void> {
    this.answers.clear()
  }

  async askListFilters(): Promise<Filter[]> {
    if (!this.space.isOpen()) return []
    // Completes the filters again, because folders may have been renamed.
    return normalizeFilters(await this.answers.ask('filters', () => getList(this.getListUrl(), readFilter)))
  }

  /** The saved searches in a folder. */
  async askListFiltersForFeed(streamId: string): Promise<Filter[]> {
    const filters = await this.askListFilters()
    if (this.space.isWhole(streamId)) return filters
    return filters.filter(({ streamIds }) => streamIds?.includes(streamId))
  }

  /** Fails when the filter doesn't exist. */
  async askFilterInfo(filterId: string): Promise<Filter> {
    if (!filterId) throw new Error('Missing required parameter `filterId`.')
    const filter = (await this.askListFilters()).find(({ id }) => id === filterId)
    if (!filter) throw new Error(`Filter not found. id=${filterId}`)
    return filter
  }

  askMetadata(filterId: string): Promise<Filter> {
    return this.askFilterInfo(filterId)
  }

  async askDelete(filterId: string): Promise<void> {
    await this.answers.change(`filter:${filterId}`, () =>
      corvane.service('net').DEL(`${this.getUrl()}/${encodeURIComponent(filterId)}`),
    )
    this.fire('onFilterChanged', filterId)
    this.fire('onFiltersChanged')
  }

  /** The address of the team's list has to end with a slash, all others must not. */
  private getListUrl() {
    return this.space === teamSpace ? `${this.getUrl()}/` : this.getUrl()
  }

  private getUrl() {
    return `${this.space.url}/filters`
  }
}
