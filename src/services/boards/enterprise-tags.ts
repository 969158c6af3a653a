import { Observable } from '../../core/base/observable'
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
}
