import { prefersReducedMotion } from './reduced-motion'

export const EaseOutSineCurve = 'cubic-bezier(0.39, 0.575, 0.565, 1)'
export const DecelerationCurve = 'cubic-bezier(0.0, 0.0, 0.2, 1)'

/** No wait is longer than this, whatever the transition: an end event may never come. */
const LONGEST_WAIT = 350

/**
 * Changes styles, given by their CSS names, and resolves when the change has played, or after 350 ms.
 * Without a "transition" among them it plays for 300 ms.
 */
export async function askAnimate(element: HTMLElement | null | undefined, styles: Record<string, string>) {
  if (!element) return
  try {
    const computed = getComputedStyle(element)
    const changes = Object.keys(styles).filter((name) => name !== 'transition')
    if (computed.display === 'none') {
      writeStyles(element, styles)
      return
    }
    if (changes.every((name) => computed.getPropertyValue(name) === styles[name])) {
      console.log('[animation utils] detected no op animation', { element, styles })
      return
    }
    const hasEnded = waitForTransitionEnd(element)
    const defaults = { 'transition-property': changes.join(', '), 'transition-duration': '300ms' }
    writeStyles(element, {
      ...(styles.transition ? {} : defaults),
      ...styles,
      ...(prefersReducedMotion() ? { 'transition-duration': '1ms', 'transition-delay': '0s' } : {}),
    })
    await hasEnded
  } catch (error) {
    console.error('askAnimate failed', error)
    throw error
  }
}

/** Leaves no styles behind. A keyframe without values stands for how the element looks anyway. */
export function playKeyframes(element: Element, keyframes: Keyframe[], timing: KeyframeAnimationOptions) {
  return element.animate(keyframes, prefersReducedMotion() ? { ...timing, duration: 1 } : timing)
}

export function askFadeOut(element: HTMLElement | null | undefined) {
  return askAnimate(element, { opacity: '0' })
}

export function waitFrames(count: number) {
  return new Promise<void>((resolve) => {
    setTimeout(() => requestAnimationFrame(() => resolve()), count * 16)
  })
}

/** In one assignment, so that the browser starts a single transition. */
function writeStyles(element: HTMLElement, styles: Record<string, string>) {
  const declarations = Object.entries(styles).map(([name, value]) => `${name}:${value};`)
  element.style.cssText += declarations.join('')
}

function waitForTransitionEnd(element: HTMLElement) {
  return new Promise<void>((resolve) => {
    const finish = () => {
      clearTimeout(timer)
      element.removeEventListener('transitionend', onTransitionEnd)
      resolve()
    }
    const onTransitionEnd = (event: TransitionEvent) => {
      // Transitions of what lies inside the element bubble up to it.
      if (event.target === element) finish()
    }
    const timer = setTimeout(finish, LONGEST_WAIT)
    element.addEventListener('transitionend', onTransitionEnd)
  })
}
