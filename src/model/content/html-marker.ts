import { findTagEnd } from '../text/tag-scan'
import { findWholeWord, foldCase } from '../text/whole-word'

interface Mark {
  start: number
  end: number
  /** Attributes of the span around the words. */
  attributes: string
}

const TAKEN = 1
/** The state of a place inside a character reference, where no word begins or ends. */
const GLUED = 2

/** Ends the opening tag of each span. HTML that contains it has been marked before. */
const signature = 'data-tandro-wrapper>'

/**
 * Wraps words of an HTML text in spans. It never splits a tag or a character reference such as "&amp;", and marks no
 * word twice.
 */
export class HtmlMarker {
  private readonly html: string
  private readonly foldedHtml: string
  /** Where the last drawing ends. Those that are never closed would each be searched to the end. */
  private readonly lastDrawingEnd: number
  /** `TAKEN` or `GLUED` for each character of the HTML, and 0 where a mark is possible. */
  private readonly states: Uint8Array
  private readonly marks: Mark[] = []

  constructor(html: string) {
    this.html = html
    this.foldedHtml = foldCase(html)
    this.lastDrawingEnd = this.foldedHtml.lastIndexOf('</svg')
    this.states = new Uint8Array(html.length)
    for (const { index, 0: reference } of html.matchAll(/&#?\w+;/g)) {
      this.states.fill(GLUED, index + 1, index + reference.length)
    }
    this.takeTags()
  }

  private takeTags() {
    let start = this.html.indexOf('<')
    while (start >= 0) {
      const end = this.findEnd(start)
      this.states.fill(TAKEN, start, end)
      start = this.html.indexOf('<', end)
    }
  }

  /** Of a tag, a marked word or a drawing, which a span within it would end. */
  private findEnd(start: number): number {
    const tagEnd = findTagEnd(this.html, start)
    const isMark = this.html.endsWith(signature, tagEnd)
    if (isMark) return this.html.indexOf('>', tagEnd) + 1 || this.html.length
    const isDrawing = start < this.lastDrawingEnd && this.foldedHtml.startsWith('<svg', start)
    return isDrawing ? Math.max(tagEnd, this.foldedHtml.indexOf('</svg', tagEnd)) : tagEnd
  }

  /** Finds the next place where the words are not part of a longer word and not marked yet. */
  find(words: string, { from = 0, caseSensitive = false } = {}): { start: number; end: number } | undefined {
    const [text, sought] = caseSensitive ? [this.html, words] : [this.foldedHtml, foldCase(words)]
    let start = findWholeWord(text, sought, from)
    while (start >= 0 && !this.isFree(start, start + sought.length)) {
      start = findWholeWord(text, sought, start + 1)
    }
    return start < 0 ? undefined : { start, end: start + sought.length }
  }

  private isFree(start: number, end: number): boolean {
    if (this.states[start] === GLUED || this.states[end] === GLUED) return false
    return !this.states.subarray(start, end).includes(TAKEN)
  }

  mark(mark: Mark) {
    this.states.fill(TAKEN, mark.start, mark.end)
    this.marks.push(mark)
  }

  toHtml(): string {
    const pieces: string[] = []
    let rest = 0
    for (const { start, end, attributes } of this.marks.sort((one, other) => one.start - other.start)) {
      const words = this.html.slice(start, end)
      pieces.push(this.html.slice(rest, start), `<span ${attributes} ${signature}${words}</span>`)
      rest = end
    }
    return pieces.join('') + this.html.slice(rest)
  }
}
