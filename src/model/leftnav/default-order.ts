import { buildReadLaterTagId } from '../stream/stream-id'

/** The blocks of the left navigation that can be put in order, by what they hold. */
export const LeftnavSectionIds = {
  favorites: 'favorites',
  dashboards: 'dashboards',
  priorities: 'ixoPriorities',
  teamCollections: 'teamCollections',
  teamBoards: 'teamBoards',
  personalCollections: 'personalCollections',
  personalBoards: 'personalBoards',
} as const

export type LeftnavSectionId = (typeof LeftnavSectionIds)[keyof typeof LeftnavSectionIds]

export function getLeftnavSections(): LeftnavSectionId[] {
  return Object.values(LeftnavSectionIds)
}

/** The fixed rows above the sections. */
export function getLeftnavTopItems(): string[] {
  return [
    'inviteeGetStarted',
    'reports',
    'today',
    'threatLandscape',
    'newsletters',
    'intelProfile',
    'integrations',
  ]
}

/** The fixed rows below the sections; Read later goes by its stream id. */
export function getLeftnavBottomItems(): string[] {
  return [buildReadLaterTagId(), 'files', 'annotated', 'recentlyRead', 'index', 'blog', 'support']
}
