/*
 * Lets the reader drag the content down from the top of the page to run `onRefresh`, with an icon
 * that follows at half the distance. A pull goes through `canStart`, `begins` and `onMove`; its
 * release leads to `open`, which holds the content at the spinner's height until the refresh
 * settles, or straight to `close`. Since a new touch can cut in during a slide or a refresh,
 * `refresh` and `pulls` tell the asynchronous steps whether they still have a say over the styles.
 */
import { type ReactNode, useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { failWhenSlow } from '../../../core/base/tell-when-slow'
import { hapticFeedback } from '../../../core/shell/shell'
import { getSelectedText } from '../../../model/dom/selection'
import { Down, Icon } from '../../../ui/icons'
import { LoadingIcon } from '../../../ui/kit/base/LoadingIcon'
import { askAnimate, EaseOutSineCurve } from '../../../ui/motion/animate'
import { followFinger } from '../../../ui/motion/follow-finger'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import './PullToRefresh.css'

const PullToRefreshDistance = 110
/** The room for the spinner while the page refreshes. */
const SLOT = 44
const INVISIBLE_UP_TO = 20

interface PullToRefreshProps {
  children?: ReactNode
  onRefresh: () => Promise<unknown>
}

/** Pulled down at its top, the page refreshes. */
export function PullToRefresh({ children, onRefresh }: PullToRefreshProps) {
  const page = useContext(PageScrollElementContext)
  const iconRef = useRef<HTMLDivElement>(null)
  const contentRef = useRef<HTMLDivElement>(null)
  const [isArmed, setIsArmed] = useState(false)
  // Callers may pass a new function with each render; this way the gesture is not torn down for
  // it.
  const askRefresh = useEffectEvent(() => onRefresh())

  useEffect(() => {
    const icon = iconRef.current
    const content = contentRef.current
    if (!page || !icon || !content) return
    let isTriggered = false
    let refresh: Promise<unknown> | undefined
    let pulls = 0

    const pull = (distance: number) => {
      // Nothing shows up to 20 px; the icon is at half opacity at 31 px, as 2 * 11 / 44 = 0.5, and
      // fully opaque from 42 px.
      const opacity = Math.min(Math.max((2 * (distance - INVISIBLE_UP_TO)) / SLOT, 0), 1)
      Object.assign(icon.style, {
        display: 'flex',
        opacity: String(opacity),
        transform: `translateY(${distance / 2}px)`,
        transition: '',
      })
      Object.assign(content.style, {
        transform: `translateY(${distance}px)`,
        transition: '',
        willChange: 'transform',
      })
    }

    const slideTo = async (distance: number) => {
      const transition = `transform 350ms ${EaseOutSineCurve}`
      await Promise.all([
        askAnimate(icon, { transform: `translateY(${distance / 2}px)`, transition }),
        askAnimate(content, { transform: `translateY(${distance}px)`, transition }),
      ])
      for (const { style } of [icon, content]) style.transition = ''
    }

    const close = async () => {
      refresh = undefined
      // A pull that begins during the slide raises the count, and the transform then belongs to
      // the finger.
      const lastPull = pulls
      icon.style.display = 'none'
      await slideTo(0)
      // Even `translateY(0)` would make the list the containing block of its `position: fixed` elements.
      if (!refresh && pulls === lastPull) Object.assign(content.style, { transform: '', willChange: '' })
    }

    const open = async () => {
      const own = failWhenSlow(askRefresh())
      // Remembered by identity: `close` clears it, so after the wait `open` can tell whether this
      // refresh is still the one on show.
      refresh = own
      const opened = slideTo(SLOT)
      try {
        await own
      } catch (error) {
        corvane.service('toast').showError(error)
      }
      // A refresh can settle before the slide has ended, and two slides would then run on the same
      // elements.
      await opened
      // Another pull may have closed it already.
      if (refresh === own) await close()
    }

    return followFinger(page, {
      canStart(_, event) {
        // A touch during a refresh closes the spinner and starts no pull. The refresh itself goes
        // on, and its failure is still shown.
        if (refresh) {
          event.stopPropagation()
          void close()
          return false
        }
        return page.scrollTop <= 0 && !getSelectedText()
      },
      begins(direction, { dy }) {
        isTriggered = false
        setIsArmed(false)
        const isPull = direction !== 'horizontal' && dy > 0
        if (isPull) pulls += 1
        return isPull
      },
      onMove({ dy }) {
        pull(Math.max(dy, 0))
        // Once triggered, a pull stays so until the next one begins: 110 px and then back to 50
        // still refreshes. The haptic feedback therefore comes once for each pull.
        if (isTriggered || dy < PullToRefreshDistance) return
        isTriggered = true
        setIsArmed(true)
        hapticFeedback()
      },
      onRelease: () => void (isTriggered ? open() : close()),
      onCancel: () => void close(),
    }).stop
  }, [page])

  return (
    <>
      <div ref={iconRef} className="PullToRefresh">
        {isArmed ? (
          <LoadingIcon className="PullToRefresh__icon" />
        ) : (
          <Icon glyph={Down} color="secondary" className="PullToRefresh__icon" />
        )}
      </div>
      <div ref={contentRef} className="PullToRefresh__content">
        {children}
      </div>
    </>
  )
}
