import { foldCase } from '../../../model/text/whole-word'

/** A part of an article, counted over its text without any markup. */
export interface Passage {
  start: number
  end: number
}

/** What the app itself has put into an article is no part of its text, nor are cells that only make room. */
const uncounted = '.HighlightMarker, .rarozare-header__metadata, .ArticleBody__room'

/** Newsletters begin with words that only lists of e-mails show. */
const hidden = '[hidden], [style*="display:none" i], [style*="display: none" i]'

export function readText(body: Element): string {
  return listTexts(body)
    .map(({ data }) => data)
    .join('')
}

/** As long, with blanks for what is hidden. */
export function readVisibleText(body: Element): string {
  return listTexts(body)
    .map(({ data, parentElement }) => (parentElement?.closest(hidden) ? ' '.repeat(data.length) : data))
    .join('')
}

/** The part of a selection that lies in the article; nothing when none does. */
export function locate(body: Element, range: Range): Passage | undefined {
  let position = 0
  let passage: Passage | undefined
  for (const text of listTexts(body)) {
    if (range.intersectsNode(text)) {
      const from = text === range.startContainer ? range.startOffset : 0
      const to = text === range.endContainer ? range.endOffset : text.length
      passage = { start: passage?.start ?? position + from, end: position + to }
    }
    position += text.length
  }
  return passage && passage.start < passage.end ? passage : undefined
}

/** Its words as they stand in the markup, with a blank between blocks. */
export function readPassage(body: Element, { start, end }: Passage): string {
  let position = 0
  let words = ''
  let lastBlock: Element | null = null
  for (const text of listTexts(body)) {
    const piece = text.data.slice(Math.max(start - position, 0), Math.max(end - position, 0))
    position += text.length
    if (!piece) continue
    const block = findBlock(text)
    words += block === lastBlock ? piece : ` ${piece}`
    lastBlock = block
  }
  return words.replace(/\s+/g, ' ').trim()
}

function findBlock({ parentElement }: Text): Element | null {
  let block = parentElement
  while (block && getComputedStyle(block).display.startsWith('inline')) block = block.parentElement
  return block
}

export function selectPassage(body: Element, { start, end }: Passage) {
  getSelection()?.setBaseAndExtent(...findPoint(body, start), ...findPoint(body, end, true))
}

/** Remembers what is selected. The answer selects it again where changes of the text's nodes have shortened it. */
export function holdSelection(body: Element): () => void {
  const selection = getSelection()
  if (!selection || selection.isCollapsed) return () => {}
  const words = String(selection)
  const { endContainer, endOffset } = selection.getRangeAt(0)
  const hold = (node: Node | null, offset: number) => {
    if (!node || !body.contains(node)) return () => [node ?? body, offset] as const
    const before = document.createRange()
    before.setStart(body, 0)
    before.setEnd(node, offset)
    const place = locate(body, before)?.end ?? 0
    return () => findPoint(body, place, node === endContainer && offset === endOffset)
  }
  const anchor = hold(selection.anchorNode, selection.anchorOffset)
  const focus = hold(selection.focusNode, selection.focusOffset)
  return () => {
    if (String(selection) !== words) selection.setBaseAndExtent(...anchor(), ...focus())
  }
}

/** Where two text nodes meet, a passage begins in the second one and ends in the first one. */
function findPoint(body: Element, place: number, isEnd = false): readonly [Node, number] {
  let position = 0
  for (const text of listTexts(body)) {
    const offset = place - position
    if (offset < text.length || (isEnd && offset === text.length)) return [text, offset]
    position += text.length
  }
  return [body, body.childNodes.length]
}

/**
 * Where the words stand first, in all of the text or in a part of it. Blanks may differ: between paragraphs a selection
 * has some, and the text has none.
 */
export function findPassage(
  text: string,
  words: string,
  { start, end }: Passage = { start: 0, end: text.length },
  ignoreCase = false,
): Passage | undefined {
  const fold = ignoreCase ? foldCase : String
  const part = fold(text.slice(start, end))
  // Not a regular expression: browsers refuse one as long as some highlights are.
  const [first = '', ...others] = fold(words).trim().split(/\s+/)
  for (let from = part.indexOf(first); first && from >= 0; from = part.indexOf(first, from + 1)) {
    let place = from + first.length
    const isWhole = others.every((word) => {
      while (/\s/.test(part.charAt(place))) place++
      const isNext = part.startsWith(word, place)
      place += word.length
      return isNext
    })
    if (isWhole) return { start: start + from, end: start + place }
  }
  return undefined
}

/** Where the words stand in the smallest part of the article that holds a passage and has them. */
export function findAround(
  body: Element,
  words: string,
  { start, end }: Passage,
  { article = readText(body), ignoreCase = false } = {},
): Passage | undefined {
  const [first, last] = [findText(body, start), findText(body, end - 1)]
  if (!first || !last) return undefined
  const range = document.createRange()
  range.setStart(first, 0)
  range.setEnd(last, last.length)
  let holder: Node | null = range.commonAncestorContainer
  while (holder && body.contains(holder)) {
    range.selectNodeContents(holder)
    const around = locate(body, range)
    const found = around && findPassage(article, words, around, ignoreCase)
    if (found) return found
    holder = holder.parentNode
  }
  return undefined
}

/** Around a passage. Nobody could delete a highlight of its words if nothing behind it told of them. */
export function findDrawing(body: Element, { start }: Passage): Element | null | undefined {
  return findText(body, start)?.parentElement?.closest('svg:not(svg svg)')
}

function findText(body: Element, place: number): Text | undefined {
  let position = 0
  return listTexts(body).find((text) => {
    position += text.length
    return position > place
  })
}

/**
 * Puts a span around each text node of a passage, except for the white space between blocks, such as table rows, and for
 * the words of drawings: there a span hides them.
 */
export function wrapPassage(body: Element, { start, end }: Passage, className: string): HTMLElement[] {
  let position = 0
  const pieces: Text[] = []
  for (const text of listTexts(body)) {
    const from = Math.max(start - position, 0)
    const to = Math.max(Math.min(end - position, text.length), from)
    position += text.length
    if (!text.data.slice(from, to).trim() || text.parentElement instanceof SVGElement) continue
    const piece = from > 0 ? text.splitText(from) : text
    if (to - from < piece.length) piece.splitText(to - from)
    pieces.push(piece)
  }
  return pieces.map((piece) => {
    const wrapper = document.createElement('span')
    wrapper.className = className
    piece.replaceWith(wrapper)
    wrapper.append(piece)
    return wrapper
  })
}

export function unwrap(wrapper: Element) {
  const parent = wrapper.parentNode
  wrapper.replaceWith(...wrapper.childNodes)
  parent?.normalize()
}

function listTexts(body: Element): Text[] {
  const walker = document.createTreeWalker(body, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT, (node) => {
    if (node instanceof Text) return NodeFilter.FILTER_ACCEPT
    return (node as Element).matches(uncounted) ? NodeFilter.FILTER_REJECT : NodeFilter.FILTER_SKIP
  })
  const texts: Text[] = []
  while (walker.nextNode()) texts.push(walker.currentNode as Text)
  return texts
}
