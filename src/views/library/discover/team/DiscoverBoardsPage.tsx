/*
 * Asks the enterprisetags service for the team's tags and turns each into a card for TeamListPage.
 * Until there is an answer the cards are undefined, which draws as loading, while an empty list
 * draws "No Team Boards yet".
 */
import { useAsked } from '../../../../core/base/service-hooks'
import type { PageProps } from '../../../../navigation/page-manager'
import { MobileTeamBoardCard } from '../../../../ui/mobile/cards/MobileTeamBoardCard'
import { TeamListPage } from './TeamListPage'

export function DiscoverBoardsPage({ pageManager }: PageProps) {
  const service = corvane.service('enterprisetags')
  const boards = useAsked(() => service.askListTags(), { enterprisetags: ['onTagsChanged'] }, '')
  return (
    <TeamListPage
      asked={boards}
      cards={boards.answer?.map((board) => <MobileTeamBoardCard key={board.id} board={board} />)}
      newRoute="createTeamBoard"
      pageManager={pageManager}
      title="Team Boards"
    />
  )
}
