import type { ReadLaterIntegration } from '../account/integrations'
import { LanguageNames } from '../language/language-names'
import { buildStreamId, TagLabels } from '../stream/stream-id'
import { Durations } from '../time/durations'
import type { EntryFeedback } from './entry-json'
import type { EntryMetadata, NavigationMode } from './entry-metadata'
import type { EntryInfo } from './read-entry'

/** What an article is, and what its reader did with it. */
export class EntryState {
  readonly id: string
  readonly feedId?: string
  readonly jsonInfo: EntryInfo
  readonly metadata: EntryMetadata
  /** Milliseconds that the reader spent on it. */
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

  /** In English, as "French". Returns nothing when the cloud does not translate the language. */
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

  /** By which articles are sorted from newest or from oldest. */
  getCrawlTime(): number {
    return this.jsonInfo.crawled
  }

  /** When the user put it where it is listed. */
  getActionDate(): Date | undefined {
    return this.actionDate
  }

  setActionDate(time: number | undefined) {
    this.actionDate = time ? new Date(time) : undefined
  }

  /** Hours since it was last changed. */
  getAge(): number {
    return (Date.now() - this.jsonInfo.updated) / Durations.hour
  }

  /** Roughly: 1, 7, 31 or 365, for what is newer than a day, a week, a month, and all else. */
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

  /** The user keeps it unread: marking its whole stream as read passes it over. */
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

  /** What the user has chosen for it, if anything. */
  setNavigation(navigation: NavigationMode | undefined) {
    this.metadata.navigation = navigation
  }

  /** The address of the copy that was saved in another service. */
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
