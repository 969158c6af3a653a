import type { ReactNode } from 'react'
import { askSignup } from '../../../auth/ask-signup'
import { Observable } from '../../../core/base/observable'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import { getPartIcon } from '../../../model/ai/part-icon'
import type { JSONEntry } from '../../../model/entry/entry'
import type { Highlight } from '../../../model/entry/entry-json'
import { getIxoSummarySentences } from '../../../model/entry/entry-labels'
import { isAutoTranslationEnabled } from '../../../model/language/translation'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import { Icon } from '../../../ui/icons'
import { partGlyphs } from '../../../ui/icons/part-glyphs'
import {
  findAround,
  findDrawing,
  findPassage,
  holdSelection,
  locate,
  type Passage,
  readPassage,
  readText,
  readVisibleText,
  selectPassage,
  unwrap,
  wrapPassage,
} from './passages'
import { SummarySentenceMarker } from './SummarySentenceMarker'
import { UserHighlightEndMarker } from './UserHighlightEndMarker'

/** Something to show at the end of a highlight. */
export interface HighlightMarker {
  id: string
  container: HTMLElement
  element: ReactNode
}

interface HighlightEvents {
  onHighlightsChanged: []
}

const classNames = { user: 'TextHighlight', ixo: 'TextHighlight--ixo' }

type Kind = keyof typeof classNames

/** Draws the highlights of the team and of the assistant over the text of an article, and makes new ones. */
export class HighlightController extends Observable<HighlightEvents> {
  private entry: JSONEntry
  private readonly body: HTMLElement
  private readonly contextStream?: string
  private markers: readonly HighlightMarker[] = []
  private drawn: { passage: Passage; kind: Kind }[] = []
  /** The places of highlights that the cloud hasn't stored yet. */
  private readonly underWay = new Set<string>()
  /** Functions that remove what was drawn. */
  private undo: (() => void)[] = []
  private isDestroyed = false

  constructor(entry: JSONEntry, body: HTMLElement, contextStream?: string) {
    super()
    this.entry = entry
    this.body = body
    this.contextStream = contextStream
    corvane.service('reader').registerObserver(this)
  }

  override destroy() {
    super.destroy()
    this.isDestroyed = true
    corvane.service('reader').unregisterObserver(this)
    this.clear()
  }

  subscribe = (onHighlightsChanged: () => void): (() => void) => {
    const observer = { onHighlightsChanged }
    this.registerObserver(observer)
    return () => this.unregisterObserver(observer)
  }

  /** The same list until it changes. */
  getMarkers = (): readonly HighlightMarker[] => this.markers

  onEntryAnnotationsChanged(entryId: string) {
    if (entryId === this.entry.id) void this.render()
  }

  /** Highlights what is selected. The selection is read before the first wait, so it may be cleared at once. */
  async add(): Promise<void> {
    const selection = getSelection()
    const passage = this.locateSelection()
    const place = JSON.stringify(passage)
    if (!selection || !passage || this.underWay.has(place)) return
    // It may begin in the title.
    if (!this.body.contains(selection.getRangeAt(0).commonAncestorContainer)) {
      selectPassage(this.body, passage)
    }
    const text = String(selection)
    // A style may have made capitals of them, or hide some: then other clients would not find them again.
    const isFound = this.findExactly({ ...passage, text })
    const highlight = { ...passage, text: isFound ? text : readPassage(this.body, passage), version: 1 }
    if (!corvane.getUserId()) return askSignup()
    this.underWay.add(place)
    const options = { comment: '', contextStream: this.contextStream, highlight }
    await tellWhenSlow(corvane.service('reader').askAddAnnotation(this.entry, options)).finally(() =>
      this.underWay.delete(place),
    )
    // Other words may have been selected meanwhile.
    if (JSON.stringify(this.locateSelection()) === place) getSelection()?.removeAllRanges()
  }

  async delete(annotationId: string): Promise<void> {
    await tellWhenSlow(corvane.service('reader').askDeleteAnnotation(this.entry.id, annotationId))
  }

  /** Whether what is selected may become a highlight. */
  isHighlightable(): boolean {
    if (isAutoTranslationEnabled(this.entry.jsonInfo.language)) return false
    const passage = this.locateSelection()
    return Boolean(passage && String(getSelection()).trim() && !this.overlaps(passage, 'user'))
  }

  private locateSelection(): Passage | undefined {
    const selection = getSelection()
    return selection?.rangeCount ? locate(this.body, selection.getRangeAt(0)) : undefined
  }

  /** Draws all anew. What is drawn stays as it is when the article can't be had. */
  async render(): Promise<void> {
    const reader = corvane.service('reader')
    const entry = await reader.askLookupEntry(this.entry.id).catch(() => undefined)
    if (!entry || this.isDestroyed) return
    this.entry = entry
    const selectAgain = holdSelection(this.body)
    this.clear()
    this.drawUserHighlights()
    const isOurs = isProductAnnouncementUrl(this.entry.feedId)
    const isWanted = corvane.service('preferences').getPreference('ixoHighlightsPref') === 'yes'
    if (isWanted && !isOurs) this.drawIxoHighlights()
    selectAgain()
    this.fire('onHighlightsChanged')
  }

  private clear() {
    for (const undo of this.undo) undo()
    this.undo = []
    this.drawn = []
    this.markers = []
  }

  private drawUserHighlights() {
    for (const annotation of this.entry.listAnnotations()) {
      const passage = annotation.highlight && this.findHighlight(annotation.highlight)
      if (!passage) continue
      const askDelete = () => this.delete(annotation.id)
      const marker = <UserHighlightEndMarker annotation={annotation} onDeleteClick={askDelete} />
      this.draw(passage, 'user', marker)
      // A repeated title shows again where somebody has marked it.
      for (const part of this.body.querySelectorAll('[hidden]:has(.TextHighlight)')) {
        part.removeAttribute('hidden')
      }
    }
  }

  private findHighlight(highlight: Highlight): Passage | undefined {
    const found = this.findExactly(highlight)
    if (found) return found
    const visible = { article: readVisibleText(this.body), ignoreCase: true }
    return findAround(this.body, highlight.text, highlight, visible)
  }

  /** The article may have changed since: then the words count, near to where they stood. */
  private findExactly({ start, end, text }: Omit<Highlight, 'version'>): Passage | undefined {
    const article = readText(this.body)
    const passage = { start, end }
    const same = findPassage(article, text, passage)
    // Phones select the blank beside a word, too.
    if (same && article.slice(start, end).trim().length === same.end - same.start) return same
    return findAround(this.body, text, passage)
  }

  private drawIxoHighlights() {
    const { entry } = this
    const text = readVisibleText(this.body)
    const wantedIds = entry.getAllEntrySearchTermsPartIds()
    for (const part of [...entry.listCommonTopics(), ...entry.listBusinessEvents()]) {
      if (!wantedIds.has(part.id)) continue
      const icon = <Icon glyph={partGlyphs[getPartIcon(part)]} className="TextHighlight__icon" />
      for (const mention of part.mentions ?? []) this.drawIxoHighlight(text, mention.text, icon)
    }
    for (const sentence of getIxoSummarySentences(entry)) {
      this.drawIxoHighlight(text, sentence, <SummarySentenceMarker entryId={entry.id} />)
    }
  }

  /** Only where nothing is marked yet: what people have marked comes first. */
  private drawIxoHighlight(text: string, words: string, marker: ReactNode) {
    const passage = findPassage(text, words)
    if (passage && !this.overlaps(passage)) this.draw(passage, 'ixo', marker)
  }

  private overlaps({ start, end }: Passage, kind?: Kind): boolean {
    return this.drawn.some(
      (other) => (!kind || other.kind === kind) && other.passage.start < end && start < other.passage.end,
    )
  }

  private draw(passage: Passage, kind: Kind, element: ReactNode) {
    const wrappers = wrapPassage(this.body, passage, classNames[kind])
    const last = wrappers.at(-1) ?? (kind === 'user' && findDrawing(this.body, passage))
    if (!last) return
    const container = document.createElement('span')
    container.className = 'HighlightMarker'
    container.addEventListener('click', keepTap)
    last.after(container)
    this.drawn.push({ passage, kind })
    this.markers = [...this.markers, { id: `highlight${this.markers.length}`, container, element }]
    this.undo.push(() => {
      container.remove()
      for (const wrapper of wrappers) unwrap(wrapper)
    })
  }
}

/** The highlight may end in a link or a title, which would open. */
function keepTap(event: MouseEvent) {
  event.preventDefault()
  event.stopPropagation()
}
