/** Vocabularies and birdsong have a hundred. */
const MOST_PLAYERS = 300
/** About as many levels as browsers make. */
const MOST_LEVELS = 500

const player = /<(?:audio|video)(?=[\s/>])/gi

/** Of elements that stay open until they are closed. Others have no end, or end with the next of their kind. */
const nestingTag =
  /<(\/?)(?!(?:a|area|base|br|col|colgroup|d[dt]|embed|hr|img|input|li|link|meta|option|p|param|r[bpt]|rtc|source|t[dhr]|tbody|tfoot|thead|track|wbr)[\s/>])[a-z](?![^<>]*\/>)/gi

/** Takes the place of a tag's beginning, which makes the whole the end of an element that isn't there: browsers skip it. */
const SKIPPED = '</x'

/** Leaves out tags of which thousands would keep the browser busy for seconds before anything could be cleaned. */
export function dropSpareTags(html: string): string {
  let players = 0
  let level = 0
  return html
    .replace(player, (tag) => {
      players++
      return players > MOST_PLAYERS ? SKIPPED : tag
    })
    .replace(nestingTag, (tag, slash) => {
      if (!slash) level++
      const isSpare = level > MOST_LEVELS
      if (slash && level > 0) level--
      return isSpare ? SKIPPED : tag
    })
}
