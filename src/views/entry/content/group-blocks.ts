/** As many blocks as a few screens hold. */
const GROUP_SIZE = 50
const LONG_ARTICLE = 300

/** Lets the browser lay out only what is near of a very long article, which would take it seconds otherwise. */
export function groupBlocks(article: DocumentFragment) {
  const whole = findWhole(article)
  if (whole.childElementCount < LONG_ARTICLE) return
  const nodes = [...whole.childNodes]
  for (let start = 0; start < nodes.length; start += GROUP_SIZE) {
    const group = document.createElement('div')
    group.className = 'ArticleBody__group'
    group.append(...nodes.slice(start, start + GROUP_SIZE))
    group.style.containIntrinsicHeight = `auto ${estimateHeight(group)}px`
    whole.append(group)
  }
}

/** Publishers like to put all of an article into one division. */
function findWhole(article: ParentNode): ParentNode {
  const [first, second] = article.children
  return first && !second ? findWhole(first) : article
}

/** On a phone: 40 letters to a line. */
function estimateHeight(group: Element): number {
  const lines = group.textContent.length / 40 + group.childElementCount
  return Math.round(29 * lines + 250 * group.querySelectorAll('img, iframe').length)
}
