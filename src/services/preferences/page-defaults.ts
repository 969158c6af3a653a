/** What the record of a page's stream tells of its age: a folder was created, a source added. */
export interface PageEntity {
  created?: number
  addedDate?: number
}

/** Since then new streams show read articles too. */
const READ_ARTICLES_SHOWN_SINCE = new Date(2025, 2, 17).getTime()

const PICTURE_SITES = ['flickr', 'smugmug', '.etsy.', '.pinterest.']

/** The address of a blog may hold "/tag/" too, so only the beginning tells. */
export function isBoardPage(contextId: string): boolean {
  return contextId.startsWith('board/')
}

/** What a preference is on this page while neither the page nor the user has a value for it. */
export function getPageDefault(name: string, contextId: string, entity: PageEntity = {}): string | undefined {
  if (name === 'hideReadArticlesFilter') {
    const isNew = Math.max(entity.created ?? 0, entity.addedDate ?? 0) > READ_ARTICLES_SHOWN_SINCE
    return isNew || isBoardPage(contextId) ? 'off' : 'on'
  }
  if (name === 'entryOverviewSize.desktop') {
    if (PICTURE_SITES.some((site) => contextId.includes(site))) return 'cards'
    if (contextId === 'latest') return 'titleOnly'
  }
  return undefined
}
