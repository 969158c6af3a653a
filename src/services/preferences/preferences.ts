import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { PreferenceValue } from './preference-values'

/** The page that a preference is read for: its preference context, and the record of its stream where one is known. */
export interface PageContext {
  contextId?: string
  contextEntity?: { created?: number; addedDate?: number }
}

/**
 * Everything the user can set, kept on the server.
 * Fires `onPreferencesReady`, and `onPreferenceChanged` with name, value and, for one page, its context id.
 */
export class Preferences extends Observable {
  getPreference = <Name extends string>(name: Name): PreferenceValue<Name> =>
    unbuilt(name) as PreferenceValue<Name>

  getPagePreference<Name extends string>(name: Name, page: PageContext): PreferenceValue<Name> | undefined {
    return unbuilt(name, page)
  }

  setPreference<Name extends string>(name: Name, value: PreferenceValue<Name>, silent = false): void {
    unbuilt(name, value, silent)
  }

  setPagePreference<Name extends string>(
    name: Name,
    value: PreferenceValue<Name>,
    contextId?: string,
    contextEntity?: PageContext['contextEntity'],
  ): void {
    unbuilt(name, value, contextId, contextEntity)
  }

  isReady(): boolean {
    return Boolean(unbuilt())
  }

  getFavorites(): string[] {
    return unbuilt() ?? []
  }

  isFavorite(id: string): boolean {
    return this.getFavorites().includes(id)
  }

  toggleFavorite(id: string): void {
    unbuilt(id)
  }

  recordSearch(text: string): void {
    unbuilt(text)
  }

  removeSearch(text: string): void {
    unbuilt(text)
  }

  hasCustomization(key: string): boolean {
    return Boolean(unbuilt(key))
  }

  getEnabledSharingServices(services: string[]): string[] {
    return unbuilt(services) ?? []
  }
}
