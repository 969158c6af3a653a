/** Real articles stay below these. */
const MOST_LEVELS = 60
const MOST_SHRUNK_BOXES = 10

/**
 * Browsers lay out what lies within each other by functions that call each other: some hundred levels exhaust the stack
 * of a phone, and the app ends. Of what lies deeper only the texts and pictures stay.
 */
export function flatten(parent: ParentNode, level = 0, shrunkBoxes = 0) {
  if (level === MOST_LEVELS) return keepLeaves(parent)
  for (let element = parent.firstElementChild; element; element = element.nextElementSibling) {
    const isBox = isShrunkBox(element as HTMLElement)
    if (isBox && shrunkBoxes === MOST_SHRUNK_BOXES) {
      Object.assign((element as HTMLElement).style, { display: 'inline', float: 'none' })
    }
    if (!element.firstElementChild) continue
    flatten(element, level + 1, Math.min(shrunkBoxes + Number(isBox), MOST_SHRUNK_BOXES))
  }
}

/**
 * Inline blocks, floats and the like are laid out twice to find their width, and take the most of the stack. Few
 * elements have a style, and reading one is slow.
 */
function isShrunkBox(element: HTMLElement): boolean {
  if (element.tagName === 'RUBY') return true
  if (!element.hasAttribute('style')) return false
  const { display, float } = element.style
  return /inline-|ruby|left|right/.test(`${display} ${float}`)
}

function keepLeaves(parent: ParentNode) {
  const walker = document.createTreeWalker(parent)
  const leaves: Node[] = []
  while (walker.nextNode()) if (!walker.currentNode.hasChildNodes()) leaves.push(walker.currentNode)
  const content = new DocumentFragment()
  for (const leaf of leaves) content.append(leaf)
  parent.replaceChildren(content)
}
