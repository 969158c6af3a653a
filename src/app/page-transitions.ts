import { findElementByData } from '../model/dom/find-element'
import { EaseOutSineCurve, playKeyframes } from '../ui/motion/animate'

/** What moves when a pushed page comes or goes. */
export interface PageParts {
  /** Around all the others. */
  container: HTMLElement
  header: HTMLElement | null
  /** Dims the page below. */
  back: HTMLElement | null
  page: HTMLElement
  footer: HTMLElement | null
}

interface Move {
  part: HTMLElement | null
  /** How the part looks while its page is away: it comes from there and goes back there. */
  away: Keyframe
  /** How it looks in its place; needed only where the browser can't animate to the part's own styles. */
  here?: Keyframe
  duration?: number
  /** When the page leaves, if that takes another time. */
  leaveDuration?: number
  easing?: string
  /** Shown only while the page moves. */
  isCopy?: boolean
}

export interface PageTransition {
  listMoves(parts: PageParts): Move[]
  /** What the log says when the page could not come or go this way. */
  failures: { enter: string; leave: string }
  /** Without this transition the page can't be shown at all: it is the row, grown. */
  isEssential?: boolean
}

interface PushedPage {
  /** Opened for one task. */
  isHelper: boolean
  key?: string
  containerBelow?: HTMLElement | null
}

export function chooseTransition({ isHelper, key, containerBelow }: PushedPage): PageTransition {
  if (isHelper) return isTablet() ? slidePanel : slideUp
  const animation = corvane.service('preferences').getPreference('articleAnimation.mobile')
  if (animation === 'slide') return slide
  return animation === 'expand' && key && containerBelow ? growFrom(containerBelow, key) : fade
}

/** Afterwards nothing of the transition is left on the page: its parts are as their style sheet has them. */
export async function askEnter(transition: PageTransition, parts: PageParts) {
  const moves = transition.listMoves(parts)
  await askPlay(moves, ({ away, here = {} }) => [away, here])
  for (const { part, isCopy } of moves) if (isCopy) part?.remove()
}

/** Starts from wherever the parts are: a finger may have moved them, or they are still coming in. */
export async function askLeave(transition: PageTransition, parts: PageParts) {
  const moves = transition
    .listMoves(parts)
    .map((move) => ({ ...move, duration: move.leaveDuration ?? move.duration }))
  await askPlay(moves, ({ away, here = {} }) => [here, away], 'forwards')
}

async function askPlay(moves: Move[], listKeyframes: (move: Move) => Keyframe[], fill?: FillMode) {
  // A tablet's longer ways take a little longer.
  const pace = isTablet() ? 1.15 : 1
  const animations = moves.map((move) => {
    const { part, duration = 300, easing = EaseOutSineCurve } = move
    return part && playKeyframes(part, listKeyframes(move), { duration: duration * pace, easing, fill })
  })
  await Promise.all(animations.map((animation) => animation?.finished))
  // While the way in is still known, the browser would paint every frame of the way out.
  if (!fill) for (const animation of animations) animation?.cancel()
}

export const fade: PageTransition = {
  listMoves: ({ container }) => [{ part: container, away: { opacity: 0 } }],
  failures: { enter: 'failed to fade in', leave: 'failed to fade out' },
}

const slide: PageTransition = {
  listMoves: ({ page, ...around }) => [
    { part: page, away: { transform: 'translateX(100%)' } },
    ...fadeAround(around),
  ],
  failures: { enter: 'failed to slide page in left', leave: 'failed to slide page out right' },
}

/** On a phone, a page for one task is a sheet as high as the screen. */
const slideUp: PageTransition = {
  listMoves: ({ page, ...around }) => [
    { part: page, away: { transform: 'translateY(100%)' } },
    ...fadeAround(around),
  ],
  failures: { enter: 'failed to slide page up', leave: 'failed to slide page down' },
}

/** On a tablet it is a panel at the right edge. */
const slidePanel: PageTransition = {
  listMoves: ({ header, back, page, footer }) => [
    dim(back),
    ...[header, page, footer].map((part) => ({ part, away: { transform: 'translateX(100%)' } })),
  ],
  failures: {
    enter: 'failed to slide helper page in from left',
    leave: 'failed to slide helper page out right',
  },
}

function fadeAround({ header, back, footer }: Pick<PageParts, 'header' | 'back' | 'footer'>): Move[] {
  return [dim(back), ...fadeBars(header, footer)]
}

function fadeBars(...bars: (HTMLElement | null)[]): Move[] {
  return bars.map((part) => ({ part, away: { opacity: 0 }, easing: 'linear' }))
}

function dim(back: HTMLElement | null): Move {
  return { part: back, away: { opacity: 0 }, duration: 100 }
}

/** The tapped row or card grows into its page, and takes it back to where it stands by then. */
function growFrom(containerBelow: HTMLElement, key: string): PageTransition {
  return {
    listMoves(parts) {
      const row = findElementByData(containerBelow, { className: 'OpenAnimationOverview', 'data-key': key })
      const full = findElementByData(parts.container, { className: 'OpenAnimationFull', 'data-key': key })
      // By keys the page may have gone on to another article, and keep this one hidden beside it.
      return row && full?.offsetParent ? grow(row, full, parts) : fade.listMoves(parts)
    },
    failures: { enter: 'failed to load entry page', leave: 'failed to load entry page' },
    isEssential: true,
  }
}

/** The row grows into the beginning of the page's text, or into the top of the page when that has scrolled away. */
function grow(row: HTMLElement, full: HTMLElement, parts: PageParts): Move[] {
  const { container, page } = parts
  const rowBox = row.getBoundingClientRect()
  const pageBox = page.getBoundingClientRect()
  const fullBox = full.getBoundingClientRect()
  const left = fullBox.left - pageBox.left
  const top = Math.max(fullBox.top - pageBox.top, Number.parseFloat(getComputedStyle(page).paddingTop))
  const right = pageBox.width - left - rowBox.width
  const bottom = pageBox.height - top - rowBox.height
  const transform = `translate(${rowBox.left - left}px, ${rowBox.top - top}px)`
  const clipPath = `inset(${top}px ${right}px ${bottom}px ${left}px)`

  const copy = copyRow(row, page, { left, top, width: rowBox.width })
  container.append(copy)
  return [
    { part: page, away: { transform, clipPath }, here: { clipPath: 'inset(0px)' } },
    { part: copy, away: { transform, opacity: 1 }, isCopy: true },
    { part: full.firstElementChild as HTMLElement | null, away: { opacity: 0 } },
    // The row below comes back to light only as the page shrinks into it.
    { ...dim(parts.back), leaveDuration: 300 },
    ...fadeBars(parts.header, parts.footer),
  ]
}

/** The copy is invisible until it is animated. */
function copyRow(row: HTMLElement, page: HTMLElement, place: { left: number; top: number; width: number }) {
  const copy = row.cloneNode(true) as HTMLElement
  copy.style.margin = '0'
  const frame = document.createElement('div')
  frame.className = 'PageContainer__row'
  frame.inert = true
  for (const [side, pixels] of Object.entries(place)) frame.style.setProperty(side, `${pixels}px`)
  // A finger may have moved the page.
  frame.style.transform = page.style.transform
  frame.append(copy)
  return frame
}

const isTablet = () => corvane.service('resize').getDisplayMode() === 'tablet'
