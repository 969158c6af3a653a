/** Vocabularies and birdsong have a hundred. */
const MOST_PLAYERS = 300
/** About as many levels as browsers make. */
const MOST_LEVELS = 500

const player = /<(?:audio|video)(?=[\s/>])/gi

/** Of elements that stay open until they are closed. Others have no end, or end with the next of their kind. */
const nestingTag =
  /<(\/?)(?!(?:a|area|base|br|col|colgroup|d[dt]|embed|hr|img|input|li|link|meta|option|p|param|source|t[dhr]|tbody|tfoot|thead|track|wbr)[\s/>])(?![^<>]*\/>)([a-z][^\s/>]*)/gi

/** These are often left open, and end with the element around them. */
const loose = /^(?:r[bpt]|rtc|span)$/

/**
 * Of elements that browsers open again in each block until they are closed, and any other. Words that are closed at once
 * count as one: no block can begin in them.
 */
const tags =
  /<(b|code|em|i|strong)>[^<]*<\/\1>|<(\/?)(b|big|code|em|font|i|nobr|s|small|strike|strong|tt|u)(?=[\s/>])|<\/?[a-z]/gi
/** In elements. A few kilobytes of blocks that leave something open can make millions. */
const MOST_REOPENED = 30_000

/** Takes the place of a tag's beginning, which makes the whole the end of an element that isn't there: browsers skip it. */
const SKIPPED = '</x'

/** Leaves out tags of which thousands would keep the browser busy for seconds before anything could be cleaned. */
export function dropSpareTags(html: string): string {
  let players = 0
  const open: string[] = []
  return dropOpenFormats(html)
    .replace(player, (tag) => {
      players++
      return players > MOST_PLAYERS ? SKIPPED : tag
    })
    .replace(nestingTag, (tag, slash, name) => {
      const kind = name.toLowerCase()
      if (slash) {
        const place = open.lastIndexOf(kind)
        if (place >= 0)
          open.push(...open.splice(place).filter((name, depth) => depth > 0 && !loose.test(name)))
        return tag
      }
      if (open.length === MOST_LEVELS) return SKIPPED
      open.push(kind)
      return tag
    })
}

/** Where bold letters and the like would be opened too often, only those stay that are closed at once. */
function dropOpenFormats(html: string): string {
  const open: string[] = []
  let reopened = 0
  for (const [, , slash, format] of html.matchAll(tags)) {
    reopened += open.length
    if (reopened > MOST_REOPENED) {
      return html.replace(tags, (tag, _words, _slash, format) => (format ? SKIPPED : tag))
    }
    if (!format) continue
    const name = format.toLowerCase()
    if (!slash) open.push(name)
    else if (open.includes(name)) open.splice(open.lastIndexOf(name), 1)
  }
  return html
}
