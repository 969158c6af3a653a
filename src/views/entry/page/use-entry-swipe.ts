import { type RefObject, useContext, useEffect, useEffectEvent } from 'react'
import { getSelectedText } from '../../../model/dom/selection'
import type { JSONEntry } from '../../../model/entry/entry'
import type { PageManager } from '../../../navigation/page-manager'
import { askAnimate, DecelerationCurve, waitFrames } from '../../../ui/motion/animate'
import { followFinger } from '../../../ui/motion/follow-finger'
import { EdgeGestureZone } from '../../../ui/motion/gesture'
import { clearNoScroll, setNoScroll } from '../../../ui/motion/page-scroll'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import { prepareAhead } from '../content/prepare-article'
import { movesLetter, scrollsSideways } from '../content/wide-parts'
import type { Neighbours } from './use-neighbours'

const EntrySwipeCommitDistance = { phone: 36, tablet: 72 }

interface EntrySwipe {
  pageManager: PageManager
  /** The article, with its neighbours at both sides. */
  trackRef: RefObject<HTMLElement | null>
  neighbours: Neighbours
  /** A finger has landed that may ask for them. */
  updateNeighbours: () => void
  askShow: (entry: JSONEntry) => Promise<void>
  askClose: () => Promise<void>
}

/** Lets the article be swiped aside for the one before or after it. Where there is none, the page closes. */
export function useEntrySwipe({ pageManager, trackRef, ...swipe }: EntrySwipe) {
  const scroller = useContext(PageScrollElementContext)
  const onTouch = useEffectEvent(swipe.updateNeighbours)

  const move = async (dx: number) => {
    const entry = dx > 0 ? swipe.neighbours.previous : swipe.neighbours.next
    if (!entry) return swipe.askClose()
    const hasSlid = slide(trackRef.current, dx > 0 ? '100%' : '-100%')
    // The browser moves it by itself meanwhile.
    await waitFrames(2)
    prepareAhead(entry)
    await hasSlid
    await swipe.askShow(entry)
  }
  const askMove = useEffectEvent(move)

  useEffect(() => {
    const track = trackRef.current
    if (!track || !scroller) return
    let isAnimating = false
    let direction = 0
    let offset = 0
    let isGoingBack = false

    const reset = () => {
      clearNoScroll(scroller)
      Object.assign(track.style, { transform: '', transition: '', willChange: '' })
      track.classList.remove('EntryPage__track--moving')
    }
    const settle = async () => {
      const isTablet = corvane.service('resize').getDisplayMode() === 'tablet'
      const distance = EntrySwipeCommitDistance[isTablet ? 'tablet' : 'phone']
      isAnimating = true
      clearNoScroll(scroller)
      try {
        if (Math.abs(offset) >= distance && !isGoingBack) await askMove(offset)
        else await slide(track, '0')
      } catch (error) {
        corvane.service('toast').showError(error)
      }
      isAnimating = false
      // A page that closes does so from where the finger has left it.
      if (pageManager.isCurrent()) reset()
    }

    // Not only on the track: a short article is swiped from below its text, too.
    const finger = followFinger(scroller, {
      canStart({ clientX, target }) {
        if (isAnimating || clientX <= EdgeGestureZone || getSelectedText()) return false
        // What a finger moves there is a film or a sound, or the row of a related article.
        if (scrollsSideways(target)) return false
        if (target instanceof Element && target.closest('audio, video, .Swipeable')) return false
        onTouch()
        return true
      },
      begins(found, { dx, event }) {
        if (found !== 'horizontal' || movesLetter(event.target, dx)) return false
        direction = Math.sign(dx)
        offset = dx
        setNoScroll(scroller)
        track.style.setProperty('--scroll-top', `${scroller.scrollTop}px`)
        track.style.willChange = 'transform'
        track.classList.add('EntryPage__track--moving')
        return true
      },
      onMove({ dx }) {
        isGoingBack = (dx - offset) * direction < 0
        offset = dx
        track.style.transform = `translateX(${dx}px)`
      },
      onRelease: () => void settle(),
      onCancel: reset,
    })
    return finger.stop
  }, [pageManager, scroller, trackRef])
}

function slide(track: HTMLElement | null, distance: string) {
  return askAnimate(track, {
    transform: `translateX(${distance})`,
    transition: `transform 300ms ${DecelerationCurve}`,
  })
}
