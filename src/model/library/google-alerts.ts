import { decodeQueryValue } from '../address/decode-query-value'
import { containsInOrder } from '../text/contains-in-order'
import { scanBetween } from '../text/tag-scan'

const titlePrefixes = [
  'Google Alert',
  'Google 알리미',
  'Google アラート',
  'Google-melding',
  'Alerte Google',
  'Alerta de Google',
  'Оповещение Google',
]
const separators = [' - ', ' – ', ' : ']

export function isGoogleAlertUrl(text: string | null | undefined): boolean {
  return containsInOrder(text?.toLowerCase() ?? '', 'google.', '/alerts')
}

/** Returns the address behind the redirect of an alert. Any other link is returned unchanged. */
export function unwrapGoogleAlertLink(link: string | null | undefined): string | undefined {
  const target = scanBetween(link ?? '', '&url=', '&')?.content
  try {
    return (target && decodeQueryValue(target)) || link || undefined
  } catch {
    return link || undefined
  }
}

/** Removes the prefix of an alert's title in all languages. Returns nothing when the title is not that of an alert. */
export function stripGoogleAlertTitlePrefix(title: string | null | undefined): string | undefined {
  const beginnings = titlePrefixes.flatMap((prefix) => separators.map((separator) => prefix + separator))
  const beginning = beginnings.find((beginning) => title?.startsWith(beginning))
  return beginning && title?.slice(beginning.length)
}
