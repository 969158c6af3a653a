import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { ExportFormat } from '../../model/ai/export-format'
import type { Tag, TagDraft, TagJson } from '../../model/library/tag'
import {
  type Follower,
  getDefaultBufferSettings,
  getDefaultWebhookSettings,
} from '../../model/library/team-sharing'
import type { TagEvents } from './tag-events'

/** Some articles, or all those of a stream. */
interface Selection {
  entryIds?: string[]
  streamId?: string
}

/** Boards of the team. Someone without a team gets empty lists. */
export class EnterpriseTags extends Observable<TagEvents> {
  /** How the articles of a board go out until somebody sets it up. */
  readonly getDefaultBufferSettings = getDefaultBufferSettings
  readonly getDefaultWebhookSettings = getDefaultWebhookSettings

  /** All of them but the archived ones. */
  async askListTags(): Promise<Tag[]> {
    return unbuilt() ?? []
  }

  async askListArchivedTags(): Promise<Tag[]> {
    return unbuilt() ?? []
  }

  /** Those that the user follows. */
  async askListSubscribedTags(): Promise<Tag[]> {
    return unbuilt() ?? []
  }

  async askListNonSubscribedTags(): Promise<Tag[]> {
    return unbuilt() ?? []
  }

  /** Those that the user follows, in the user's order. */
  async askListRankedSubscribedTags(): Promise<Tag[]> {
    return unbuilt() ?? []
  }

  async askIsSubscribed(tagId: string): Promise<boolean> {
    return unbuilt(tagId)
  }

  async askListTagSubscribedUsers(tagId: string): Promise<Follower[]> {
    return unbuilt(tagId) ?? []
  }

  /** Also archived boards, and those that the app makes up itself, such as all of them together. */
  async askLookupTag(tagId: string): Promise<Tag | undefined> {
    return unbuilt(tagId)
  }

  askMetadata(tagId: string): Promise<Tag | undefined> {
    return this.askLookupTag(tagId)
  }

  /** Who makes a board follows it. */
  async askSave(tag: TagDraft): Promise<TagJson> {
    return unbuilt(tag)
  }

  async askSaveTags(tags: TagDraft[]): Promise<void> {
    unbuilt(tags)
  }

  async askSubscribeTag(tagId: string): Promise<void> {
    unbuilt(tagId)
  }

  async askSubscribeTags(tags: TagJson[]): Promise<void> {
    unbuilt(tags)
  }

  async askUnsubscribeTag(tagId: string): Promise<void> {
    unbuilt(tagId)
  }

  async askSubscribeUser(tagId: string, userId: string): Promise<void> {
    unbuilt(tagId, userId)
  }

  async askSubscribeUsers(tagId: string, userIds: string[]): Promise<void> {
    unbuilt(tagId, userIds)
  }

  async askUnsubscribeUser(tagId: string, userId: string): Promise<void> {
    unbuilt(tagId, userId)
  }

  async askArchiveTag(tagId: string): Promise<void> {
    unbuilt(tagId)
  }

  async askUnarchiveTag(tag: TagJson): Promise<void> {
    unbuilt(tag)
  }

  /** For good, with the articles on it. */
  async askDeleteTag(tagId: string): Promise<void> {
    unbuilt(tagId)
  }

  async askSaveCoverImage(tagId: string, image: File): Promise<void> {
    unbuilt(tagId, image)
  }

  async askSendNewsletter(tagId: string): Promise<unknown> {
    return unbuilt(tagId)
  }

  /** Saves the threat indicators of articles as a file. */
  async askDownloadIocs(selection: Selection, format: ExportFormat, boardLabel: string): Promise<void> {
    unbuilt(selection, format, boardLabel)
  }

  /** The address of a map of the attacks that articles tell about. */
  async askMitreNavigatorUrl(name: string, selection: Selection): Promise<string | undefined> {
    return unbuilt(name, selection)
  }
}
