import type { ComponentProps, ReactNode } from 'react'
import type { PageProps } from '../../../../navigation/page-manager'
import { Button } from '../../../../ui/kit/base/Button'
import { MobilePage } from '../../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../../ui/mobile/page/PageLoading'

interface TeamListPageProps
  extends Pick<PageProps, 'pageManager'>,
    Pick<ComponentProps<typeof PageLoading>, 'asked'> {
  /** Missing while they are loading. */
  cards?: ReactNode[]
  /** The page on which an admin creates a new one. */
  newRoute: string
  title: string
}

/** Lists all boards, or all folders, of the team, so that the user can open and follow them. */
export function TeamListPage({ asked, cards, newRoute, pageManager, title }: TeamListPageProps) {
  return (
    <MobilePage
      actionsRight={
        corvane.hasAdminBusinessAccess() && (
          <Button
            importance="tertiary"
            color="accent"
            label="New"
            onClick={() => corvane.service('tabsManager').askOpenNewPage(newRoute)}
          />
        )
      }
      pageManager={pageManager}
      title={title}
    >
      {drawCards()}
    </MobilePage>
  )

  function drawCards() {
    if (!cards) return <PageLoading asked={asked} />
    return cards.length > 0 ? cards : <MobilePageMessage>No {title} yet</MobilePageMessage>
  }
}
