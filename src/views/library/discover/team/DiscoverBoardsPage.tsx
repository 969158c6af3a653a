import { useAsked } from '../../../../core/base/service-hooks'
import type { PageProps } from '../../../../navigation/page-manager'
import { MobileTeamBoardCard } from '../../../../ui/mobile/cards/MobileTeamBoardCard'
import { TeamListPage } from './TeamListPage'

export function DiscoverBoardsPage({ pageManager }: PageProps) {
  const service = corvane.service('enterprisetags')
  const boards = useAsked(() => service.askListTags(), { enterprisetags: ['onTagsChanged'] }, '')
  const reload = async () => {
    // Otherwise this waits for the answer that does not come.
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
