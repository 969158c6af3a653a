import { hear } from '../../core/base/hear'
import { Observable } from '../../core/base/observable'
import type { PreferenceValue } from './preference-definitions'

/** The preferences that a stream page needs for rendering, with their values for this page. */
export interface PagePreferencesState {
  entryNavigation?: PreferenceValue<'entryNavigation'>
  entrySort?: PreferenceValue<'entrySort'>
  hideReadArticlesFilter?: PreferenceValue<'hideReadArticlesFilter'>
  'density.mobile'?: PreferenceValue<'density.mobile'>
  'entryOverviewSize.mobile'?: PreferenceValue<'entryOverviewSize.mobile'>
}

/** An open page follows changes that are made for all pages, but only of these preferences: its layout stays. */
const FOLLOWED_EVERYWHERE = [
  'entryNavigation',
  'entrySort',
  'hideReadArticlesFilter',
  'density.mobile',
] as const

export const PAGE_PREFERENCES = [...FOLLOWED_EVERYWHERE, 'entryOverviewSize.mobile'] as const

interface PagePreferencesEvents {
  onPagePreferencesChanged: [state: PagePreferencesState, changed: string]
}

/** The preferences of one page. They are up to date between `load` and `unload`. */
export class PagePreferences extends Observable<PagePreferencesEvents> {
  private readonly contextId: string
  private state: PagePreferencesState = {}
  private stopHearing?: () => void

  constructor(contextId: string) {
    super()
    this.contextId = contextId
    this.load()
  }

  load(): void {
    this.stopHearing = hear('preferences', { onPreferenceChanged: this.onPreferenceChanged })
    this.state = {
      entryNavigation: this.read('entryNavigation'),
      entrySort: this.read('entrySort'),
      hideReadArticlesFilter: this.read('hideReadArticlesFilter'),
      'density.mobile': this.read('density.mobile'),
      'entryOverviewSize.mobile': this.read('entryOverviewSize.mobile'),
    }
  }

  unload(): void {
    this.stopHearing?.()
  }

  getState(): PagePreferencesState {
    return { ...this.state }
  }

  /** Sets a preference for this page only. */
  update<Name extends string>(name: Name, value: PreferenceValue<Name>): void {
    corvane.service('preferences').setPagePreference(name, value, this.contextId)
  }

  private readonly onPreferenceChanged = (name: string, value: unknown, contextId?: string) => {
    if (contextId === this.contextId) {
      this.change(name, value)
      return
    }
    const followed = FOLLOWED_EVERYWHERE.find((other) => other === name)
    if (!followed) return
    const current = this.read(followed)
    if (current !== this.state[followed]) this.change(followed, current)
  }

  private change(name: string, value: unknown) {
    this.state = { ...this.state, [name]: value }
    this.fire('onPagePreferencesChanged', this.getState(), name)
  }

  private read<Name extends keyof PagePreferencesState>(name: Name): PreferenceValue<Name> | undefined {
    return corvane.service('preferences').getPagePreference(name, { contextId: this.contextId })
  }
}
