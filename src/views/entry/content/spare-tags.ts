/** Vocabularies and birdsong have a hundred. */
const MOST_PLAYERS = 300
/** About as many levels as browsers make. */
const MOST_LEVELS = 500

const player = /<(?:audio|video)(?=[\s/>])/gi

/** Of elements that stay open until they are closed, as those of formulas ("m...") do. Others end with the next of their kind. */
const nestingTag =
  /<(\/?)(?:abbr|acronym|address|article|aside|b|bd[io]|big|blink|blockquote|center|cite|code|del|details|dfn|dir|div|dl|em|fig\w+|font|footer|h[1-6]|header|hgroup|i|ins|kbd|nav|nobr|ol|pre|q|ruby|s|samp|section|small|span|strike|strong|su[bp]|summary|table|time|tt|u|ul|var|m[a-z]{2,}(?![^<>]*\/>))(?=[\s/>])/gi

/** Takes the place of a tag's beginning. This end of an element that has none is skipped, with all attributes. */
const SKIPPED = '</wbr'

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
