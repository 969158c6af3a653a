/*
 * Turns the show and hide events of `mobileToast` into one toast that slides in and out. The state
 * holds the toast on screen, while refs keep the lasting toast and the timer of a finite one. Each
 * new toast object reruns the layout effect, which plays the slide; when a leaving slide ends, the
 * lasting toast returns, if there is one.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useServiceObserver, useServiceValue } from '../core/base/service-hooks'
import { classNames } from '../ui/kit/base/class-names'
import { EaseOutSineCurve, playKeyframes } from '../ui/motion/animate'
import { MobileNotification } from './MobileNotification'

interface Toast {
  label: string
  type?: 'success' | 'danger'
  isLasting?: boolean
  isLeaving?: boolean
}

/**
 * The clip grows as the toast sinks: halfway it is 50% lower with its bottom 50% cut off, so it
 * never shows below its resting edge, where the tab bar may be.
 */
const below = { transform: 'translateY(100%)', clipPath: 'inset(0 0 100%)' }
const shown = { transform: 'translateY(0)', clipPath: 'inset(0)' }

/**
 * Shows the latest toast at the foot of the screen, above the tab bar where there is one. An infinite one comes back
 * after those that replace it, until it is hidden.
 */
export function MobileToastContainer() {
  /** A new object for each show, so that a toast that replaces another one slides in again. */
  const [toast, setToast] = useState<Toast>()
  const element = useRef<HTMLDivElement>(null)
  const lasting = useRef<Toast>(undefined)
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isTabBarVisible = useServiceValue('tabsManager', 'onStateUpdated', (tabs) => tabs.isTabBarVisible())

  // A toast that is already leaving is returned as the same object, so its slide does not start
  // over.
  const leave = () => setToast((toast) => (toast?.isLeaving ? toast : toast && { ...toast, isLeaving: true }))
  useServiceObserver('mobileToast', {
    onShowToast(label, { duration, type }) {
      // A repeat of the lasting message, as after each failed reconnect, changes nothing, even
      // while another toast covers it.
      if (label === lasting.current?.label) return
      clearTimeout(hideTimer.current)
      // A missing duration counts as lasting too. Such a toast gets no timer, as `setTimeout`
      // would fire at once for an infinite delay.
      const isLasting = !Number.isFinite(duration)
      const next = { label, type, isLasting }
      setToast(next)
      if (isLasting) lasting.current = next
      else hideTimer.current = setTimeout(leave, duration)
    },
    onHideToast({ skipAnimation }) {
      // Cleared before the toast leaves, because the end of the slide reads this ref and would
      // bring the toast back.
      lasting.current = undefined
      clearTimeout(hideTimer.current)
      if (skipAnimation) setToast(undefined)
      else leave()
    },
  })
  useEffect(() => () => clearTimeout(hideTimer.current), [])

  useLayoutEffect(() => {
    if (!toast || !element.current) return
    const keyframes = toast.isLeaving ? [shown, below] : [below, shown]
    const timing = { duration: 450, easing: EaseOutSineCurve, fill: 'forwards' as const }
    const animation = playKeyframes(element.current, keyframes, timing)
    if (toast.isLeaving) animation.onfinish = () => setToast(lasting.current)
    // Cancelling does not call `onfinish`, so a replaced toast that was leaving cannot overwrite
    // its successor.
    return () => animation.cancel()
  }, [toast])

  if (!toast) return null
  return (
    <div
      ref={element}
      id="MobileToastContainer"
      className={classNames(
        'MobileToastContainer',
        isTabBarVisible && 'MobileToastContainer--above-tab-bar',
        toast.isLasting && 'MobileToastContainer--lasting',
      )}
      role={toast.type === 'danger' ? 'alert' : 'status'}
    >
      <MobileNotification label={toast.label} type={toast.type} />
    </div>
  )
}
