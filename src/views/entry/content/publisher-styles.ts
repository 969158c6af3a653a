/** By these a style loads something at once, or says what can't be judged. Parts of the same drawing may be named. */
const loading = /\\|url\((?!["']?#)|(?:attr|env|if|image|image-set|inherit|src|var)\(/i

export function mayLoad(style: string): boolean {
  return loading.test(style)
}

/**
 * What else browsers know may keep a phone busy for minutes where a few elements within each other have it, or lays a part
 * of a text over the others. The names are those that browsers list: shorthands by their single properties, some of them
 * with a prefix on older phones, and `white-space` as one or as two.
 */
const allowed = matchWhole(
  '(margin|padding)-(top|right|bottom|left|(block|inline)-(start|end))',
  '((min|max)-)?(width|height|inline-size|block-size)',
  'box-sizing|overflow-[xy]',
  'border-(?!image).+-(color|style|width|radius)|border-collapse|-webkit-border-.+-spacing',
  'background-(color|image|position-[xy]|repeat(-[xy])?|size)',
  'clear|display|float|opacity|table-layout|vertical-align|visibility',
  'flex-(basis|direction|grow|shrink|wrap)|order|(align|justify)-(content|items|self)|(row|column)-gap',
  'color|direction|font-(family|size|style|weight)|letter-spacing|line-height|list-style-(position|type)',
  'text-(align|transform)|text-decoration(-(color|line|style|thickness))?',
  'white-space(-collapse)?|text-wrap(-mode)?|(-webkit-)?hyphens|overflow-wrap|word-break',
)

/** Ring charts are made of dashes. What places parts or ends lines in arrows may stand in attributes, too. */
const allowedInDrawings = matchWhole(
  'fill(-(opacity|rule))?|stroke(-(dash.+|line.+|miterlimit|opacity|width))?|stop-(color|opacity)|paint-order',
  'clip-(path|rule)|(-webkit-)?mask(-(?!border|box).+)?|mix-blend-mode',
  '(alignment|dominant)-baseline|baseline-shift|text-anchor',
  'transform(-(box|origin.*))?|rotate|scale|translate|marker-(start|end)',
  'c?[xy]|d|r[xy]?|vector-effect|word-spacing|writing-mode',
)

/** The reading view gives them a shape. Boxes with one within each other would be laid out many times. */
const player = '[data-type]:not([data-type] *)'

function matchWhole(...names: string[]): RegExp {
  return new RegExp(`^(${names.join('|')})$`)
}

/** A value that comes from elsewhere. */
const borrowed = /^(inherit|initial|revert|unset)|\(/

/** In letters. Real styles are much shorter than one with thousands of backgrounds. */
const LONGEST_STYLE = 5000

/** No part of a text may lie over the others, and nothing could hold back a picture that belongs to a style. */
export function tameStyles(article: ParentNode) {
  for (const element of article.querySelectorAll<HTMLElement | SVGElement>('[style]')) {
    const { style } = element
    if (style.cssText.length > LONGEST_STYLE) element.removeAttribute('style')
    const isDrawn = element instanceof SVGElement
    // Round frames are drawn dot by dot, which takes seconds for a large one.
    const isDotted = /border[^;]*(dotted|dashed)/.test(style.cssText)
    // Letters cut out of a background, or on one that can't be judged, may have a colour that nobody sees without it.
    const isPaperLost = /background[^;]*\b(text|var)\b/.test(style.cssText)
    for (const name of [...style]) {
      const value = style.getPropertyValue(name)
      const isAllowed =
        allowed.test(name) ||
        (isDrawn && allowedInDrawings.test(name)) ||
        (name === 'aspect-ratio' && element.matches(player))
      const isSpoilt =
        // Boxes as wide as what they hold lay it out many times. Parts of drawings are called "user-content-…".
        /(fit|max|min)-content/.test(value) ||
        (isDotted && name.endsWith('radius')) ||
        (isPaperLost && /^(background|color)/.test(name)) ||
        // They hide from `flatten` what an element is.
        (/^(display|float)$/.test(name) && borrowed.test(value))
      // Of a shorthand with `var()` they tell no single values.
      if (!isAllowed || isSpoilt || !value || mayLoad(value)) style.removeProperty(name)
    }
    const { display } = style
    if (display.includes('grid')) style.display = display.startsWith('inline') ? 'inline-block' : 'block'
  }
}
