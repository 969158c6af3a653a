import { ProductWebOrigin } from '../model/stream/stream-id'

export interface Tab {
  id: string
  label: string
  /** What a tap does instead of showing the tab. */
  action?: () => void
  /** Web links that begin with it open here. */
  url?: string
}

/** The tabs at the foot of the screen, left to right. Routes that no tab claims open on the first. */
export const TABS: readonly Tab[] = [
  { id: 'selector', label: 'More', action: () => corvane.service('mobileleftnav').open() },
  { id: 'read-later', label: 'Read later' },
  { id: 'start', label: 'Start' },
  { id: 'discover', label: 'Discover', url: `${ProductWebOrigin}/i/discover` },
  { id: 'search', label: 'Search', url: `${ProductWebOrigin}/i/search` },
]
