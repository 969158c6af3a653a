import { useAsked } from '../../../../core/base/service-hooks'
import type { PageProps } from '../../../../navigation/page-manager'
import { MobileTeamCollectionCard } from '../../../../ui/mobile/cards/MobileTeamCollectionCard'
import { TeamListPage } from './TeamListPage'

export function DiscoverCollectionsPage({ pageManager }: PageProps) {
  const service = corvane.service('enterprisecollections')
  const folders = useAsked(
    () => service.askListCollections(),
    { enterprisecollections: ['onCollectionsChanged'] },
    '',
  )
  const reload = async () => {
    // Makes a new request: a mere `askAgain` would wait for the one that hangs.
    await service.askRefresh()
    folders.askAgain()
  }
  return (
    <TeamListPage
      cards={folders.answer?.map((folder) => (
        <MobileTeamCollectionCard key={folder.id} collection={folder} />
      ))}
      error={!folders.isAsking && folders.error}
      newRoute="createTeamCollection"
      onReload={reload}
      pageManager={pageManager}
      title="Team Feeds"
    />
  )
}
