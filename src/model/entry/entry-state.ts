import type { ReadLaterIntegration } from '../account/integrations'
import { LanguageNames } from '../language/language-names'
import { buildStreamId, TagLabels } from '../stream/stream-id'
import { Durations } from '../time/durations'
import type { EntryFeedback } from './entry-json'
import type { EntryMetadata, NavigationMode } from './entry-metadata'
import type { EntryInfo } from './read-entry'

/** The basic data of an article, and what the user has done with it. */
export class EntryState {
  readonly id: string
  readonly feedId?: string
  readonly jsonInfo: EntryInfo
  readonly metadata: EntryMetadata
  /** In ms. How long the user has read the article. */
  readTime?: number
  private actionDate?: Date
  private keptUnread = false

  constructor(info: EntryInfo, metadata: EntryMetadata) {
    this.id = info.id
    this.feedId = info.origin?.streamId || info.canonicalFeed?.[0]?.streamId
    this.jsonInfo = info
    this.metadata = metadata
    this.setActionDate(info.actionTimestamp)
    if (info.tags?.some(({ id }) => id.includes(`tag/${TagLabels.read}`))) metadata.isRecentlyRead = true
  }

  getId(): string {
    return this.id
  }

  getFeedId(): string | undefined {
    return this.feedId
  }

  getViaStreamId(): string | undefined {
    return this.metadata.viaStreamId
  }

  getLanguageCode(): string | undefined {
    return this.jsonInfo.language
  }

  /**
   * The English name of the language, such as "French". Returns nothing when the cloud can't translate the language.
   */
  getLanguage(): string | undefined {
    const { language = '' } = this.jsonInfo
    return Object.hasOwn(LanguageNames, language) ? LanguageNames[language] : undefined
  }

  getLastModifiedDate(): Date {
    return new Date(this.jsonInfo.updated)
  }

  getCrawledDate(): Date {
    return new Date(this.jsonInfo.crawled)
  }

  /** Articles are sorted by this time. */
  getCrawlTime(): number {
    return this.jsonInfo.crawled
  }

  /** When the user added it to the list that shows it. */
  getActionDate(): Date | undefined {
    return this.actionDate
  }

  setActionDate(time: number | undefined) {
    this.actionDate = time ? new Date(time) : undefined
  }

  /** In hours, since the last change. */
  getAge(): number {
    return (Date.now() - this.jsonInfo.updated) / Durations.hour
  }

  /** Returns 1, 7, 31 or 365: the article is less than a day, a week or a month old, or older. */
  getAgeInDays(): number {
    const days = Math.floor((Date.now() - this.jsonInfo.updated) / Durations.day)
    return [1, 7, 31].find((limit) => days < limit) ?? 365
  }

  isRead(): boolean {
    return this.jsonInfo.unread === false
  }

  markAsRead() {
    this.jsonInfo.unread = false
    this.metadata.isRecentlyRead = true
    this.keptUnread = false
  }

  /** Marks the article as kept unread. It then stays unread when its whole stream is marked as read. */
  undoMarkAsRead() {
    this.jsonInfo.unread = true
    this.metadata.isRecentlyRead = false
    this.keptUnread = true
  }

  wasKeptUnread(): boolean {
    return this.keptUnread
  }

  undoKeptUnread() {
    this.keptUnread = false
  }

  isRecentlyRead(): boolean {
    return Boolean(this.metadata.isRecentlyRead)
  }

  setIsRecentlyRead(isRecentlyRead: boolean) {
    this.metadata.isRecentlyRead = isRecentlyRead
  }

  getNavigation(): NavigationMode {
    const { defaultNavigation, isNewsletter, navigation } = this.metadata
    if (isNewsletter) return 'inline'
    return navigation ?? defaultNavigation ?? 'inline'
  }

  /** Sets how the article opens, if the user has chosen that. */
  setNavigation(navigation: NavigationMode | undefined) {
    this.metadata.navigation = navigation
  }

  /** The address of the copy that was saved in an outside service. */
  getDecoration(service: ReadLaterIntegration): string | undefined {
    return this.jsonInfo.decorations?.[service]
  }

  setDecoration(service: ReadLaterIntegration, address: string) {
    this.jsonInfo.decorations = { ...this.jsonInfo.decorations, [service]: address }
  }

  getFeedback(): EntryFeedback | undefined {
    return this.jsonInfo.feedback
  }

  setFeedback(feedback: EntryFeedback) {
    this.jsonInfo.feedback = feedback
  }

  deleteFeedback() {
    this.jsonInfo.feedback = undefined
  }

  protected getReadLaterId(): string {
    return buildStreamId('tag', TagLabels.saved, this.metadata.userId)
  }
}
