/*
 * Fills the shared TeamListPage with the collections of the team, one card for each, and names the
 * route on which a new one is made.
 */
import { useAsked } from '../../../../core/base/service-hooks'
import type { PageProps } from '../../../../navigation/page-manager'
import { MobileTeamCollectionCard } from '../../../../ui/mobile/cards/MobileTeamCollectionCard'
import { TeamListPage } from './TeamListPage'

export function DiscoverCollectionsPage({ pageManager }: PageProps) {
  const service = corvane.service('enterprisecollections')
  // The third argument is constant, because the question takes nothing from the props. `answer`
  // must stay undefined until it arrives: an empty list would say "No Team Feeds yet".
  const folders = useAsked(
    () => service.askListCollections(),
    { enterprisecollections: ['onCollectionsChanged'] },
    '',
  )
  return (
    <TeamListPage
      asked={folders}
      cards={folders.answer?.map((folder) => (
        <MobileTeamCollectionCard key={folder.id} collection={folder} />
      ))}
      newRoute="createTeamCollection"
      pageManager={pageManager}
      title="Team Feeds"
    />
  )
}
