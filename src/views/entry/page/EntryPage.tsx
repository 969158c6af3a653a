import type { JSONEntry } from '../../../model/entry/entry'
import { getErrorMessage } from '../../../model/error-message'
import type { PageProps } from '../../../navigation/page-manager'
import { Loading } from '../../../ui/kit/display/Loading'
import { ErrorText } from '../../../ui/kit/form/ErrorText'
import { MobileHeader } from '../../../ui/mobile/header/MobileHeader'
import { NavigationButton } from '../../../ui/mobile/header/NavigationButton'
import { PageHeaderPortal } from '../../../ui/mobile/header/PageHeaderPortal'
import { SwipeToClose } from '../../../ui/motion/SwipeToClose'
import { MobileFullEntry } from './MobileFullEntry'
import { useOpenEntry } from './use-open-entry'

interface EntryPageProps extends PageProps {
  /** Where the article was opened from. */
  contextStream?: string
  /** The article, from somebody who has it already. */
  initialEntry?: JSONEntry
}

/** An article, and what can be done with it. */
export function EntryPage({ initialEntry, pageInfo, pageManager }: EntryPageProps) {
  const entryId = pageInfo.key ?? ''
  const { entry, error } = useOpenEntry(entryId, initialEntry)

  const askClose = async () => {
    getSelection()?.removeAllRanges()
    if (pageManager.hasParentPage()) await pageManager.askClose()
    else await corvane.service('tabsManager').askOpenStartPage()
  }

  return (
    <SwipeToClose onClose={askClose}>
      <PageHeaderPortal pageManager={pageManager}>
        <MobileHeader
          onScrollBackToTop={() => void pageManager.askAnimateToTop()}
          actionsLeft={<NavigationButton pageManager={pageManager} onClick={() => void askClose()} />}
        />
      </PageHeaderPortal>
      <div className="EntryPage Page Page--white-padded OpenAnimationFull" data-key={entryId}>
        <div id={`${entryId}-OpenAnimationFull-stable-first-child`}>
          {error ? (
            <ErrorText>Error: {getErrorMessage(error)}</ErrorText>
          ) : entry ? (
            <MobileFullEntry key={entryId} entry={entry} pageManager={pageManager} />
          ) : (
            <Loading pageCentered />
          )}
        </div>
      </div>
    </SwipeToClose>
  )
}
