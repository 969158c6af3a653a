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

/** The fixed rows of all clients. Read later goes by its stream id. */
export function getLeftnavItemIds() {
  return {
    annotated: 'annotated',
    blog: 'blog',
    files: 'files',
    index: 'index',
    integrations: 'integrations',
    intelProfile: 'intelProfile',
    inviteeGetStarted: 'inviteeGetStarted',
    muteFilters: 'muteFilters',
    newsletters: 'newsletters',
    readLater: buildReadLaterTagId(),
    recentlyRead: 'recentlyRead',
    reports: 'reports',
    support: 'support',
    threatLandscape: 'threatLandscape',
    today: 'today',
    topicModeler: 'topicModeler',
  }
}

/** Those above the sections. */
export function getLeftnavTopItems(): string[] {
  const ids = getLeftnavItemIds()
  return [
    ids.inviteeGetStarted,
    ids.reports,
    ids.today,
    ids.threatLandscape,
    ids.newsletters,
    ids.intelProfile,
    ids.integrations,
  ]
}

/** Those below the sections. */
export function getLeftnavBottomItems(): string[] {
  const ids = getLeftnavItemIds()
  return [ids.readLater, ids.files, ids.annotated, ids.recentlyRead, ids.index, ids.blog, ids.support]
}
