/** By these a style loads something at once, or says what can't be judged. Parts of the same drawing may be named. */
const loading = /\\|url\((?!["']?#)|(?:attr|env|if|image|image-set|inherit|src|var)\(/i

export function mayLoad(style: string): boolean {
  return loading.test(style)
}

/**
 * No part of a text may lie over the others, and nothing could hold back a picture that belongs to a style. Columns
 * within columns take the browser twice as long with each level.
 */
export function tameStyles(article: ParentNode) {
  for (const element of article.querySelectorAll<HTMLElement>('[style]')) {
    const { style } = element
    for (const name of ['position', 'columns']) style.removeProperty(name)
    if (!mayLoad(style.cssText)) continue
    for (const name of [...style]) if (mayLoad(style.getPropertyValue(name))) style.removeProperty(name)
    // A shorthand with `var()` can't be read by its single properties.
    if (mayLoad(style.cssText)) element.removeAttribute('style')
  }
}
