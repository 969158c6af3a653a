/*
 * Shows one article at a time and lets the reader move to its neighbours by key or by swipe
 * without leaving the page. The id of the shown article lives in state, and loading, reading
 * state, header, body and notes all follow from it. Keys change that id directly, while a swipe
 * replaces the route and the id follows. Either way the article being left is reported first,
 * through `moveOn`. The list behind the page, where there is one, supplies the order of articles
 * and is kept on the same selection.
 */
import {
  type CSSProperties,
  type RefObject,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { LessLikeThisDrawer } from '../../../ai/widgets/LessLikeThisDrawer'
import { askSignup } from '../../../auth/ask-signup'
import { usePreference, useServiceValue } from '../../../core/base/service-hooks'
import { uiStore } from '../../../core/base/ui-store'
import { ShortcutKeys } from '../../../core/device/shortcut-keys'
import { pageRoute } from '../../../model/address/page-route'
import type { JSONEntry } from '../../../model/entry/entry'
import { getErrorMessage } from '../../../model/error-message'
import { PageWidthOverrides } from '../../../model/preferences/entry-layouts'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import type { PageManager, PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { ErrorText } from '../../../ui/kit/form/ErrorText'
import { doesAnythingFloat } from '../../../ui/kit/overlay/what-floats'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { useDisplayMode } from '../../../ui/mobile/use-display'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import { SwipeToClose } from '../../../ui/motion/SwipeToClose'
import { useIsSeen } from '../../../ui/motion/use-is-seen'
import { useCloseKey, usePageShortcut } from '../../article/use-page-shortcut'
import { NoteFixedFooter } from '../annotations/NoteFixedFooter'
import { visitWebsite } from '../content/visit-website'
import { CustomFontDrawer } from './appearance/CustomFontDrawer'
import { EntryMoreDrawer } from './EntryMoreDrawer'
import './EntryPage.css'
import { EntryHeader } from './header/EntryHeader'
import { MobileFullEntry } from './MobileFullEntry'
import { MobileFullEntryPreview } from './MobileFullEntryPreview'
import { PageFooterContainer } from './PageFooterContainer'
import { PullToClose } from './PullToClose'
import { useDoubleTap } from './use-double-tap'
import { useEntrySwipe } from './use-entry-swipe'
import { useNeighbours } from './use-neighbours'
import { useOpenEntry } from './use-open-entry'
import { useReadState } from './use-read-state'

interface EntryPageProps extends PageProps {
  /** Where the article was opened from. */
  contextStream?: string
  /** The article, from somebody who has it already. */
  initialEntry?: JSONEntry
}

/**
 * One value for all drawers means that no two of them can be open at once.
 */
type OpenDrawer = 'appearance' | 'feedback' | 'more'

/** An article, and what can be done with it. */
export function EntryPage({ contextStream, initialEntry, pageInfo, pageManager }: EntryPageProps) {
  // The id is stored with the route it came from. Keys change the id under the same route object,
  // and a new route object is the sign to start again from `pageInfo.key`.
  const [{ entryId, route }, setShown] = useState({ entryId: pageInfo.key ?? '', route: pageInfo })
  // Another route was opened in this page, which may have swiped to another article since.
  if (route !== pageInfo) setShown({ entryId: pageInfo.key ?? '', route: pageInfo })
  // Keeping `route` as it is stops the comparison above from setting the id back to the one in the
  // address.
  const setEntryId = (entryId: string) => setShown({ entryId, route })
  const { askAgain, entry, error } = useOpenEntry(entryId, initialEntry)
  const { keepUnread, moveOn } = useReadState({ contextStream, entry, entryId, pageManager })
  const [openDrawer, setOpenDrawer] = useState<OpenDrawer>()
  const closeDrawer = () => setOpenDrawer(undefined)
  // An entry handed over by the opener marks a page that takes another's place; a swipe hands one
  // over too.
  const isInPlace = Boolean(initialEntry)
  const articleRef = useRef<HTMLElement>(null)
  // Besides answering the padding, this call scrolls to the top, moves the focus and sets the page
  // width.
  const padding = useScreen(entryId, { articleRef, pageManager, isInPlace })
  /** Drawn after title and text, except where the page replaces another one: its bars would flicker. */
  const hasBars = useIsSeen(isInPlace ? 0 : 2)

  const askClose = async () => {
    // The selection would otherwise outlive the text it was made in.
    getSelection()?.removeAllRanges()
    // A page without a parent has nothing to return to, so closing it leads to the start page.
    if (pageManager.hasParentPage()) await pageManager.askClose()
    else await corvane.service('tabsManager').askOpenStartPage()
  }

  // The list is looked up once and kept for as long as the page is mounted. Without a parent it is
  // undefined, and the keys for next and previous do nothing.
  const [navigo] = useState(() => pageManager.getParentPageManager()?.getNavigo())
  const { neighbours, update } = useNeighbours(entryId, navigo)
  const trackRef = useRef<HTMLDivElement>(null)
  useEntrySwipe({
    trackRef,
    neighbours,
    pageManager,
    updateNeighbours: update,
    askClose,
    // `keepsComponent` leaves this component mounted, so the swipe ends in a new `pageInfo` and
    // not in a fresh page. The neighbour goes along as `initialEntry`, because it is already in
    // hand.
    askShow(neighbour) {
      moveOn()
      return pageManager.askReplaceLocation(pageRoute('entry', neighbour.id), {
        keepsComponent: true,
        props: { contextStream, initialEntry: neighbour },
      })
    },
  })
  const doubleTap = useDoubleTap(entryId, pageManager, () => void askClose())

  // The neighbour is counted from the list's selection, so that must be right first. In a list A,
  // B, C with B open and A still selected, "Next" would answer B again; selecting B first gives C.
  const jump = (direction: 'Next' | 'Previous') => {
    // An open drawer keeps the keys from changing the article beneath it.
    if (!navigo || openDrawer) return
    // The list selects an open article a little later, and keys may come sooner.
    if (navigo.lookupEntry(entryId)) navigo.selectEntry(entryId)
    const target = navigo[`lookup${direction}Entry`]()
    // At either end of the list the article stays, and is not reported as left.
    if (!target) return
    // This has to come before the id changes, while `moveOn` still stands for the article on the
    // page.
    moveOn()
    navigo.selectEntry(target.id)
    setEntryId(target.id)
  }
  const showNext = () => jump('Next')
  const showPrevious = () => jump('Previous')
  usePageShortcut(pageManager, ShortcutKeys.nextEntry, showNext)
  usePageShortcut(pageManager, ShortcutKeys.nextEntryAlt, showNext)
  usePageShortcut(pageManager, ShortcutKeys.previousEntry, showPrevious)
  usePageShortcut(pageManager, ShortcutKeys.previousEntryAlt, showPrevious)
  // While the article is loading there is no entry, and the key does nothing.
  usePageShortcut(pageManager, ShortcutKeys.viewOriginal, () => entry && visitWebsite(entry))
  useCloseKey(pageManager, () => void askClose())

  // Just the stored value "no" turns notes off; an unset choice leaves them on. Product
  // announcements get no notes either way.
  const [annotationsChoice] = usePreference('enableAnnotations')
  const canAnnotate = annotationsChoice !== 'no' && !isProductAnnouncementUrl(entry?.feedId)

  // The article and the note footer are keyed by id, so each article gets fresh elements and no
  // state from the last. An error is drawn in preference to an entry, and loading is what remains
  // when there is neither. The feedback drawer also waits for the entry, which it needs.
  return (
    <SwipeToClose onClose={askClose}>
      <EntryHeader
        contextStream={contextStream}
        entry={entry}
        entryId={entryId}
        hasActions={hasBars}
        pageManager={pageManager}
        onClose={() => void askClose()}
        onOpenAppearance={() => setOpenDrawer('appearance')}
        onOpenFeedback={() => (corvane.getUserId() ? setOpenDrawer('feedback') : askSignup())}
        onOpenMore={() => setOpenDrawer('more')}
      />
      <div
        ref={trackRef}
        className="EntryPage__track"
        style={{ '--page-padding': `${padding}px` } as CSSProperties}
      >
        {neighbours.previous && <EntryPreview side="left" entry={neighbours.previous} />}
        {neighbours.next && <EntryPreview side="right" entry={neighbours.next} />}
        <div
          className="EntryPage Page Page--white-padded OpenAnimationFull"
          data-key={entryId}
          {...doubleTap}
        >
          <section
            key={entryId}
            ref={articleRef}
            id={`${entryId}-OpenAnimationFull-stable-first-child`}
            aria-label={entry?.getTitle()}
            className="EntryPage__article"
            tabIndex={-1}
          >
            {error ? (
              <div role="alert">
                <ErrorText>Error: {getErrorMessage(error)}</ErrorText>
                <Button importance="secondary" label="Reload" onClick={askAgain} />
              </div>
            ) : entry ? (
              <MobileFullEntry entry={entry} isInPlace={isInPlace} pageManager={pageManager} />
            ) : (
              <PageLoading asked={{ askAgain, isAsking: true }} />
            )}
          </section>
        </div>
      </div>
      {canAnnotate && hasBars && (
        <PageFooterContainer pageManager={pageManager}>
          <NoteFixedFooter
            key={entryId}
            contextStream={contextStream}
            entry={entry}
            entryId={entryId}
            onInputFocusChanged={(isNoteFocused) => uiStore.set({ isNoteFocused })}
          />
        </PageFooterContainer>
      )}
      <PullToClose pageManager={pageManager} onClose={askClose} />
      {openDrawer === 'appearance' && <CustomFontDrawer onClose={closeDrawer} />}
      {openDrawer === 'more' && <EntryMoreDrawer onClose={closeDrawer} onKeepUnread={keepUnread} />}
      {openDrawer === 'feedback' && entry && <LessLikeThisDrawer entry={entry} onClose={closeDrawer} />}
    </SwipeToClose>
  )
}

/**
 * A neighbour waits beside the article for a swipe, hidden from screen readers so that they read
 * just the open one.
 */
function EntryPreview({ entry, side }: { entry: JSONEntry; side: 'left' | 'right' }) {
  return (
    <div aria-hidden className={`EntryPage Page Page--white-padded EntryPreview EntryPreview--${side}`}>
      <MobileFullEntryPreview entry={entry} />
    </div>
  )
}

/** Every article begins at its top, and a tablet gives it the whole width. Answers the room beside its text, in px. */
function useScreen(entryId: string, { articleRef, pageManager, isInPlace }: ScreenOptions): number {
  const scroller = useContext(PageScrollElementContext)
  // Starts false on a new page, so its first effect neither scrolls nor takes the focus; each
  // later article does both.
  const isScrolled = useRef(isInPlace)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each article begins at its top
  useLayoutEffect(() => {
    // A new page is at its top anyway, and reading `scrollTop` would cost a layout.
    if (isScrolled.current) {
      // Done in a layout effect, before the browser paints, so the next article is not seen at the
      // old scroll position.
      scroller?.scrollTo(0, 0)
      // Keyboard and screen reader would stay with the article that has gone. A drawer may have opened meanwhile.
      if (!doesAnythingFloat()) articleRef.current?.focus({ preventScroll: true })
    }
    isScrolled.current = true
  }, [articleRef, entryId, scroller])

  const isTablet = useDisplayMode() === 'tablet'
  // Passing undefined lifts the override again when the display stops being a tablet.
  useLayoutEffect(() => {
    pageManager.overrideWidth(isTablet ? PageWidthOverrides.fullWidth : undefined)
  }, [isTablet, pageManager])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a field that goes with its article tells nobody
  useEffect(() => () => uiStore.set({ isNoteFocused: false }), [entryId])
  // The answer becomes `--page-padding` on the track, from which the article and both previews
  // inherit it, so their texts line up during a swipe.
  return useServiceValue('resize', 'onDisplayResized', (resize) => resize.getFullEntryPadding())
}

interface ScreenOptions {
  /**
   * Null until the article's section has been mounted, hence the optional call when focusing.
   */
  articleRef: RefObject<HTMLElement | null>
  pageManager: PageManager
  /** The page takes the place of another one. */
  isInPlace: boolean
}
