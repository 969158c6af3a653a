/*
 * Works out how a page draws its list, from the page's own preferences where it has some and from
 * the general ones otherwise. The page's preferences are read once for the first render and then
 * observed, so a change draws the page again. The result also decides whether the page may be
 * wider than usual.
 */
import { useEffect, useState } from 'react'
import type { DisplayMode } from '../../model/display-mode'
import { isStretchedLayout, PageWidthOverrides } from '../../model/preferences/entry-layouts'
import type { EntrySort, MobileDensity } from '../../model/preferences/values'
import { isChangelogFeed } from '../../model/product-site'
import type { PageProps } from '../../navigation/page-manager'
import type { PagePreferencesState } from '../../services/preferences/page-preferences'
import { useDisplayMode } from '../../ui/mobile/use-display'

export interface ShownPreferences {
  density: MobileDensity
  displayMode: DisplayMode
  entrySort: EntrySort
  layout: 'cards' | 'magazine' | 'titleOnly'
}

/** How the page lists articles, as the reader has chosen it for this page or for all. */
export function usePagePreferences({ pageInfo, pageManager }: PageProps): ShownPreferences {
  const displayMode = useDisplayMode()
  const state = usePagePreferencesState(pageInfo.prefContext)
  const { getPreference } = corvane.service('preferences')
  const isChangelog = isChangelogFeed(pageInfo.streamId)
  // A changelog has a fixed look, whatever the reader has chosen. Elsewhere the page's own value
  // wins, and the general one steps in only if that is null or undefined. The sorting below
  // follows the same order, without the exception for changelogs.
  const density = isChangelog ? 'comfortable' : (state['density.mobile'] ?? getPreference('density.mobile'))
  const layout = isChangelog
    ? 'cards'
    : (state['entryOverviewSize.mobile'] ?? getPreference('entryOverviewSize.mobile'))

  const isStretched = isStretchedLayout(layout, density, displayMode)
  // Passing undefined takes the override back once the layout is no longer a stretched one.
  useEffect(() => {
    pageManager.overrideWidth(isStretched ? PageWidthOverrides.stretched : undefined)
  }, [isStretched, pageManager])
  return { density, displayMode, entrySort: state.entrySort ?? getPreference('entrySort'), layout }
}

function usePagePreferencesState(prefContext: string | undefined): PagePreferencesState {
  // Read before the first render, or every page would load its stream twice.
  const [state, setState] = useState(() => {
    const preferences = corvane.service('preferences')
    const pagePreferences = preferences.lookupMobilePagePreferences({ prefContext })
    // An initializer has no cleanup, so what it looks up is released on the spot. The effect below
    // looks it up again for as long as it observes.
    preferences.releasePagePreferences(pagePreferences)
    return pagePreferences?.getState() ?? {}
  })
  useEffect(() => {
    const preferences = corvane.service('preferences')
    const pagePreferences = preferences.lookupMobilePagePreferences({ prefContext })
    if (!pagePreferences) return
    // The initializer runs for the first render only. This brings in another prefContext, and
    // whatever has changed between that render and the effect.
    setState(pagePreferences.getState())
    pagePreferences.registerObserver({ onPagePreferencesChanged: setState })
    return () => {
      pagePreferences.removeAllObservers()
      preferences.releasePagePreferences(pagePreferences)
    }
  }, [prefContext])
  return state
}
