import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Tag } from '../../model/library/tag'
import { getDefaultBufferSettings, getDefaultWebhookSettings } from '../../model/library/team-sharing'

interface EnterpriseTagsEvents {
  /** A new board has no id yet. */
  onTagChanged: [tagId?: string]
  onTagsChanged: []
  onBoardsOrderChanged: []
}

/** Boards of the team. */
export class EnterpriseTags extends Observable<EnterpriseTagsEvents> {
  /** How the articles of a board go out until somebody sets it up. */
  readonly getDefaultBufferSettings = getDefaultBufferSettings
  readonly getDefaultWebhookSettings = getDefaultWebhookSettings

  /** Also boards that the app makes up itself, such as all of them together. */
  async askLookupTag(tagId: string): Promise<Tag | undefined> {
    return unbuilt(tagId)
  }
}
