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

/** What a route asks a tab to look for. */
export interface RouteSearch {
  /** "search" for anything that can be typed, "source" for sources like the one of that title, or "topic". */
  mode: string
  query: string
}

export interface DiscoverTabProps {
  activeTab: DiscoverTab
  /** Only for the tab that the page has opened with. */
  initialSearch?: RouteSearch
  onTabChange: (tab: string) => void
  pageManager: PageManager
}

/** A web link, because by a bare route the page would open in the first tab at the foot of the screen. */
export function discoverRoute(tab: DiscoverTab, mode: 'search' | 'source' | 'topic', query: string): string {
  // Routes with markup or "data:" in them are refused, and nobody misses these signs in a search.
  const words = query.replace(/(?<=data):|[<>]/g, ' ')
  return `${ProductWebOrigin}/i/${pageRoute('discover', `${tab}/${mode}/${words}`)}`
}

/** Reads "<tab>/<mode>/<query>", in which the query may have slashes of its own. */
export function readDiscoverKey(key = ''): { activeTab: DiscoverTab; initialSearch?: RouteSearch } {
  const [tab, mode, ...words] = key.split('/')
  const activeTab = DiscoverTabs.find(({ id }) => id === tab)?.id ?? 'sources'
  const query = words.join('/')
  return { activeTab, initialSearch: mode && query ? { mode, query } : undefined }
}
