import { hear } from '../../core/base/hear'
import type { IdentityContext } from '../../core/base/identity'
import { Observable } from '../../core/base/observable'
import type { TeamInfo } from '../../model/account/team'
import type { CustomizationKey } from '../../model/preferences/keys'
import type { Density } from '../../model/preferences/values'
import { classifyStreamId, getFeedPageUri } from '../../model/stream/stream-id'
import { capitalize } from '../../model/text/letter-case'
import { safeParseJson } from '../../model/text/parse-json'
import { fetchEntities } from '../queries/entities'
import { decodeLayout, encodeLayout } from './layout-codes'
import { migrate } from './migrate'
import { getPageDefault, type PageEntity } from './page-defaults'
import { PAGE_PREFERENCES, PagePreferences } from './page-preferences'
import { buildPreferenceDefinitions, type PreferenceValue } from './preference-definitions'
import { SavedPreferences } from './saved-preferences'
import type { PreferenceDefinition } from './settings-rows'

/** The page for which a preference is read. Some defaults are only right with the record of the page's stream. */
export interface PageContext {
  contextId?: string
  contextEntity?: PageEntity
}

interface PreferencesEvents {
  onPreferencesReady: []
  /** With a `contextId`, the preference has changed for a single page. */
  onPreferenceChanged: [name: string, value: unknown, contextId?: string]
}

const RECENT_SEARCHES = 50

/** Lists begin anew with another value of these. */
const RELOADING = new Set<string>([...PAGE_PREFERENCES, 'translationSelectPref'])

/**
 * All preferences of the user, stored in the cloud. A value for all pages has the name of the preference as its key.
 * For a single page, the key is the page's preference context, a slash and the name.
 */
export class Preferences extends Observable<PreferencesEvents> {
  private definitions: Readonly<Record<string, PreferenceDefinition | undefined>> = {}
  /** Replaced for each user, so comparing it after an `await` shows whether another user has signed in. */
  private saved = new SavedPreferences()
  /** Unsaved changes of users who have signed out. They are sent when the user is back. */
  private readonly accounts = new Map<string, SavedPreferences>()
  private teamKeys = parseCustomizationKeys()
  private ready = false
  private stopHearing?: () => void

  load(): void {
    this.stopHearing = hear('enterprise', { onEnterpriseChanged: () => this.readTeamKeys() })
    this.definitions = buildPreferenceDefinitions()
  }

  unload(): void {
    this.stopHearing?.()
    this.startOver()
    this.ready = false
  }

  async onUserIdentified({ userId, preferences, enterprise }: IdentityContext): Promise<void> {
    const saved = this.accounts.get(userId) ?? new SavedPreferences(userId)
    this.accounts.set(userId, saved)
    saved.load(preferences)
    this.startOver(saved, enterprise)
    await this.getReady()
    // The start of the app doesn't wait for this, nor depend on it.
    this.replaceSupersededFavorites().catch((error) =>
      console.warn('[preferences] failed to look up the favorites', error),
    )
  }

  async onNoUserIdentified(): Promise<void> {
    this.startOver()
    await this.getReady()
  }

  askRefresh(): Promise<void> {
    return this.refresh()
  }

  /**
   * For who is in the middle of something. What lists are loaded anew for stays as it was until `askRefresh` or the next
   * start: they would lose their place.
   */
  askCatchUp(): Promise<void> {
    return this.refresh((key) => RELOADING.has(key.slice(key.lastIndexOf('/') + 1)))
  }

  askFlush(): Promise<void> {
    return this.saved.askSave()
  }

  isReady(): boolean {
    return this.ready
  }

  /** A property, so that it can be passed on without its object. */
  getPreference = <Name extends string>(name: Name): PreferenceValue<Name> =>
    migrate(name, this.getSaved(name) ?? this.getDefault(name)) as PreferenceValue<Name>

  getPagePreference<Name extends string>(
    name: Name,
    { contextId, contextEntity }: PageContext,
  ): PreferenceValue<Name> | undefined {
    if (!contextId) return undefined
    const value =
      this.getSaved(name, contextId) ??
      this.getSaved(name) ??
      getPageDefault(name, contextId, contextEntity) ??
      this.getDefault(name)
    return migrate(name, value, contextId) as PreferenceValue<Name>
  }

  /** The value that the user has set for all pages, or for a single one. Returns nothing when the default applies. */
  getSaved(name: string, contextId?: string): unknown {
    const saved = this.saved.get(getKey(name, contextId))
    if (saved === undefined) return undefined
    return this.isNumber(name) ? Number(saved) : decodeLayout(name, saved)
  }

  getPreferences(names: string[]): Record<string, unknown> {
    return Object.fromEntries(names.map((name) => [name, this.getPreference(name)]))
  }

  /** All that a settings screen needs to show the preferences. */
  getPreferenceMetadata(names: string[]) {
    const preferences = names.map((name) => {
      const definition = this.definitions[name]
      if (!definition) throw new Error('invalid preference name')
      return { ...definition, name }
    })
    return { preferences, values: this.getPreferences(names) }
  }

  getSection(section: string) {
    const names = Object.keys(this.definitions).filter((name) => this.definitions[name]?.section === section)
    if (names.length === 0) throw new Error(`preferences.getSection: Section of '${section}' not found`)
    return this.getPreferenceMetadata(names)
  }

  getDisplayDensity(): Density {
    const density = this.getPreference('displayDensity')
    if (density === 24) return 'compact'
    return density === 34 ? 'comfortable' : 'cozy'
  }

  /** Filters the services by the user's preferences: "mastodon" is included while `enableMastodon` is "yes". */
  getEnabledSharingServices(services: string[]): string[] {
    return services.filter((service) => this.getPreference(`enable${capitalize(service)}`) === 'yes')
  }

  setPreference<Name extends string>(name: Name, value: PreferenceValue<Name>, silent = false): void {
    this.save(name, value === this.getDefault(name) ? undefined : value)
    if (!silent) this.fire('onPreferenceChanged', name, value)
  }

  /** A value that the page would have anyway is not stored, so that the page follows later changes for all pages. */
  setPagePreference<Name extends string>(
    name: Name,
    value: PreferenceValue<Name>,
    contextId?: string,
    contextEntity?: PageEntity,
  ): void {
    if (!contextId) return
    const inherited =
      this.getSaved(name) || (getPageDefault(name, contextId, contextEntity) ?? this.getDefault(name))
    this.save(name, value === inherited ? undefined : value, contextId)
    this.fire('onPreferenceChanged', name, value, contextId)
  }

  /** Call `releasePagePreferences` when the page closes. */
  lookupMobilePagePreferences(pageInfo?: { prefContext?: string }): PagePreferences | undefined {
    return pageInfo?.prefContext ? new PagePreferences(pageInfo.prefContext) : undefined
  }

  releasePagePreferences(pagePreferences?: PagePreferences): void {
    pagePreferences?.unload()
  }

  /** The ids of the favorite streams and entities, in the user's order. */
  getFavorites(): string[] {
    return this.getList('favoritesOrderingId')
  }

  isFavorite(id: string): boolean {
    return this.getFavorites().includes(id)
  }

  setFavorites(ids: string[]): void {
    this.setPreference('favoritesOrderingId', JSON.stringify(ids))
  }

  toggleFavorite(id: string): void {
    const others = this.getFavorites().filter((other) => other !== id)
    this.setFavorites(this.isFavorite(id) ? others : [id, ...others])
  }

  /** For what has got another id: it stays a favorite, and priorities stay in their place. */
  replaceId(oldId: string, newId: string): void {
    for (const name of ['favoritesOrderingId', 'prioritiesOrderingId'] as const) {
      const ids = this.getList(name)
      if (!ids.includes(oldId)) continue
      const replaced = new Set(ids.map((id) => (id === oldId ? newId : id)))
      this.setPreference(name, JSON.stringify([...replaced]))
    }
  }

  /** For a feed that replaces another one: it is a favorite if the old one was, and its page looks the same. */
  passOn(oldFeedId: string, newFeedId: string): void {
    this.replaceId(oldFeedId, newFeedId)
    for (const name of PAGE_PREFERENCES) {
      const value = this.getSaved(name, getFeedPageUri(oldFeedId))
      if (value !== undefined) this.save(name, value, getFeedPageUri(newFeedId))
    }
  }

  /** The last searches in Discover, the latest first. */
  getRecentSearches(): string[] {
    return this.getList('recentDiscoverSearches')
  }

  recordSearch(text: string): void {
    const others = this.getRecentSearches().filter((other) => other !== text)
    this.setRecentSearches([text, ...others])
  }

  removeSearch(text: string): void {
    const searches = this.getRecentSearches()
    if (searches.includes(text)) this.setRecentSearches(searches.filter((other) => other !== text))
  }

  /** Whether the customization key of the user or of the team contains the word. */
  hasCustomization(key: CustomizationKey): boolean {
    return this.getCustomizationKeys().has(key)
  }

  getCustomization(key: CustomizationKey): string | undefined {
    return this.getCustomizationKeys().get(key)
  }

  private async refresh(stays?: (key: string) => boolean) {
    const { saved } = this
    const changed = await saved.askRefresh(stays)
    if (saved === this.saved) for (const key of changed) this.tellChanged(key)
  }

  private tellChanged(key: string) {
    const [, contextId, name = ''] = /^(.+)\/(.+)$/.exec(key) ?? []
    // Whether a folder is open in the drawer is a preference of its own, named by an id with slashes.
    if (this.definitions[name])
      this.fire('onPreferenceChanged', name, this.getPagePreference(name, { contextId }), contextId)
    else this.fire('onPreferenceChanged', key, this.getPreference(key))
  }

  private async readTeamKeys() {
    const { saved } = this
    try {
      const team = await corvane.service('enterprise').askTeamInfo()
      if (team && saved === this.saved)
        this.teamKeys = parseCustomizationKeys(team.preferences?.customizationKey)
    } catch (error) {
      console.error('[preferences] failed to read the customization key of the team', error)
    }
  }

  private startOver(saved = new SavedPreferences(), team?: TeamInfo) {
    void this.saved.askSave()
    this.saved = saved
    this.teamKeys = parseCustomizationKeys(team?.preferences?.customizationKey)
  }

  /**
   * The services are told about an identity one after another, most of them after this one. Observers of the event may
   * call any service, so it is fired once all of them know the identity.
   */
  private async getReady() {
    await Promise.resolve()
    this.definitions = buildPreferenceDefinitions()
    this.ready = true
    this.fire('onPreferencesReady')
  }

  /** Deletes the saved value when the new one is `undefined`. */
  private save(name: string, value: unknown, contextId?: string) {
    const encoded =
      typeof value === 'number' && this.isNumber(name) ? String(value) : encodeLayout(name, value)
    this.saved.set(getKey(name, contextId), encoded)
  }

  private isNumber(name: string) {
    return this.definitions[name]?.kind === 'kind.number'
  }

  private getDefault(name: string): unknown {
    if (name === 'entrySort' && this.getPreference('featuredArticles') === 'no') return 'latest'
    if (name === 'density.mobile') return corvane.getEnterpriseName() ? 'comfortable' : 'compact'
    if (name === 'entrySliderViews' && isAccountOfFirstWaves()) return 'notTitle'
    return this.definitions[name]?.defaultValue
  }

  private getList(name: 'favoritesOrderingId' | 'prioritiesOrderingId' | 'recentDiscoverSearches'): string[] {
    const list = safeParseJson(this.getPreference(name))
    return Array.isArray(list) ? list.filter((item) => typeof item === 'string') : []
  }

  private setRecentSearches(searches: string[]) {
    this.setPreference('recentDiscoverSearches', JSON.stringify(searches.slice(0, RECENT_SEARCHES)))
  }

  private getCustomizationKeys() {
    return new Map([...parseCustomizationKeys(this.getPreference('customizationKey')), ...this.teamKeys])
  }

  /** When the cloud merges two malware families, the user's favorite is replaced by the merged one. */
  private async replaceSupersededFavorites() {
    const { saved } = this
    const entities = await fetchEntities(this.getFavorites().filter(isPlainEntity))
    if (saved !== this.saved) return

    // The user may have changed the list meanwhile.
    const favorites = new Set(this.getFavorites())
    let isChanged = false
    for (const { id, type, supersededBy } of entities) {
      if (type !== 'malwareFamily' || !supersededBy || !favorites.has(id)) continue
      favorites.delete(id)
      favorites.add(supersededBy.id)
      isChanged = true
    }
    if (isChanged) this.setFavorites([...favorites])
  }
}

function getKey(name: string, contextId?: string) {
  return contextId ? `${contextId}/${name}` : name
}

function isPlainEntity(id: string) {
  const { isEntity, isCyberAttack, isIoC } = classifyStreamId(id)
  return isEntity && !isCyberAttack && !isIoC
}

function isAccountOfFirstWaves() {
  const { wave } = corvane.service('profile').getUserInfo()
  return Boolean(wave) && Number.parseInt(String(wave), 10) <= 2016
}

/** Reads a text such as "REDEF TOPIC_MODELER=2": words, some of them with a value. */
function parseCustomizationKeys(text: unknown = ''): Map<string, string | undefined> {
  const words = String(text).split(' ').filter(Boolean)
  return new Map(
    words.map((word) => {
      const [key = '', value] = word.split('=').map((part) => part.trim())
      return [key, value]
    }),
  )
}
