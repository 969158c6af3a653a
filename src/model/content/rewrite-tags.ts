import { findTagEnd } from '../text/tag-scan'

/** The text with each opening tag of a name replaced. */
export function rewriteTags(html: string, name: string, rewrite: (tag: string) => string): string {
  const pieces: string[] = []
  let rest = 0
  for (const { index } of html.matchAll(new RegExp(`<${name}(?=[\\s/>])`, 'gi'))) {
    if (index < rest) continue
    const end = findTagEnd(html, index)
    pieces.push(html.slice(rest, index), rewrite(html.slice(index, end)))
    rest = end
  }
  return pieces.join('') + html.slice(rest)
}

/** Attributes without a value are left out. */
export function writeTag(name: string, attributes: Record<string, string | undefined>): string {
  const written = Object.entries(attributes).map(([attribute, value]) =>
    value ? ` ${attribute}="${value.replaceAll('"', '&quot;')}"` : '',
  )
  return `<${name}${written.join('')}>`
}
