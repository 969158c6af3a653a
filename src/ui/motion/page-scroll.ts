import './page-scroll.css'

const REPORT_INTERVAL = 150

type OnScroll = (scrollTop: number, clientHeight: number, scrollHeight: number) => void

/** What an observer keeps of the page element whose scrolling it observes; it starts as an empty record. */
export interface PageScrollObservation {
  pageElement?: HTMLElement
  muted?: boolean
  lastScrollTop?: number
  report?: () => void
  throttledReport?: Throttled
}

/** Reports where a page has been scrolled to, at most once per 150 ms and not while muted. */
export function observePageScroll(
  observation: PageScrollObservation,
  onScroll: OnScroll,
  pageElement: HTMLElement,
) {
  const report = () => {
    const { scrollTop, clientHeight, scrollHeight } = pageElement
    if (observation.muted || scrollTop === observation.lastScrollTop) return
    observation.lastScrollTop = scrollTop
    onScroll(scrollTop, clientHeight, scrollHeight)
  }
  const throttledReport = throttle(report, REPORT_INTERVAL)
  Object.assign(observation, { pageElement, report, throttledReport })
  pageElement.addEventListener('scroll', throttledReport.call)
}

export function unobservePageScroll(observation: PageScrollObservation) {
  const { pageElement, throttledReport } = observation
  if (!pageElement || !throttledReport) return
  pageElement.removeEventListener('scroll', throttledReport.call)
  throttledReport.cancel()
  observation.pageElement = undefined
  observation.lastScrollTop = undefined
  observation.report = undefined
  observation.throttledReport = undefined
}

/** While a gesture or an animation drives the page, observers need only the place where it ends. */
export function mutePageScroll(observation: PageScrollObservation) {
  observation.muted = true
}

export function unmutePageScroll(observation: PageScrollObservation) {
  observation.muted = false
  observation.report?.()
}

export function setNoScroll(element: Element | null | undefined) {
  element?.classList.add('no-scroll')
}

export function clearNoScroll(element: Element | null | undefined) {
  element?.classList.remove('no-scroll')
}

/** Keeps the page around a node from scrolling; gives the page element, for `unlockPageScroll`. */
export function lockPageScroll(node: Element) {
  const pageElement = findPageElement(node)
  setNoScroll(pageElement)
  return pageElement
}

export const unlockPageScroll = clearNoScroll

/** A page element is marked "yes"; the page's header and footer, which lie outside it, name its id instead. */
function findPageElement(node: Element) {
  const marked = node.closest<HTMLElement>('[data-PageElement]')
  const mark = marked?.getAttribute('data-PageElement')
  return mark && mark !== 'yes' ? document.getElementById(mark) : marked
}

interface Throttled {
  call: () => void
  cancel: () => void
}

/** The first call runs at once; of those within the interval the last one runs at its end. */
function throttle(work: () => void, interval: number): Throttled {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isCallWaiting = false
  const call = () => {
    if (timer !== undefined) {
      isCallWaiting = true
      return
    }
    work()
    timer = setTimeout(() => {
      timer = undefined
      if (!isCallWaiting) return
      isCallWaiting = false
      call()
    }, interval)
  }
  return { call, cancel: () => clearTimeout(timer) }
}
