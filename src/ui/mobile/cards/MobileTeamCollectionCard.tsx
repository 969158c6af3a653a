/*
 * Shows a collection of the team as a `TeamCard`. It binds the card's three requests to the id and
 * the `enterprisecollections` service, and names the events of that service after which the
 * followed state may differ.
 */
import { pageRoute } from '../../../model/address/page-route'
import type { Collection } from '../../../model/library/collection'
import { Folder } from '../../icons'
import { TeamCard } from './TeamCard'

interface MobileTeamCollectionCardProps {
  /**
   * Unlike the users of a board, `feeds` has no default here: a caller passes an empty list for "0
   * feeds".
   */
  collection: Pick<Collection, 'cover' | 'feeds' | 'id' | 'label'>
}

export function MobileTeamCollectionCard({
  collection: { cover, feeds, id, label },
}: MobileTeamCollectionCardProps) {
  const folders = corvane.service('enterprisecollections')
  return (
    <TeamCard
      id={id}
      askFollow={() => folders.askSubscribeCollection(id)}
      askIsFollowed={() => folders.askIsSubscribed(id)}
      askUnfollow={() => folders.askUnsubscribeCollection(id)}
      cover={cover}
      glyph={Folder}
      label={label}
      occasions={{ enterprisecollections: ['onCollectionChanged', 'onCollectionsChanged'] }}
      route={pageRoute('collection/content', id)}
      sub={`${feeds.length} feeds`}
    />
  )
}
