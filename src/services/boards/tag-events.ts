/** What both the user's own boards and those of the team tell. */
export interface TagEvents {
  /** A new board has no id yet. */
  onTagChanged: [tagId?: string]
  onTagsChanged: []
  onBoardsOrderChanged: []
}
