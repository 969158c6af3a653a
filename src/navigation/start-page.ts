import { askWithin } from '../core/base/ask-within'
import { StartPages } from '../model/preferences/values'
import {
  buildReadLaterTagId,
  getAllCategoryId,
  getFavoritesCategoryId,
  getUserEnterpriseCategoryId,
  ProductWebOrigin,
  streamIdToUri,
} from '../model/stream/stream-id'
import { pageRegistry } from './page-registry'
import { parseRoute, streamPageUrl } from './route'

const WelcomeUrl = `${ProductWebOrigin}/i/welcome`

/** The page that the user chose to start with; the welcome page for nobody. */
export async function askStartPageUrl(): Promise<string> {
  const allId = corvane.hasBusinessAccess() ? getUserEnterpriseCategoryId() : getAllCategoryId()
  if (!allId) return WelcomeUrl

  const startPage = corvane.service('preferences').getPreference('defaultStartPageURI')
  if (startPage === StartPages.All) return streamPageUrl(allId)
  if (startPage === StartPages.FirstFolder) return (await askFirstFolderUri()) ?? streamPageUrl(allId)
  return `${ProductWebOrigin}/i/my`
}

/** The page also opens when nobody is signed in, and then says what it is for. */
export function getReadLaterUrl(): string {
  return streamPageUrl(buildReadLaterTagId())
}

/** The route of the link that opened the app. Returns nothing when that is the start page. */
export function readStartLink(link: string): string | undefined {
  const userId = corvane.getUserId()
  if (link === `${ProductWebOrigin}/shortcuts/readlater`) return userId && getReadLaterUrl()
  if (link === `${ProductWebOrigin}/shortcuts/favorites`) {
    const favoritesId = getFavoritesCategoryId()
    return favoritesId && streamPageUrl(favoritesId)
  }
  if (link.startsWith('tandro://oauth')) return corvane.service('auth').processCallbackUrl(link)
  const signIn = parseReturnLink(link)
  if (signIn) {
    if (!userId) corvane.service('auth').continueFlow('login', signIn.provider, signIn.loginHint)
    return undefined
  }
  return userId ? link.replace('/user/-/', `/user/${userId}/`) : link
}

async function askFirstFolderUri(): Promise<string | undefined> {
  const listing = corvane.hasBusinessAccess()
    ? corvane.service('enterprisecollections').askListRankedSubscribedCollections()
    : corvane.service('personalcollections').askListRankedCollections()
  // The splash screen stands until the start page is known.
  const [first] = (await askWithin(5000, listing)) ?? []
  return first && streamIdToUri(first.id)
}

/**
 * The website's sign-in pages lead back here by a link that says "back" somewhere, and so does the address of
 * many a page, as in "feedback".
 */
function parseReturnLink(link: string): Record<string, string> | undefined {
  if (!link.includes('back')) return undefined
  try {
    const { type, key, parameters } = parseRoute(link)
    const isPage = type !== 'welcome' && pageRegistry.has(type) && key && !parameters.provider
    return isPage ? undefined : parameters
  } catch {
    return {}
  }
}
