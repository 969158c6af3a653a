/*
 * Turns the events of the mobileToast service into a toast that slides in, waits and slides out.
 * The observer sets the toast and its phase, the layout effect animates the phases "opening" and
 * "closing", and the end of an animation sets the next phase. The toast stays rendered until it
 * has slid out.
 */
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { EaseOutSineCurve } from '../../ui/motion/animate'
import { useServiceObserver } from '../base/service-hooks'
import { MobileNotification } from './MobileNotification'

interface Toast {
  label: string
  type?: 'success' | 'danger'
}

type Phase = 'closed' | 'opening' | 'opened' | 'closing'

const slideDuration = 450

/** Shows the latest toast at the foot of the screen, above the tab bar where there is one. */
export function MobileToastContainer() {
  const [toast, setToast] = useState<Toast>()
  /** A new show is a new object, so that a toast that replaces another one slides in again. */
  const [show, setPhase] = useState<{ phase: Phase }>({ phase: 'closed' })
  const { phase } = show
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const element = useRef<HTMLDivElement>(null)

  // Made once, so that useServiceObserver gets the same object at each render. It touches just
  // setters and refs, which do not go stale.
  const observer = useMemo(
    () => ({
      onShowToast(label: string, { duration, type }: { duration: number; type?: Toast['type'] }) {
        // Otherwise the timer of the toast before would close this one too early.
        clearTimeout(hideTimer.current)
        setToast({ label, type })
        setPhase({ phase: 'opening' })
        // An infinite duration leaves the toast up until it is hidden; setTimeout would treat
        // Infinity as no delay at all.
        if (Number.isFinite(duration)) {
          hideTimer.current = setTimeout(() => setPhase({ phase: 'closing' }), duration)
        }
      },
      onHideToast({ skipAnimation }: { skipAnimation: boolean }) {
        clearTimeout(hideTimer.current)
        if (skipAnimation) setToast(undefined)
        setPhase({ phase: skipAnimation ? 'closed' : 'closing' })
      },
    }),
    [],
  )
  useServiceObserver('mobileToast', observer)

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once per show and once per hide
  useLayoutEffect(() => {
    const host = element.current
    // With no toast there is no element, so a hide with nothing shown animates nothing.
    if (!host || (phase !== 'opening' && phase !== 'closing')) return
    const height = host.offsetHeight
    // Shift and clip change together: a toast 60px high starts 60px down with 60px cut off, and
    // halfway has 30px of each. What is drawn thus ends at its resting lower edge and does not
    // slide across the tab bar.
    const below = { transform: `translateY(${height}px)`, clipPath: `inset(0 0 ${height}px)` }
    const shown = { transform: 'translateY(0)', clipPath: 'inset(0)' }
    const animation = host.animate(phase === 'opening' ? [below, shown] : [shown, below], {
      duration: slideDuration,
      easing: EaseOutSineCurve,
      fill: 'forwards',
    })
    animation.onfinish = () => {
      if (phase === 'closing') setToast(undefined)
      setPhase({ phase: phase === 'opening' ? 'opened' : 'closed' })
    }
    // A cancelled animation does not call onfinish, so a toast that arrives while another closes
    // is not removed by it.
    return () => animation.cancel()
  }, [show])

  useEffect(() => () => clearTimeout(hideTimer.current), [])

  if (!toast) return null
  const { bottom } = corvane.service('resize').getSafeArea()
  const tabBar = corvane.service('tabsManager').isTabBarVisible()
    ? corvane.service('resize').getTabBarHeight()
    : 0
  return (
    <div
      ref={element}
      id="MobileToastContainer"
      className="MobileToastContainer"
      style={{ bottom: tabBar + bottom }}
      role={toast.type === 'danger' ? 'alert' : 'status'}
    >
      <MobileNotification label={toast.label} type={toast.type} />
    </div>
  )
}
