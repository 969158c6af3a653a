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

/** The address behind the redirect of an alert; any other link stays as it is. */
export function unwrapGoogleAlertLink(link: string | null | undefined): string | undefined {
  const target = scanBetween(link ?? '', '&url=', '&')?.content
  try {
    return (target && decodeQueryValue(target)) || link || undefined
  } catch {
    return link || undefined
  }
}

/** What the alert is about, in whatever language its title is. Returns nothing when the title is no alert's. */
export function stripGoogleAlertTitlePrefix(title: string | null | undefined): string | undefined {
  const beginnings = titlePrefixes.flatMap((prefix) => separators.map((separator) => prefix + separator))
  const beginning = beginnings.find((beginning) => title?.startsWith(beginning))
  return beginning && title?.slice(beginning.length)
}
