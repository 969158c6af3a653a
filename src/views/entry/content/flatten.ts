/** Real articles stay below these. */
const MOST_LEVELS = 60
const MOST_BOXES = 10

/**
 * Browsers lay out what lies within each other by functions that call each other: some hundred levels exhaust the stack
 * of a phone, and the app ends. Of what lies deeper only the texts and pictures stay.
 */
export function flatten(article: ParentNode) {
  flattenWithin(article, findBroken(article))
}

function flattenWithin(parent: ParentNode, broken: Set<Element>, level = 0, boxes = 0, indents = 0) {
  if (level === MOST_LEVELS) return keepLeaves(parent)
  for (let element = parent.firstElementChild; element; element = element.nextElementSibling) {
    const isBox = broken.has(element) || isCostlyBox(element as HTMLElement)
    const isIndented = indented.test(element.tagName)
    const isLayer = element.matches(layer)
    if (isLayer && boxes === MOST_BOXES) dropEffects(element as HTMLElement)
    if (!element.firstElementChild) continue
    if ((isBox && boxes === MOST_BOXES) || (isIndented && indents === MOST_BOXES)) {
      makePlain(element as HTMLElement)
    }
    flattenWithin(
      element,
      broken,
      level + 1,
      Math.min(boxes + Number(isBox || isLayer), MOST_BOXES),
      Math.min(indents + Number(isIndented), MOST_BOXES),
    )
  }
}

/**
 * Finds the inline elements that hold a block, also within other inline ones: browsers lay out each of them as a box. All
 * at once, because looking for blocks from each level takes seconds.
 */
function findBroken(article: ParentNode): Set<Element> {
  const broken = new Set<Element>()
  for (const block of article.querySelectorAll('*')) {
    if (!(block instanceof HTMLElement) || isInline(block)) continue
    let holder = block.parentElement
    while (holder && isInline(holder) && !broken.has(holder)) {
      broken.add(holder)
      holder = holder.parentElement
    }
  }
  return broken
}

/** Browsers show any other element of HTML inline, unless a style says otherwise. */
const blocks =
  /^(ADDRESS|ARTICLE|ASIDE|BLOCKQUOTE|CAPTION|CENTER|COL(GROUP)?|D[DLT]|DETAILS|DI[RV]|FIGCAPTION|FIGURE|FOOTER|H[1-6R]|HEADER|HGROUP|LI|MENU|NAV|[OU]L|P|PRE|SEARCH|SECTION|SUMMARY|T(ABLE|BODY|[DHR]|FOOT|HEAD))$/

function isInline(element: HTMLElement): boolean {
  const { display, float } = element.hasAttribute('style') ? element.style : { display: '', float: '' }
  if (/left|right|inline/.test(float)) return false
  if (display) return display === 'inline' || display === 'contents'
  return element instanceof HTMLElement && !blocks.test(element.tagName)
}

/** Each makes its lines narrower, until every letter has one of its own. */
const indented = /^(BLOCKQUOTE|DD|DIR|MENU|OL|UL)$/

/**
 * Inline blocks, floats and the like take the most of the stack. Flex boxes lay out what they hold more than once: each
 * within another takes twice as long again.
 */
const costly = /(display|float): [^;]*(box|flex|inline[- ]\w|left|math|right|ruby)/

/** Few elements have a style, and reading one is slow. */
function isCostlyBox(element: HTMLElement): boolean {
  if (/^(RT|RUBY)$/.test(element.tagName)) return true
  if (element.tagName === 'math' && element.parentElement?.closest('math')) return true
  return element.hasAttribute('style') && costly.test(element.style.cssText)
}

/**
 * The element stays, with all that its children inherit. A block that isn't indented also keeps its background: white
 * words could not be read without it.
 */
function makePlain(element: HTMLElement) {
  const { hidden, style, tagName } = element
  // Another `display` would show it.
  if (style.display === 'none' || (hidden && !style.display)) return
  const hasNoBox = isInline(element) || indented.test(tagName)
  style.float = 'none'
  if (hasNoBox) style.display = 'contents'
  else style.display = tagName === 'TABLE' ? 'table' : 'block'
}

/** What lies within is drawn into a picture of its own first. Drawings say so by attributes, too. */
const effects = ['mask', 'mix-blend-mode', 'opacity']
const layer = effects.map((effect) => `[${effect}], [style*="${effect}"]`).join()

function dropEffects(element: HTMLElement) {
  for (const effect of effects) {
    element.removeAttribute(effect)
    element.style.removeProperty(effect)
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
