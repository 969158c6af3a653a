import { capitalize } from '../../model/text/letter-case'
import type { PageProps } from '../../navigation/page-manager'
import { MobileHeader } from '../../ui/mobile/header/MobileHeader'
import { NavigationButton } from '../../ui/mobile/header/NavigationButton'
import { PageHeaderContainer } from '../../ui/mobile/header/PageHeaderContainer'
import { MobilePageMessage } from '../../ui/mobile/page/MobilePageMessage'
import { SwipeToClose } from '../../ui/motion/SwipeToClose'

/** Stands in for every page that is not written yet. */
export function UnbuiltPage({ pageInfo, pageManager }: PageProps) {
  const name = pageInfo.type.replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`)
  const page = (
    <>
      <PageHeaderContainer pageManager={pageManager}>
        <MobileHeader
          title={capitalize(name)}
          actionsLeft={<NavigationButton pageManager={pageManager} onClick={() => pageManager.askClose()} />}
        />
      </PageHeaderContainer>
      <div className="OpenAnimationFull" data-key={pageInfo.key}>
        <MobilePageMessage>This page is not built yet.</MobilePageMessage>
      </div>
    </>
  )
  if (!pageManager.hasParentPage()) return page
  return <SwipeToClose onClose={() => pageManager.askClose()}>{page}</SwipeToClose>
}
