/*
 * Shows a board of the team as a `TeamCard`, which gets its requests from the `enterprisetags`
 * service and asks again whether the board is followed when that service reports a changed tag.
 */
import { pageRoute } from '../../../model/address/page-route'
import type { Tag } from '../../../model/library/tag'
import { Board } from '../../icons'
import { TeamCard } from './TeamCard'

interface MobileTeamBoardCardProps {
  board: Pick<Tag, 'cover' | 'id' | 'label' | 'users'>
}

/**
 * Without `users` the card counts none and says "0 members".
 */
export function MobileTeamBoardCard({ board: { cover, id, label, users = [] } }: MobileTeamBoardCardProps) {
  const boards = corvane.service('enterprisetags')
  return (
    <TeamCard
      id={id}
      askFollow={() => boards.askSubscribeTag(id)}
      askIsFollowed={() => boards.askIsSubscribed(id)}
      askUnfollow={() => boards.askUnsubscribeTag(id)}
      cover={cover}
      glyph={Board}
      label={label}
      occasions={{ enterprisetags: ['onTagChanged', 'onTagsChanged'] }}
      route={pageRoute('board/content', id)}
      sub={`${users.length} members`}
    />
  )
}
