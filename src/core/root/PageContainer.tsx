import { type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { classNames } from '../../ui/kit/base/class-names'
import { askFadeOut } from '../../ui/motion/animate'
import { askScrollTo } from '../../ui/motion/animate-scroll'
import {
  mutePageScroll,
  observePageScroll,
  type PageScrollObservation,
  unmutePageScroll,
  unobservePageScroll,
} from '../../ui/motion/page-scroll'
import { PageScrollElementContext } from '../../ui/motion/page-scroll-element'
import { useUiState } from '../base/ui-store'
import type { PageManager } from '../navigation/page-manager'
import type { PageEntry } from '../navigation/tabs-manager'
import { askOpenPushedPage, type CloseTransition, type TransitionElements } from './page-transitions'
import './PageContainer.css'

interface Props {
  tabId: string
  /** Position in the tab's stack; 0 is the tab's own page. */
  index: number
  isTop: boolean
  page: PageEntry
}

interface Scrolling {
  pageElement: HTMLElement | null
}

/** One page of a tab's stack: its bars, its scrolling element, and the way it comes and goes. */
export function PageContainer({ tabId, index, isTop, page }: Props) {
  const { options, pageData, pageManager } = page
  const [pageElement, setPageElement] = useState<HTMLElement | null>(null)
  const isNoteFocused = useUiState((state) => state.isNoteFocused)
  const widthClass = useUiState((state) => state.pageWidthClasses[index])
  useScrollReports(pageManager, { pageElement })
  useTransitions({ tabId, index, page, pageElement })

  if (pageData.state === 'closed') return null

  const id = (part: string) => `${tabId}--${part}-${index}`
  const isPushed = index > 0
  const isHelper = options.helperPage
  const Page = pageData.component
  // While a page opens, the style sheet keeps it unseen until its transition shows it.
  const shown: CSSProperties = pageData.state === 'opening' ? {} : { opacity: 1 }

  return (
    <div
      ref={pageManager.pageContainerRef}
      id={id('PageContainer')}
      data-pagecontainer="yes"
      className={classNames('PageContainer', isPushed && 'overTabBar')}
      style={shown}
    >
      <div
        ref={pageManager.pageHeaderContainerRef}
        id={id('PageHeaderContainer')}
        data-pageelement={id('PageElement')}
        data-pageheadercontainer="yes"
        className={classNames('PageHeaderContainer FixedTopBar', isHelper && 'PageHeaderContainer--helper')}
        style={shown}
      />
      {isPushed && (
        // biome-ignore lint/a11y/useKeyWithClickEvents: Escape and the back button close the page as well
        // biome-ignore lint/a11y/noStaticElementInteractions: a place to tap beside the panel, not a control
        <div
          ref={pageManager.pageBackRef}
          id={id('PageBack')}
          className={classNames('PageBack', isHelper && 'PageBack--helper')}
          onClick={isHelper && pageData.state !== 'closing' ? () => pageManager.askClose() : undefined}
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
      >
        {pageElement && (
          <PageScrollElementContext value={pageElement}>
            <Page
              key={pageData.pageId}
              {...options.props}
              pageInfo={pageData.pageInfo}
              pageManager={pageManager}
            />
          </PageScrollElementContext>
        )}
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
        style={shown}
      />
    </div>
  )
}

/** Tells the page manager how far the page has scrolled, and scrolls it back to the top when asked. */
function useScrollReports(pageManager: PageManager, { pageElement }: Scrolling) {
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

/** Moves the page on and off the screen, and reports when it has arrived or gone. */
function useTransitions({ tabId, index, page, pageElement }: Omit<Props, 'isTop'> & Scrolling) {
  const { options, pageData, pageManager } = page
  const closeTransition = useRef<{ pageId: string; run: CloseTransition }>(undefined)
  const lastMove = useRef('')
  const { pageId, state } = pageData

  // Before paint: a new page must not be seen in its place before it has moved there.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page moves once for each change of its state
  useLayoutEffect(() => {
    const elements = pageElement && findElements(pageManager, pageElement)
    const move = `${state} ${pageId}`
    if (!elements || lastMove.current === move) return
    lastMove.current = move

    const finish = (next: 'open' | 'closed') => {
      // The page may have left the stack while it was moving, or be on its way out.
      const isExpected = pageManager.pageData?.state === (next === 'open' ? 'opening' : 'closing')
      if (isExpected) corvane.service('tabsManager')._findTab(tabId)?.tabManager.updateState(index, next)
    }

    async function enter(elements: TransitionElements) {
      const pushed = { isHelper: Boolean(options.helperPage), key: pageData.pageInfo.key }
      const run = await askOpenPushedPage(elements, pushed, (error) => {
        corvane.service('toast').showError(error)
        corvane.service('tabsManager')._findTab(tabId)?.tabManager.updateState(index, 'closed')
      })
      if (run) closeTransition.current = { pageId, run }
      finish('open')
    }

    async function leave({ page, headerContainer, back }: TransitionElements) {
      if (closeTransition.current?.pageId === pageId) await closeTransition.current.run()
      else {
        back.style.opacity = '0'
        await Promise.all([askFadeOut(page), askFadeOut(headerContainer)])
      }
      finish('closed')
    }

    if (state === 'opening') void enter(elements)
    if (state === 'closing') void leave(elements)
  }, [state, pageId, pageElement])
}

/** A tab's own page has no page below and does not move. */
function findElements(pageManager: PageManager, page: HTMLElement): TransitionElements | undefined {
  const pageContainer = pageManager.pageContainerRef.current
  const headerContainer = pageManager.pageHeaderContainerRef.current
  const footerContainer = pageManager.pageFooterContainerRef.current
  const back = pageManager.pageBackRef.current
  const parentPageContainer = pageManager.getParentPageManager()?.pageContainerRef.current
  const tab = pageContainer?.parentElement
  if (!pageContainer || !headerContainer || !footerContainer || !back || !parentPageContainer || !tab) return
  return { pageContainer, headerContainer, back, page, footerContainer, tab, parentPageContainer }
}
