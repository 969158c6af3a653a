export interface ScanResult {
  content: string
  /** Just after the end marker. */
  end: number
}

/** The text between two markers; without an end marker, all that follows the start. */
export function scanBetween(
  text: string,
  startMarker: string,
  endMarker: string,
  from = 0,
): ScanResult | undefined {
  const marker = text.indexOf(startMarker, from)
  if (marker < 0) return undefined
  const start = marker + startMarker.length
  const found = text.indexOf(endMarker, start)
  const end = found < 0 ? text.length : found
  return { content: text.slice(start, end), end: end + endMarker.length }
}

/** An attribute as written in the tag. A longer name that ends with the wanted one matches too. */
export function readTagAttribute(tag: string, name: string): string | undefined {
  const quoted = scanBetween(tag, `${name}="`, '"') ?? scanBetween(tag, `${name}='`, "'")
  return quoted?.content ?? readLooseAttribute(tag, name)
}

/** Old pages have capitals, blanks around the "=", or no quotation marks. */
function readLooseAttribute(tag: string, name: string): string | undefined {
  const pattern = new RegExp(`[\\s"']${name}\\s*=\\s*(?:"([^"]*)|'([^']*)|([^\\s"'>]+))`, 'i')
  return pattern
    .exec(tag)
    ?.slice(1)
    .find((value) => value !== undefined)
}

export function readTagNumber(tag: string, name: string): number | undefined {
  const value = Number.parseInt(readTagAttribute(tag, name) ?? '', 10)
  return Number.isNaN(value) ? undefined : value
}

/** Just after the ">" that ends a tag; one inside a quoted value doesn't. Without an end, the end of the text. */
export function findTagEnd(html: string, start: number): number {
  let isValueNext = false
  for (let place = start; place < html.length; place++) {
    const character = html.charAt(place)
    if (character === '>') return place + 1
    if (isValueNext && (character === '"' || character === "'")) {
      place = Math.max(place, html.indexOf(character, place + 1))
    }
    isValueNext = character === '=' || (isValueNext && /\s/.test(character))
  }
  return html.length
}
