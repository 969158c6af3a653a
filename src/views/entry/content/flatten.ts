/** Real articles stay below these. */
const MOST_LEVELS = 60
const MOST_INLINE_BOXES = 10

/**
 * Browsers lay out what lies within each other by functions that call each other: some hundred levels exhaust the stack
 * of a phone, and the app ends. Of what lies deeper only the texts and pictures stay.
 */
export function flatten(parent: ParentNode, level = 0, inlineBoxes = 0) {
  if (level === MOST_LEVELS) return keepLeaves(parent)
  for (const element of parent.children) {
    const { style, tagName } = element as HTMLElement
    // These take the most of the stack.
    const isInlineBox = tagName === 'RUBY' || /inline-|ruby/.test(style.display)
    if (isInlineBox && inlineBoxes === MOST_INLINE_BOXES) style.display = 'inline'
    flatten(element, level + 1, Math.min(inlineBoxes + Number(isInlineBox), MOST_INLINE_BOXES))
  }
}

function keepLeaves(parent: ParentNode) {
  const walker = document.createTreeWalker(parent)
  const leaves: Node[] = []
  while (walker.nextNode()) if (!walker.currentNode.hasChildNodes()) leaves.push(walker.currentNode)
  const content = new DocumentFragment()
  for (const leaf of leaves) content.append(leaf)
  parent.replaceChildren(content)
}
