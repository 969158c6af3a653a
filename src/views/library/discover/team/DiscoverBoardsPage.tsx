import { useAsked } from '../../../../core/base/service-hooks'
import type { PageProps } from '../../../../navigation/page-manager'
import { MobileTeamBoardCard } from '../../../../ui/mobile/cards/MobileTeamBoardCard'
import { TeamListPage } from './TeamListPage'

export function DiscoverBoardsPage({ pageManager }: PageProps) {
  const service = corvane.service('enterprisetags')
  const boards = useAsked(() => service.askListTags(), { enterprisetags: ['onTagsChanged'] }, '')
  const reload = async () => {
    // Makes a new request: a mere `askAgain` would wait for the one that hangs.
    await service.askRefresh()
    boards.askAgain()
  }
  return (
    <TeamListPage
      cards={boards.answer?.map((board) => <MobileTeamBoardCard key={board.id} board={board} />)}
      error={!boards.isAsking && boards.error}
      newRoute="createTeamBoard"
      onReload={reload}
      pageManager={pageManager}
      title="Team Boards"
    />
  )
}
