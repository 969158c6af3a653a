import { Observable } from '../../core/base/observable'

interface EnterpriseTagsEvents {
  /** A new board has no id yet. */
  onTagChanged: [tagId?: string]
  onTagsChanged: []
  onBoardsOrderChanged: []
}

/** Boards of the team. */
export class EnterpriseTags extends Observable<EnterpriseTagsEvents> {}
