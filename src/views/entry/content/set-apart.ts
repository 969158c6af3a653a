/**
 * Pictures that stand between line breaks get a block of their own in place of the breaks: what separates them from the
 * text is the reading view's.
 */
export function setPicturesApart(article: ParentNode) {
  for (const holder of article.querySelectorAll('.PinableImageContainer')) {
    const picture = findWhole(holder)
    const before = listBreaks(picture, 'previousSibling')
    const after = listBreaks(picture, 'nextSibling')
    if (!before || !after || before.length + after.length === 0) continue
    const block = document.createElement('div')
    block.className = 'ArticleBody__picture'
    picture.replaceWith(block)
    block.append(picture)
    for (const spare of [...before, ...after]) spare.remove()
  }
}

/** With the link around it. */
function findWhole(holder: Element): Element {
  const { parentElement } = holder
  const isAll = parentElement?.tagName === 'A' && parentElement.childNodes.length === 1
  return isAll ? parentElement : holder
}

/** The breaks on one side; nothing when a word stands there first. */
function listBreaks(picture: Element, side: 'previousSibling' | 'nextSibling'): Element[] | undefined {
  const breaks: Element[] = []
  let node = picture[side]
  while (node) {
    if (node instanceof HTMLBRElement) breaks.push(node)
    else if (node instanceof Element || node.textContent?.trim())
      return breaks.length > 0 ? breaks : undefined
    node = node[side]
  }
  return breaks
}
