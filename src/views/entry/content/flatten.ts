/** Real articles stay below these. */
const MOST_LEVELS = 60
const MOST_INLINE_BOXES = 10

/**
 * Browsers lay out what lies within each other by functions that call each other: some hundred levels exhaust the stack
 * of a phone, and the app ends. Of what lies deeper only the texts and pictures stay.
 */
export function flatten(parent: ParentNode, level = 0, inlineBoxes = 0) {
  if (level === MOST_LEVELS) return keepLeaves(parent)
  for (let element = parent.firstElementChild; element; element = element.nextElementSibling) {
    const isBox = isInlineBox(element as HTMLElement)
    if (isBox && inlineBoxes === MOST_INLINE_BOXES) (element as HTMLElement).style.display = 'inline'
    if (!element.firstElementChild) continue
    flatten(element, level + 1, Math.min(inlineBoxes + Number(isBox), MOST_INLINE_BOXES))
  }
}

/** These take the most of the stack. Few elements have a style, and to look into one takes its time. */
function isInlineBox(element: HTMLElement): boolean {
  const { tagName } = element
  return tagName === 'RUBY' || (element.hasAttribute('style') && /inline-|ruby/.test(element.style.display))
}

function keepLeaves(parent: ParentNode) {
  const walker = document.createTreeWalker(parent)
  const leaves: Node[] = []
  while (walker.nextNode()) if (!walker.currentNode.hasChildNodes()) leaves.push(walker.currentNode)
  const content = new DocumentFragment()
  for (const leaf of leaves) content.append(leaf)
  parent.replaceChildren(content)
}
