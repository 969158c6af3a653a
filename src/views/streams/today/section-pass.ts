import { failWhenSlow } from '../../../core/base/tell-when-slow'
import type { JSONEntry } from '../../../model/entry/entry'
import { getErrorMessage, isConnectionLost } from '../../../model/error-message'

/** A part of the page under a heading of its own, such as a folder. */
export interface Section {
  label: string
  /** Missing where the articles are no stream. */
  streamId?: string
  askEntries: () => Promise<JSONEntry[]>
  /** A section without unread articles is passed over. Missing where nobody counts them. */
  countUnread?: () => number
}

export interface FilledSection extends Pick<Section, 'label' | 'streamId'> {
  entries: JSONEntry[]
}

export interface LoadedSections {
  /** Those with articles, in the order in which they have come. */
  filled: FilledSection[]
  /** The page has sections, with articles or without. */
  hasSections: boolean
  /** All of them have been asked for. */
  hasAll: boolean
  isLoading: boolean
  /** The connection is lost: only the reader goes on. */
  isInterrupted: boolean
  /** Why something is missing. */
  error?: string
  /** How many articles there are to review, as far as one can tell by now. */
  maxEntryCount?: number
}

/** So many articles a section brings at most. */
export const PageSectionSize = {
  featured: 6,
  /** Where there are hardly any other sections. */
  medium: 20,
} as const

/**
 * Loads the sections of a page one after another, only as far as the screen needs them. Who loads the page anew makes
 * another one of these, so that late answers can't mix with the new ones.
 */
export class SectionPass {
  private readonly askSections: () => Promise<Section[]>
  private readonly onChange: () => void
  private loaded: LoadedSections = {
    filled: [],
    hasSections: false,
    hasAll: false,
    isLoading: true,
    isInterrupted: false,
  }
  /** Missing until it is known which ones there are. */
  private sections?: Section[]
  private readonly asked = new Set<Section>()
  private failed: Section[] = []
  /** How many articles to load by now. */
  private wanted = 0

  constructor(askSections: () => Promise<Section[]>, onChange: () => void) {
    this.askSections = askSections
    this.onChange = onChange
  }

  getLoaded(): LoadedSections {
    return this.loaded
  }

  /** Resolves when there is something to read, or nothing to wait for; then goes on until there is `enough`. */
  async askFirst(enough: number): Promise<void> {
    this.wanted = 1
    await this.loadWanted()
    if (this.wanted > 0) void this.askUntil(enough)
  }

  /** Asks for no further section, until somebody wants more. */
  stop() {
    this.wanted = 0
  }

  /** The next section with articles. */
  async askMore(): Promise<void> {
    const { hasAll, isInterrupted, isLoading } = this.loaded
    if (!hasAll && !isInterrupted && !isLoading) await this.askUntil(this.countEntries() + 1)
  }

  /** Tries again what has failed. It comes last: nothing may grow above what somebody reads. */
  async askMissing(): Promise<void> {
    for (const section of this.failed) this.asked.delete(section)
    this.failed = []
    this.change({ isInterrupted: false, error: undefined })
    await this.askMore()
  }

  remove(entryId: string) {
    const filled = this.loaded.filled.map(({ entries, ...section }) => ({
      ...section,
      entries: entries.filter(({ id }) => id !== entryId),
    }))
    this.change({ filled: filled.filter(({ entries }) => entries.length > 0) })
  }

  private async askUntil(count: number) {
    this.wanted = count
    this.change({ isLoading: true })
    await this.loadWanted()
    this.change({ isLoading: false })
  }

  private async loadWanted() {
    while (this.countEntries() < this.wanted && !this.loaded.hasAll && !this.loaded.isInterrupted) {
      try {
        await this.loadNext()
      } catch (error) {
        console.warn('[today] the page is not complete', error)
        this.change({ error: getErrorMessage(error), isInterrupted: true })
      }
    }
  }

  private async loadNext() {
    if (!this.sections) {
      this.sections = await this.askSections()
      return this.change()
    }
    const [section] = this.listWaiting()
    if (!section) return this.change()
    const { label, streamId } = section
    const answer = this.askEntries(section)
    // As long as there is nothing to read, the page itself tells that it takes long.
    const entries = this.withoutShown(await (this.countEntries() > 0 ? failWhenSlow(answer) : answer))
    this.asked.add(section)
    this.change(entries.length > 0 ? { filled: [...this.loaded.filled, { label, streamId, entries }] } : {})
  }

  /** A section that fails is passed over, unless the others would fail for the same reason. */
  private async askEntries(section: Section): Promise<JSONEntry[]> {
    try {
      return await section.askEntries()
    } catch (error) {
      if (isConnectionLost(error)) throw error
      console.warn('[today] a section did not load', error)
      this.failed.push(section)
      this.change({ error: getErrorMessage(error) })
      return []
    }
  }

  private withoutShown(entries: JSONEntry[]): JSONEntry[] {
    const shown = new Set(this.loaded.filled.flatMap((section) => section.entries.map(({ id }) => id)))
    return entries.filter(({ id }) => !shown.has(id))
  }

  private listWaiting(): Section[] {
    const { asked, sections = [] } = this
    return sections.filter((section) => !asked.has(section) && section.countUnread?.() !== 0)
  }

  private countEntries({ filled } = this.loaded): number {
    return filled.reduce((sum, { entries }) => sum + entries.length, 0)
  }

  private change(changes: Partial<LoadedSections> = {}) {
    const loaded = { ...this.loaded, ...changes }
    if (this.sections) {
      const waiting = this.listWaiting()
      const expected = waiting.map(({ countUnread }) =>
        Math.min(countUnread?.() ?? 0, PageSectionSize.featured),
      )
      loaded.hasSections = this.sections.length > 0
      loaded.hasAll = waiting.length === 0
      loaded.maxEntryCount = expected.reduce((sum, count) => sum + count, this.countEntries(loaded))
    }
    this.loaded = loaded
    this.onChange()
  }
}
