import { useServiceValue } from '../../core/base/service-hooks'
import type { PageInfo } from '../../navigation/route'
import type { PageContext } from '../../services/preferences/preferences'

interface PagePrefContext {
  pagePrefContext: PageContext
  unreadOnly: boolean
}

/** Where the page keeps its preferences, and whether it leaves out what has been read. */
export function usePagePrefContext(
  { prefContext }: PageInfo,
  contextEntity?: PageContext['contextEntity'],
): PagePrefContext {
  const pagePrefContext = { contextId: prefContext, contextEntity }
  const hidesRead = useServiceValue('preferences', 'onPreferenceChanged', (preferences) =>
    preferences.getPagePreference('hideReadArticlesFilter', pagePrefContext),
  )
  return { pagePrefContext, unreadOnly: hidesRead === 'on' }
}
