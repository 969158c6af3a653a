const block =
  /^(address|article|aside|blockquote|center|dd|details|div|dl|dt|figcaption|figure|footer|h\d|header|hr|li|ol|p|section|table|td|th|ul)$/i
const media =
  'img, iframe, video, audio, svg:not([hidden]), hr, meter, progress, .rarozare-video, .twitter-tweet, [data-bluesky-uri], [data-type]'
/** Those of newsletters are known by their size only. */
const headings = 'h1, h2, h3, h4, h5, h6, [style*="--font-size-20"]'

/**
 * Publishers make room by empty paragraphs and rows of line breaks. Here each of them is as high as the room between
 * two paragraphs, and takes none beside it. No text gets longer or shorter: passages are counted over it.
 */
export function closeGaps(article: ParentNode) {
  for (const first of article.querySelectorAll('br')) {
    const { parentNode, previousSibling } = first
    if (!parentNode || first.closest('pre')) continue
    const breaks = listBreaks(first)
    const before = findContent(previousSibling, 'previousSibling')
    const isWithinBlock = parentNode === article || block.test(parentNode.nodeName)
    const endsLine = before ? !block.test(before.nodeName) : !isWithinBlock
    if (endsLine && breaks.length === 1) continue
    first.before(makeGap())
    for (const spare of breaks) spare.remove()
  }
  for (const paragraph of article.querySelectorAll('p')) {
    const { firstChild } = paragraph
    const isFilled = firstChild instanceof Text && /\S/.test(firstChild.data)
    if (!isFilled && !/\S/.test(paragraph.textContent)) softenBlanks(paragraph)
  }
}

/** The line break and those that follow it without text between them. */
function listBreaks(first: HTMLBRElement): HTMLBRElement[] {
  const breaks = [first]
  let next = findContent(first.nextSibling, 'nextSibling')
  while (next instanceof HTMLBRElement) {
    breaks.push(next)
    next = findContent(next.nextSibling, 'nextSibling')
  }
  return breaks
}

/** The next node on that side that isn't blank. */
function findContent(
  start: Node | null | undefined,
  side: 'nextSibling' | 'previousSibling',
): Node | undefined {
  let node = start
  while (node && !(node instanceof Element) && !node.textContent?.trim()) node = node[side]
  return node ?? undefined
}

function makeGap(): HTMLElement {
  const element = document.createElement('span')
  element.className = 'ArticleBody__gap'
  return element
}

/** The browser gives a paragraph of plain blanks no height, so that its neighbours' margins collapse. */
function softenBlanks(paragraph: Element) {
  const texts = document.createTreeWalker(paragraph, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const text = texts.currentNode as Text
    text.data = text.data.replace(/\s/g, ' ')
  }
}

/** Many texts begin with a heading that says what stands above them already, and nothing more. */
export function hideTitle(article: DocumentFragment, title: string) {
  const heading = findFirst(article)?.parentElement?.closest<HTMLElement>(headings)
  if (!heading || heading.querySelector(`a[href], ${media}`)) return
  if (simplify(heading.textContent) !== simplify(title)) return
  heading.hidden = true
  // Unless the article has nothing else.
  heading.hidden = findFirst(article) !== null
}

/** What comes first has no room above it, however deep it lies. */
export function beginAtTop(article: DocumentFragment) {
  let node = findFirst(article)
  while (node && node !== article) {
    if (node instanceof Element) node.classList.add('ArticleBody__start')
    hideBefore(node)
    node = node.parentNode
  }
}

/** Nothing there can be seen, but it would take room. Links may lead to what has a name. */
function hideBefore(node: Node) {
  let earlier = node.previousSibling
  while (earlier) {
    if (earlier instanceof HTMLElement && !earlier.matches('[id], [name], :has([id], [name])')) {
      earlier.hidden = true
    }
    earlier = earlier.previousSibling
  }
}

/** The first words, or the first picture or the like. */
function findFirst(article: DocumentFragment): Node | null {
  const walker = document.createTreeWalker(
    article,
    NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT,
    (node) => {
      if (node instanceof Text)
        return /\S/.test(node.data) ? NodeFilter.FILTER_ACCEPT : NodeFilter.FILTER_SKIP
      const element = node as HTMLElement
      if (element.hidden) return NodeFilter.FILTER_REJECT
      return element.matches(media) ? NodeFilter.FILTER_ACCEPT : NodeFilter.FILTER_SKIP
    },
  )
  return walker.nextNode()
}

/** Whether there is nothing to read or see in it. */
export function isBlank(element: Element): boolean {
  return !/\S/.test(element.textContent) && !element.matches(media) && !element.querySelector(media)
}

function simplify(text: string): string {
  return text.replace(/[\s\p{P}]/gu, '').toLowerCase()
}
