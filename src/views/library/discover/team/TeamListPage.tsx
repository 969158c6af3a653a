import type { ReactNode } from 'react'
import type { PageProps } from '../../../../navigation/page-manager'
import { Button } from '../../../../ui/kit/base/Button'
import { MobilePage } from '../../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../../ui/mobile/page/MobilePageMessage'
import { PageFailure } from '../../../../ui/mobile/page/PageFailure'
import { PageLoading } from '../../../../ui/mobile/page/PageLoading'

interface TeamListPageProps extends Pick<PageProps, 'pageManager'> {
  /** Undefined until they are known. */
  cards?: ReactNode[]
  /** Why they are not known. */
  error?: unknown
  /** Where an admin makes a new one. */
  newRoute: string
  onReload: () => void
  title: string
}

/** Everything of one kind that the team has, to be looked at and followed. */
export function TeamListPage({ cards, error, newRoute, onReload, pageManager, title }: TeamListPageProps) {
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
    if (cards) return cards.length > 0 ? cards : <MobilePageMessage>No {title} yet</MobilePageMessage>
    return error ? <PageFailure error={error} onReload={onReload} /> : <PageLoading onReload={onReload} />
  }
}
