/*
 * Fills the header of the page with the way back and, if allowed, a row of actions for the
 * article. Saving is left to the buttons, which know their article by its id or its entry, and
 * sharing goes straight to the entry's action. Appearance, feedback and further options are only
 * reported to the owner, who opens them. A tap on the header itself scrolls the page to its top.
 */
import type { JSONEntry } from '../../../../model/entry/entry'
import type { PageManager } from '../../../../navigation/page-manager'
import { Appearance, Dislike, Share } from '../../../../ui/icons'
import { MobileHeader } from '../../../../ui/mobile/header/MobileHeader'
import { MoreOptionsButton } from '../../../../ui/mobile/header/MoreOptionsButton'
import { NavigationButton } from '../../../../ui/mobile/header/NavigationButton'
import { PageHeaderPortal } from '../../../../ui/mobile/header/PageHeaderPortal'
import { share } from '../../../article/entry-actions'
import { useSurroundings } from '../../../article/use-surroundings'
import { EvernoteHeaderButton } from './EvernoteHeaderButton'
import { HeaderButton } from './HeaderButton'
import { InstapaperHeaderButton } from './InstapaperHeaderButton'
import { ReadLaterButton } from './ReadLaterButton'
import { SaveToBoardHeaderButton } from './SaveToBoardHeaderButton'

interface EntryHeaderProps {
  /**
   * Known before the entry has loaded, so the Evernote and Instapaper buttons can work from it
   * alone, and the keys don't change when the entry arrives.
   */
  entryId: string
  /** Missing while it loads. */
  entry?: JSONEntry
  /**
   * Only passed on to the button that saves to a board.
   */
  contextStream?: string
  /** Without them there is only the way back. */
  hasActions: boolean
  /**
   * Tells the portal which page's header to fill, and serves the way back and the scrolling.
   */
  pageManager: PageManager
  onClose: () => void
  onOpenAppearance: () => void
  onOpenFeedback: () => void
  onOpenMore: () => void
}

/** The way back, and what can be done with the article. */
export function EntryHeader({
  contextStream,
  entry,
  entryId,
  hasActions,
  onClose,
  onOpenAppearance,
  onOpenFeedback,
  onOpenMore,
  pageManager,
}: EntryHeaderProps) {
  // Evernote comes as an additional button, while Instapaper takes the place of the app's own
  // "read later". These two share a key, but differ in type, so a change of the connection still
  // mounts the other one.
  const { displayMode, isEvernoteConnected, isInstapaperConnected } = useSurroundings()
  return (
    <PageHeaderPortal pageManager={pageManager}>
      <MobileHeader
        onScrollBackToTop={() => void pageManager.askAnimateToTop()}
        actionsLeft={
          <NavigationButton displayMode={displayMode} pageManager={pageManager} onClick={onClose} />
        }
        // Each belongs to one article, with whatever it is just doing.
        actionsRight={
          hasActions && (
            <>
              <HeaderButton aria-label="Appearance" glyph={Appearance} onClick={onOpenAppearance} />
              {isEvernoteConnected && <EvernoteHeaderButton key={`evernote ${entryId}`} entryId={entryId} />}
              {isInstapaperConnected ? (
                <InstapaperHeaderButton key={`read-later ${entryId}`} entryId={entryId} />
              ) : (
                <ReadLaterButton key={`read-later ${entryId}`} entry={entry} />
              )}
              <SaveToBoardHeaderButton entry={entry} contextStream={contextStream} />
              <HeaderButton
                aria-label="Less like this"
                glyph={Dislike}
                isOn={Boolean(entry?.getFeedback())}
                onClick={onOpenFeedback}
              />
              <HeaderButton aria-label="Share" glyph={Share} onClick={() => entry && void share(entry)} />
              <MoreOptionsButton onClick={onOpenMore} />
            </>
          )
        }
      />
    </PageHeaderPortal>
  )
}
