import { isRecord } from '../../model/is-record'
import { ArticleFonts, DefaultTranslationLanguages } from '../../model/preferences/values'
import { safeParseJson } from '../../model/text/parse-json'

/** Turns what older clients have saved, and what suits no page of this kind, into a value of today. */
export function migrate(name: string, value: unknown, contextId = ''): unknown {
  switch (name) {
    case 'displayDensity':
      return Number.parseInt(String(value), 10)
    case 'entryFontFamily':
      return Object.hasOwn(ArticleFonts, String(value)) ? value : 'merriweather'
    case 'entrySort':
      return isBoard(contextId) && value !== 'oldest' ? 'latest' : value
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

/** Boards, tags and alerts know no popularity. */
function isBoard(contextId: string) {
  return ['/tag/', '/board/', '/alert/'].some((part) => contextId.includes(part))
}
