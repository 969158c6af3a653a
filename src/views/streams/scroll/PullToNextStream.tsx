/*
 * Lets the reader drag a page up at its end to open another stream, with a button that does the
 * same by a tap. The effect ties `followFinger` to the page: `canStart` and `begins` decide
 * whether a touch counts, `onMove` shifts the page and notes whether the pull is long enough, and
 * the release either opens the stream or lets the page spring back. These handlers share
 * `isTriggered`, `isAnimating` and `rolledAt`, which start afresh when the page or the stream
 * changes. `useNextStream` supplies the target; without one there is neither a button nor a
 * gesture.
 */
import { useContext, useEffect, useEffectEvent, useReducer, useRef } from 'react'
import { useObserver } from '../../../core/base/service-hooks'
import { hapticFeedback } from '../../../core/shell/shell'
import { getSelectedText } from '../../../model/dom/selection'
import type { PageManager } from '../../../navigation/page-manager'
import { streamPageUrl } from '../../../navigation/route'
import { StrongText, Text } from '../../../ui/kit/base/Text'
import { askAnimate, EaseOutSineCurve } from '../../../ui/motion/animate'
import { followFinger } from '../../../ui/motion/follow-finger'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import './PullToNextStream.css'

const PullToNextStreamDistance = 100
/** So close to its end, the page can be pulled. */
const END_ZONE = 40
const FOLLOW_RATIO = 0.7
/** In ms since the last scrolling. Somebody who scrolls fast may fling again before they notice the end. */
const REST = 800

interface PullToNextStreamProps {
  pageManager: PageManager
  /** In place of the stream that the page goes on to. */
  nextStreamId?: string
  nextStreamLabel?: string
}

/** Pulled up at its end, the page makes way for the next stream. */
export function PullToNextStream({ pageManager, ...given }: PullToNextStreamProps) {
  const page = useContext(PageScrollElementContext)
  const hintRef = useRef<HTMLButtonElement>(null)
  const { id, label } = useNextStream(pageManager, given)
  // Reads the stream of the latest render without being a dependency of the effect.
  const openNext = useEffectEvent(() => openStream(id))

  useEffect(() => {
    if (!page || !id) return
    let isTriggered = false
    let isAnimating = false
    let rolledAt = 0
    const noteRoll = () => {
      rolledAt = Date.now()
    }
    page.addEventListener('scroll', noteRoll, { passive: true })

    // The page lags behind the finger: 50 px of pull move it up by 35 px and draw the hint at half
    // opacity. From 100 px on, the hint is fully opaque.
    const pull = (distance: number) => {
      Object.assign(page.style, {
        transform: `translateY(${-FOLLOW_RATIO * distance}px)`,
        willChange: 'transform',
      })
      if (hintRef.current) {
        hintRef.current.style.opacity = String(Math.min(distance / PullToNextStreamDistance, 1))
      }
    }

    const putBack = () => {
      Object.assign(page.style, { transform: '', transition: '', willChange: '' })
      if (hintRef.current) hintRef.current.style.opacity = ''
    }

    const springBack = async () => {
      // Keeps `canStart` from accepting a new pull, whose transform the end of this animation
      // would wipe.
      isAnimating = true
      try {
        const transition = `transform 180ms ${EaseOutSineCurve}`
        await askAnimate(page, { transform: 'translateY(0)', transition })
      } catch (error) {
        console.error('[pull to next] _askResetPageElementScale failed', error)
      }
      putBack()
      isAnimating = false
    }

    const { stop } = followFinger(page, {
      canStart() {
        const distanceToEnd = page.scrollHeight - page.offsetHeight - page.scrollTop
        const isRolling = Date.now() - rolledAt < REST
        // A touch during the wait begins it anew. One that comes 700 ms after the last scrolling
        // is refused, and the next has to come at least 800 ms after that touch.
        if (isRolling) noteRoll()
        return !isRolling && !isAnimating && distanceToEnd < END_ZONE && !getSelectedText()
      },
      begins(direction, { dy }) {
        isTriggered = false
        return direction === 'vertical' && dy < 0
      },
      onMove({ dy }) {
        const distance = Math.max(-dy, 0)
        pull(distance)
        // The two limits differ at exactly 100 px, where the state stays as it was: 101 px
        // triggers, going back to 100 keeps it, and 99 takes it back. The haptic feedback comes
        // with each of these changes, not with each move.
        const isBeyond = isTriggered
          ? distance >= PullToNextStreamDistance
          : distance > PullToNextStreamDistance
        if (isBeyond === isTriggered) return
        isTriggered = isBeyond
        hapticFeedback()
      },
      onRelease() {
        if (!isTriggered) return void springBack()
        // The styles go at once, without the spring, before the other stream is opened.
        putBack()
        openNext()
      },
      onCancel: () => void springBack(),
    })
    return () => {
      page.removeEventListener('scroll', noteRoll)
      stop()
      putBack()
    }
  }, [page, id])

  if (!id) return <div />
  return (
    <button ref={hintRef} type="button" className="PullToNextStream" onClick={() => openStream(id)}>
      <Text size="02" margin="both">
        Jump to <StrongText>{label}</StrongText>
      </Text>
    </button>
  )
}

function openStream(id: string | undefined) {
  if (id) void corvane.service('tabsManager').askOpenPage(streamPageUrl(id))
}

function useNextStream(pageManager: PageManager, given: Omit<PullToNextStreamProps, 'pageManager'>) {
  const navigo = pageManager.getNavigo()
  // The stream info lives in `navigo`, outside React's state, so the count serves only to draw
  // again when it changes.
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  useObserver(navigo, { onNextStreamInfoChanged: drawAgain })

  // A given id brings its own label, even an undefined one; the label of `navigo` belongs to
  // another stream.
  if (given.nextStreamId) return { id: given.nextStreamId, label: given.nextStreamLabel }
  const next = navigo.getNextStreamInfo()
  return { id: next?.id ?? next?.streamId, label: next?.label ?? next?.title }
}
