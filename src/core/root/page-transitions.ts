/*
 * Moves a pushed page onto the screen and returns the function that moves it off again.
 * askOpenPushedPage chooses the movement, and each movement hands an open and a close to play,
 * which runs open at once and wraps close for later. Both work on the inline styles of the same
 * elements, so close starts from what open has left there. Opening mostly follows one order: put
 * the parts at their start while the container is unseen, show the container, wait some frames,
 * then animate.
 */
import { findElementByData } from '../../model/dom/find-element'
import { askAnimate, EaseOutSineCurve, waitFrames } from '../../ui/motion/animate'

/** The parts of a pushed page and what lies around it. */
export interface TransitionElements {
  pageContainer: HTMLElement
  headerContainer: HTMLElement
  /** Dims the page below. */
  back: HTMLElement
  page: HTMLElement
  footerContainer: HTMLElement
  tab: HTMLElement
  parentPageContainer: HTMLElement
}

/** Takes the page off the screen again, the way it came. */
export type CloseTransition = () => Promise<void>

export interface PushedPage {
  isHelper: boolean
  /**
   * Finds the row to expand from, by its data-key; without it "expand" becomes a fade.
   */
  key?: string
}

/** Brings a pushed page on the screen. Without an answer the page did not come in as it should and just fades out. */
export async function askOpenPushedPage(
  elements: TransitionElements,
  { isHelper, key }: PushedPage,
  onExpandFailed: (error: unknown) => void,
): Promise<CloseTransition | undefined> {
  // The fade sets no transform of its own, so one left from an earlier move would keep the page
  // out of place.
  for (const element of [elements.page, elements.headerContainer, elements.footerContainer]) {
    element.style.transform = ''
  }
  // Helper pages are decided first, so the preference for the animation does not affect them.
  if (isHelper) return isTablet() ? askSlideInPanel(elements) : askSlideUp(elements)

  const animation = corvane.service('preferences').getPreference('articleAnimation.mobile')
  if (animation === 'expand' && key) {
    const overview = findElementByData(elements.parentPageContainer, {
      className: 'OpenAnimationOverview',
      'data-key': key,
    })
    const full = findElementByData(elements.pageContainer, {
      className: 'OpenAnimationFull',
      'data-key': key,
    })
    // Both ends are needed: the row in the page below and its counterpart in the new page. Just
    // this movement reports a failure to the caller; the others log it.
    if (overview && full) return askExpand(elements, overview, full, onExpandFailed)
  }
  // "expand" without a matching pair ends up here as well, and fades.
  return animation === 'slide' ? askSlideIn(elements) : askFadeIn(elements)
}

/** A panel at the right edge of a tablet. */
async function askSlideInPanel(elements: TransitionElements) {
  const { pageContainer, headerContainer, back, page, footerContainer, tab } = elements
  const moving = [page, headerContainer, footerContainer]
  return play(elements, {
    openFailure: 'failed to slide helper page in from left',
    closeFailure: 'failed to slide helper page out right',
    async open() {
      // The parts wait beyond the right edge, and must not make the tab wider or scrollable
      // meanwhile.
      tab.style.overflow = 'hidden'
      for (const element of moving) place(element, { transform: moveX(width()), opacity: '1' })
      await waitFrames(1)
      place(pageContainer, { opacity: '1' })
      // The start position has to be rendered first, or the browser has nothing to run the
      // transition from.
      await waitFrames(2)
      // On a screen 1000px wide a panel of 400px stops at 600px, flush with the right edge. The
      // bars go by the page's width too, so that all three travel together.
      await Promise.all([
        fade(back, '0.38', durations().dimIn),
        ...moving.map((element) => slide(element, moveX(width() - page.offsetWidth))),
      ])
      tab.style.overflow = 'initial'
    },
    async close() {
      tab.style.overflow = 'hidden'
      await Promise.all([
        fade(back, '0', durations().dimIn),
        ...moving.map((element) => slide(element, moveX(width()))),
      ])
      tab.style.overflow = 'initial'
    },
  })
}

/** The same page on a phone: a sheet as high as the screen. */
async function askSlideUp(elements: TransitionElements) {
  const { pageContainer, headerContainer, back, page, footerContainer } = elements
  return play(elements, {
    openFailure: 'failed to slide page up',
    closeFailure: 'failed to slide page down',
    async open() {
      // Just the page travels, from one screen height below; the bars stay in their places and
      // fade.
      place(page, { transform: moveY(height()), opacity: '1' })
      place(headerContainer, { opacity: '0' })
      place(pageContainer, { opacity: '1' })
      await waitFrames(2)
      await Promise.all([
        fade(back, '0.1', durations().dimIn),
        slide(page, moveY(0)),
        fadeBars([headerContainer, footerContainer], '1'),
      ])
    },
    close: () =>
      Promise.all([
        fade(back, '0', durations().dimIn),
        slide(page, moveY(height())),
        fadeBars([headerContainer, footerContainer], '0'),
      ]),
  })
}

async function askSlideIn(elements: TransitionElements) {
  const { pageContainer, headerContainer, back, page, footerContainer } = elements
  return play(elements, {
    openFailure: 'failed to slide page in left',
    closeFailure: 'failed to slide page out right',
    async open() {
      place(page, { transform: moveX(width()), opacity: '1' })
      for (const bar of [headerContainer, footerContainer]) place(bar, { opacity: '0' })
      await waitFrames(1)
      place(pageContainer, { opacity: '1' })
      await waitFrames(2)
      // A page as wide as the screen stops at 0; a narrower one stops against the right edge.
      await Promise.all([
        fade(back, '0.1', durations().dimIn),
        slide(page, moveX(width() - page.offsetWidth)),
        fadeBars([headerContainer, footerContainer], '1'),
      ])
    },
    close: () =>
      Promise.all([
        fade(back, '0', durations().dimIn),
        slide(page, moveX(width())),
        fadeBars([headerContainer, footerContainer], '0'),
      ]),
  })
}

async function askFadeIn(elements: TransitionElements) {
  const { pageContainer, headerContainer, back, footerContainer } = elements
  return play(elements, {
    openFailure: 'failed to fade in',
    closeFailure: 'failed to fade out',
    async open() {
      // The container fades as a whole, so the bars inside it are made opaque beforehand and need
      // no fade of their own.
      for (const bar of [headerContainer, footerContainer]) place(bar, { opacity: '1' })
      await waitFrames(2)
      // Gives the fade an explicit value to start from.
      place(pageContainer, { opacity: '0' })
      await waitFrames(1)
      await Promise.all([fade(back, '0.1', durations().move), fade(pageContainer, '1', durations().move)])
    },
    close: () => Promise.all([fade(back, '0', durations().move), fade(pageContainer, '0', durations().move)]),
  })
}

/** The tapped row or card grows into its page, and shrinks back to where it stands by then. */
async function askExpand(
  elements: TransitionElements,
  overview: HTMLElement,
  full: HTMLElement,
  onFailed: (error: unknown) => void,
) {
  const { pageContainer, headerContainer, back, page, footerContainer, parentPageContainer } = elements
  // The value "yes" matters: PageContainer puts the same attribute on the page element too, there
  // with an id. Case in the attribute's name makes no difference in an HTML document.
  const parentHeader = parentPageContainer.querySelector<HTMLElement>('[data-PageHeaderContainer="yes"]')
  const parentPage = parentPageContainer.querySelector<HTMLElement>('[data-PageElement="yes"]')
  // Null when the full element is empty; place passes over null.
  const content = full.firstElementChild as HTMLElement | null

  return play(elements, {
    openFailure: 'failed to load entry page',
    closeFailure: 'failed to load entry page',
    onOpenFailed: onFailed,
    settled: [parentPage, full, content],
    async open() {
      const header = copyHeader(parentHeader, pageContainer)
      // The copies are made before anything moves, so that the row is measured where the user sees
      // it.
      const { wrapper, shift, clip } = copyOverview(overview, pageContainer)
      place(headerContainer, { opacity: '1' })
      place(footerContainer, { opacity: '0' })
      place(content, { opacity: '0' })
      place(wrapper, { transform: shift, opacity: '1' })
      // The page starts at the row's place, cut to the row's height, with the copy of the row over
      // it. The copy then fades out while the page moves and unfolds.
      place(page, { transform: shift, opacity: '1', clipPath: clip })
      place(pageContainer, { opacity: '1' })
      place(header, { opacity: '1' })
      await waitFrames(2)
      await Promise.all([
        fade(back, '0.1', durations().dimIn),
        fade(content, '1', durations().move),
        askAnimate(wrapper, {
          transform: 'translate(0px, 0px)',
          opacity: '0',
          transition: `${timed('transform')}, ${timed('opacity')}`,
        }),
        askAnimate(page, {
          transform: 'translate(0px, 0px)',
          'clip-path': 'inset(0px)',
          transition: `${timed('transform')}, ${timed('clip-path')}`,
        }),
        fadeBars([header], '0'),
        fadeBars([footerContainer], '1'),
      ])
      // Closing makes fresh copies, so these must not stay behind over the page.
      wrapper.remove()
      header?.remove()
      // A clipped or moved page would catch the page's own fixed parts.
      page.style.clipPath = ''
    },
    async close() {
      // These copies are not removed here: they lie inside the page container, which PageContainer
      // no longer renders once the page is "closed".
      const header = copyHeader(parentHeader, pageContainer)
      const { wrapper, shift, clip } = copyOverview(overview, pageContainer)
      place(header, { opacity: '0' })
      // Opening has cleared the clip, and a transition to an inset needs an inset to start from.
      place(page, { clipPath: 'inset(0px)' })
      place(wrapper, {
        opacity: '0',
        transformOrigin: `${Math.floor(width() / 2)}px ${Math.floor(height() / 2)}px`,
        transform: page.style.transform,
      })
      await waitFrames(2)
      await Promise.all([
        fade(content, '0', durations().move, 'linear'),
        askAnimate(wrapper, {
          transform: shift,
          opacity: '1',
          transition: `${timed('transform')}, ${timed('opacity', 'linear')}`,
        }),
        askAnimate(page, {
          transform: shift,
          'clip-path': clip,
          transition: `${timed('transform')}, ${timed('clip-path')}`,
        }),
        fade(back, '0', durations().move, 'linear'),
        fadeBars([header], '1'),
        fadeBars([footerContainer], '0'),
      ])
    },
  })
}

function copyHeader(parentHeader: HTMLElement | null, pageContainer: HTMLElement) {
  if (!parentHeader) return null
  const copy = parentHeader.cloneNode(true) as HTMLElement
  // A clone carries the id of its source, which would then be in the document twice.
  copy.id = 'temporary-cloned-header'
  pageContainer.append(copy)
  return copy
}

/** Stands where the row stands on the screen, below a header bar of its own height. */
function copyOverview(overview: HTMLElement, pageContainer: HTMLElement) {
  const headerHeight = 44
  const { top, left } = corvane.service('resize').getSafeArea()
  // Relative to the viewport, so the scroll position of the page below is already counted in.
  const box = overview.getBoundingClientRect()
  const name = overview.id || 'element'

  const copy = overview.cloneNode(true) as HTMLElement
  copy.id = `${name}-clone`
  const wrapper = document.createElement('div')
  wrapper.id = `${name}-clone-wrapper`
  wrapper.className = 'PageContainer__overview'
  // The padding moves the copy down and right, and the shift below takes the same amounts off.
  // With a safe area of 20px on top and a row at 300px, the padding is 64px and the shift 236px,
  // which puts the copy at 300px again.
  wrapper.style.padding = `${top + headerHeight}px 0 0 ${left}px`
  wrapper.style.width = `${box.width + left}px`
  wrapper.append(copy)
  pageContainer.append(wrapper)

  // The clip leaves the header's height and the row's: of 800px, a row of 100px cuts off 656px and
  // leaves 144px.
  return {
    wrapper,
    shift: `translate(${box.left - left}px, ${box.top - headerHeight - top}px)`,
    clip: `inset(0px 0px ${height() - box.height - headerHeight}px)`,
  }
}

/**
 * Both promises must settle no sooner than the movement ends, for play switches the transitions
 * off right after, and must reject for a failure to be noticed.
 */
interface Transition {
  open(): Promise<unknown>
  close(): Promise<unknown>
  openFailure: string
  closeFailure: string
  onOpenFailed?(error: unknown): void
  /** What moves besides the page's own parts. */
  settled?: (HTMLElement | null)[]
}

/**
 * Runs the opening and gives back the closing. Neither rejects because of a failed movement: a
 * failed opening gives undefined, upon which PageContainer later fades the page out.
 */
async function play(
  elements: TransitionElements,
  transition: Transition,
): Promise<CloseTransition | undefined> {
  const { pageContainer, headerContainer, back, page, footerContainer } = elements
  // Without this the transitions would stay on the elements, and a later change of style would be
  // animated instead of taking effect at once.
  const settle = () => {
    const moved = [pageContainer, headerContainer, back, page, footerContainer, ...(transition.settled ?? [])]
    for (const element of moved) place(element, { transition: 'none' })
  }
  try {
    await transition.open()
    settle()
  } catch (error) {
    console.error(`[tab manager] ${transition.openFailure}`, error)
    transition.onOpenFailed?.(error)
    return undefined
  }
  // A failed closing is logged and still resolves, so that the caller goes on to report the page
  // as closed.
  return async () => {
    try {
      await transition.close()
      settle()
    } catch (error) {
      console.error(`[tab manager] ${transition.closeFailure}`, error)
    }
  }
}

/**
 * Accepts null, so that the movements can pass parts that may be absent, such as the copied
 * header.
 */
function place(element: HTMLElement | null, styles: Partial<CSSStyleDeclaration>) {
  if (element) Object.assign(element.style, styles)
}

function slide(element: HTMLElement, transform: string) {
  return askAnimate(element, { transform, transition: timed('transform') })
}

function fade(element: HTMLElement | null, opacity: string, duration: number, curve = EaseOutSineCurve) {
  return askAnimate(element, { opacity, transition: `opacity ${duration}ms ${curve}` })
}

/**
 * Linear, unlike the slides, and in step with them, as both last durations().move.
 */
function fadeBars(bars: (HTMLElement | null)[], opacity: string) {
  return Promise.all(bars.map((bar) => fade(bar, opacity, durations().move, 'linear')))
}

function timed(property: string, curve = EaseOutSineCurve) {
  return `${property} ${durations().move}ms ${curve}`
}

/**
 * A tablet takes 15 percent longer: about 345ms for a move and 115ms for the dimming, against
 * 300ms and 100ms.
 */
function durations() {
  const factor = isTablet() ? 1.15 : 1
  return { move: 300 * factor, dimIn: 100 * factor }
}

const moveX = (pixels: number) => `translate(${pixels}px, 0px)`
const moveY = (pixels: number) => `translate(0px, ${pixels}px)`
/**
 * Asked anew at each use, so a page that opened upright and closes after the screen was turned
 * moves by the new size.
 */
const width = () => corvane.service('resize').getAvailableWidth()
const height = () => corvane.service('resize').getAvailableHeight()
const isTablet = () => corvane.service('resize').getDisplayMode() === 'tablet'
