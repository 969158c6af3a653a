/** By these a style loads something at once, or says what can't be judged. Parts of the same drawing may be named. */
const loading = /\\|url\((?!["']?#)|(?:attr|env|if|image|image-set|inherit|src|var)\(/i

export function mayLoad(style: string): boolean {
  return loading.test(style)
}

/** A few of these within each other, or of a great size, keep a phone busy for minutes. */
const costly = ['-webkit-box-reflect', 'backdrop-filter', 'box-shadow', 'columns', 'filter', 'text-shadow']
/** In letters. Real styles are much shorter than one with thousands of backgrounds. */
const LONGEST_STYLE = 5000

/** No part of a text may lie over the others, and nothing could hold back a picture that belongs to a style. */
export function tameStyles(article: ParentNode) {
  for (const element of article.querySelectorAll<HTMLElement>('[style]')) {
    const { style } = element
    if (style.cssText.length > LONGEST_STYLE) element.removeAttribute('style')
    for (const name of ['position', ...costly]) style.removeProperty(name)
    if (!mayLoad(style.cssText)) continue
    for (const name of [...style]) if (mayLoad(style.getPropertyValue(name))) style.removeProperty(name)
    // A shorthand with `var()` can't be read by its single properties.
    if (mayLoad(style.cssText)) element.removeAttribute('style')
  }
}
