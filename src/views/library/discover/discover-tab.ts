import { pageRoute } from '../../../model/address/page-route'
import { ProductWebOrigin } from '../../../model/stream/stream-id'
import type { PageManager } from '../../../navigation/page-manager'

export const DiscoverTabs = [
  { id: 'sources', label: 'Websites' },
  { id: 'twitterFeeds', label: 'Twitter' },
  { id: 'redditFeeds', label: 'Reddit' },
  { id: 'newsletters', label: 'Newsletters' },
] as const

export type DiscoverTab = (typeof DiscoverTabs)[number]['id']

/** Searches for any text, for sources similar to the one with this title, or for a topic. */
const SearchModes = ['search', 'source', 'topic'] as const
type SearchMode = (typeof SearchModes)[number]

/** The search with which a route opens a tab. */
export interface RouteSearch {
  mode: SearchMode
  query: string
}

export interface DiscoverTabProps {
  activeTab: DiscoverTab
  /** Only set for the tab with which the page was opened. */
  initialSearch?: RouteSearch
  onTabChange: (tab: string) => void
  pageManager: PageManager
}

/** Returns a web link: with a bare route, the page would open in the first tab of the bottom bar. */
export function discoverRoute(tab: DiscoverTab, mode?: SearchMode, query = ''): string {
  // Routes with markup or "data:" in them are refused, and searches don't need these characters.
  const words = query.replace(/(?<=data):|[<>]/g, ' ')
  return `${ProductWebOrigin}/i/${pageRoute('discover', mode ? `${tab}/${mode}/${words}` : tab)}`
}

/** Reads "<tab>/<mode>/<query>". The query may contain slashes. */
export function readDiscoverKey(key = ''): { activeTab: DiscoverTab; initialSearch?: RouteSearch } {
  const [tab, wantedMode, ...words] = key.split('/')
  const activeTab = DiscoverTabs.find(({ id }) => id === tab)?.id ?? 'sources'
  const mode = SearchModes.find((known) => known === wantedMode)
  const query = words.join('/')
  return { activeTab, initialSearch: mode && query ? { mode, query } : undefined }
}
