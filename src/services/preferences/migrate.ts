import { isRecord } from '../../model/is-record'
import { ArticleFonts, DefaultTranslationLanguages } from '../../model/preferences/values'
import { AiFeedIdPrefix, getFeedPageUri } from '../../model/stream/stream-id'
import { safeParseJson } from '../../model/text/parse-json'
import { isBoardPage } from './page-defaults'

/** Converts values from older versions of the app, and values that don't suit the type of the page. */
export function migrate(name: string, value: unknown, contextId = ''): unknown {
  switch (name) {
    case 'displayDensity':
      return Number.parseInt(String(value), 10)
    case 'entryFontFamily':
      return Object.hasOwn(ArticleFonts, String(value)) ? value : 'merriweather'
    case 'entrySort':
      return knowsNoPopularity(contextId) && value !== 'oldest' ? 'latest' : value
    case 'indexLink':
      return 'no'
    case 'translationSelectPref': {
      const chosen = typeof value === 'string' ? safeParseJson(value) : value
      return { ...DefaultTranslationLanguages, ...(isRecord(chosen) ? chosen : {}) }
    }
    default:
      return value
  }
}

/** Boards and AI feeds can't be sorted by popularity. */
function knowsNoPopularity(contextId: string) {
  return isBoardPage(contextId) || contextId.startsWith(getFeedPageUri(AiFeedIdPrefix))
}
