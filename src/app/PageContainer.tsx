import { type MouseEvent, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useUiState } from '../core/base/ui-store'
import type { PageManager, PageState } from '../navigation/page-manager'
import type { PageInfo } from '../navigation/route'
import type { PageEntry } from '../navigation/tabs-manager'
import { classNames } from '../ui/kit/base/class-names'
import { isUsingKeyboard } from '../ui/kit/base/input-kind'
import { rememberOpener } from '../ui/kit/overlay/focus-return'
import { doesAnythingFloat } from '../ui/kit/overlay/what-floats'
import { askScrollTo } from '../ui/motion/animate-scroll'
import {
  mutePageScroll,
  observePageScroll,
  type PageScrollObservation,
  unmutePageScroll,
  unobservePageScroll,
} from '../ui/motion/page-scroll'
import { PageScrollElementContext } from '../ui/motion/page-scroll-element'
import {
  askEnter,
  askLeave,
  chooseTransition,
  fade,
  type PageParts,
  type PageTransition,
} from './page-transitions'
import './PageContainer.css'

interface Props {
  tabId: string
  /** Position in the tab's stack; 0 is the tab's own page. */
  index: number
  isTop: boolean
  page: PageEntry
}

/** One page of a tab's stack: its bars, its scrolling element, and the way it comes and goes. */
export function PageContainer({ tabId, index, isTop, page }: Props) {
  const { options, pageData, pageManager } = page
  const [pageElement, setPageElement] = useState<HTMLElement | null>(null)
  const isNoteFocused = useUiState((state) => state.isNoteFocused)
  const widthClass = useUiState((state) => state.pageWidthClasses[index])
  useScrollReports(pageManager, pageElement)
  useTransitions(page, pageElement)
  useFocus(pageManager, pageElement)
  useScrollKeys(pageManager, pageElement)

  const id = (part: string) => `${tabId}--${part}-${index}`
  const isPushed = index > 0
  const isHelper = options.helperPage
  const { component: Page, pageId, pageInfo } = pageData
  // The same element again, so that a page is not drawn anew whenever one over it comes, goes or moves.
  const content = useMemo(
    () => <Page key={pageId} {...options.props} pageInfo={pageInfo} pageManager={pageManager} />,
    [Page, pageId, options, pageInfo, pageManager],
  )

  return (
    <div
      ref={pageManager.pageContainerRef}
      id={id('PageContainer')}
      data-pagecontainer="yes"
      className={classNames('PageContainer', isPushed && 'overTabBar')}
      aria-hidden={!isTop || undefined}
      tabIndex={-1}
    >
      <div
        ref={pageManager.pageHeaderContainerRef}
        id={id('PageHeaderContainer')}
        data-pageelement={id('PageElement')}
        data-pageheadercontainer="yes"
        className={classNames('PageHeaderContainer FixedTopBar', isHelper && 'PageHeaderContainer--helper')}
      />
      {isPushed && (
        // biome-ignore lint/a11y/useKeyWithClickEvents: the back button closes the page as well
        // biome-ignore lint/a11y/noStaticElementInteractions: a place to tap beside the panel, not a control
        <div
          ref={pageManager.pageBackRef}
          id={id('PageBack')}
          className={classNames('PageBack', isHelper && 'PageBack--helper')}
          onClick={isHelper ? () => closePanel(pageManager) : undefined}
        />
      )}
      <div
        ref={setPageElement}
        id={id('PageElement')}
        data-pageelement="yes"
        data-pageheadercontainer={id('PageHeaderContainer')}
        data-pagefootercontainer={id('PageFooterContainer')}
        className={classNames(
          'PageElement',
          isHelper && 'PageElement--helper',
          isPushed && 'overTabBar',
          widthClass && `PageElement--${widthClass}`,
        )}
        tabIndex={-1}
        onClickCapture={pageData.state === 'opening' ? dropClick : undefined}
      >
        {pageElement && <PageScrollElementContext value={pageElement}>{content}</PageScrollElementContext>}
      </div>
      <div
        ref={pageManager.pageFooterContainerRef}
        id={id('PageFooterContainer')}
        data-pageelement={id('PageElement')}
        data-pagefootercontainer="yes"
        className={classNames(
          'PageFooterContainer FixedBottomBar',
          isTop && isNoteFocused && 'FixedBottomBar--keyboard-shown',
        )}
      />
    </div>
  )
}

/** On a phone a page covers the screen, so a tap beside it is the second one on the button that has opened it. */
function closePanel(pageManager: PageManager) {
  if (corvane.service('resize').getDisplayMode() === 'tablet') void pageManager.askClose()
}

/** A tap on a page that is still on its way was meant for the page below. */
function dropClick(event: MouseEvent) {
  event.preventDefault()
  event.stopPropagation()
}

/** Tells the page manager how far the page has scrolled, and scrolls it back to the top when asked. */
function useScrollReports(pageManager: PageManager, pageElement: HTMLElement | null) {
  useEffect(() => {
    if (!pageElement) return
    const observation: PageScrollObservation = { muted: false }
    const observer = {
      onScrollToTop: () => pageElement.scrollTo(0, 0),
      onAnimateToTop: async () => {
        mutePageScroll(observation)
        await askScrollTo(pageElement, 0)
        unmutePageScroll(observation)
      },
      onMuteScrollEvents: () => mutePageScroll(observation),
      onUnmuteScrollEvents: () => unmutePageScroll(observation),
    }
    observePageScroll(observation, pageManager._onPageScroll, pageElement)
    pageManager.registerObserver(observer)
    return () => {
      unobservePageScroll(observation)
      pageManager.unregisterObserver(observer)
    }
  }, [pageElement, pageManager])
}

/** Keyboard and screen readers go along to a pushed page, and then back to what has opened it. */
function useFocus(pageManager: PageManager, pageElement: HTMLElement | null) {
  useEffect(() => {
    const container = pageManager.pageContainerRef.current
    const containerBelow = pageManager.getParentPageManager()?.pageContainerRef.current
    if (!pageElement || !container) return
    if (!containerBelow) {
      // It was chosen in the drawer, which has given the focus back to its tab.
      const isFromDrawer = document.activeElement?.closest('.MobileTabBar__tab--opener')
      if (isFromDrawer) pageElement.focus({ preventScroll: true })
      return
    }
    const openedFrom = rememberOpener()
    // A page may have chosen one of its fields already.
    if (!container.contains(document.activeElement)) pageElement.focus({ preventScroll: true })
    // `inert` would keep the focus in as well, but takes a tenth of a second on a long page.
    const startOver = () => container.focus({ preventScroll: true })
    containerBelow.addEventListener('focusin', startOver)
    return () => {
      containerBelow.removeEventListener('focusin', startOver)
      openedFrom.current?.focus({ preventScroll: true })
    }
  }, [pageElement, pageManager])
}

const scrollKeys = new Set([' ', 'ArrowDown', 'ArrowUp', 'End', 'Home', 'PageDown', 'PageUp'])

/** The browser scrolls what has the focus; after a start, or in a tab that has just opened, no page has it. */
function useScrollKeys(pageManager: PageManager, pageElement: HTMLElement | null) {
  useEffect(() => {
    if (!pageElement) return
    const findTab = () => document.activeElement?.closest<HTMLElement>('.MobileTabBar button')
    // A tapped tab has the focus without showing it, and the space bar would press it.
    if (!pageManager.hasParentPage() && !isUsingKeyboard()) findTab()?.blur()
    const takeFocus = ({ defaultPrevented, key }: KeyboardEvent) => {
      if (defaultPrevented || !scrollKeys.has(key)) return
      const isFree = document.activeElement === document.body || (key !== ' ' && findTab())
      if (isFree && pageManager.isCurrent() && !doesAnythingFloat())
        pageElement.focus({ preventScroll: true })
    }
    document.addEventListener('keydown', takeFocus)
    return () => document.removeEventListener('keydown', takeFocus)
  }, [pageElement, pageManager])
}

/** Moves a pushed page on and off the screen, and reports when it has arrived or gone. */
function useTransitions({ options, pageData, pageManager }: PageEntry, pageElement: HTMLElement | null) {
  const { pageId, pageInfo, state } = pageData
  const arrival = useRef<{ pageInfo: PageInfo; transition: PageTransition }>(undefined)

  // Before paint: a new page must not be seen in its place before it has moved there.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page moves once for each change of its state
  useLayoutEffect(() => {
    const container = pageManager.pageContainerRef.current
    if (!pageElement || !container || !pageManager.hasParentPage()) return
    const parts: PageParts = {
      container,
      header: pageManager.pageHeaderContainerRef.current,
      back: pageManager.pageBackRef.current,
      page: pageElement,
      footer: pageManager.pageFooterContainerRef.current,
    }

    const enter = async (): Promise<PageState> => {
      const transition = chooseTransition({
        isHelper: Boolean(options.helperPage),
        key: pageInfo.key,
        containerBelow: pageManager.getParentPageManager()?.pageContainerRef.current,
      })
      try {
        await askEnter(transition, parts)
        arrival.current = { pageInfo, transition }
      } catch (error) {
        console.error(`[tab manager] ${transition.failures.enter}`, error)
        if (!transition.isEssential) return 'open'
        corvane.service('toast').showError(error)
        return 'closed'
      }
      return 'open'
    }
    const leave = async (): Promise<PageState> => {
      // The way it came, unless it has not arrived yet or shows something else by now.
      const { current } = arrival
      const transition = current?.pageInfo === pageInfo ? current.transition : fade
      try {
        await askLeave(transition, parts)
      } catch (error) {
        console.error(`[tab manager] ${transition.failures.leave}`, error)
      }
      return 'closed'
    }
    const move = async (askMove: () => Promise<PageState>) => {
      const next = await askMove()
      // Meanwhile the page may have left the stack, or be on its way out.
      if (pageManager.pageData.state === state) pageManager.tabManager.updateState(pageManager.index, next)
    }
    if (state === 'opening') void move(enter)
    if (state === 'closing') void move(leave)
  }, [state, pageId, pageElement])
}
