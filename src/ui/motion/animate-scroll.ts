import { prefersReducedMotion } from './reduced-motion'

type Easing = (progress: number) => number

export const EasingFunctions = {
  easeOutCubic: (t: number) => 1 - (1 - t) ** 3,
  easeInOutQuart: (t: number) => (t < 0.5 ? 8 * t ** 4 : 1 - 8 * (t - 1) ** 4),
}

/** Two of these on one element would pull against each other: the caller sees to it that only one runs. */
export function askAnimateScroll(element: HTMLElement, delta: number, duration: number, easing: Easing) {
  const distance = Math.round(delta)
  const time = prefersReducedMotion() ? 1 : Math.round(duration)
  const startTop = element.scrollTop
  const startedAt = performance.now()
  return new Promise<void>((resolve) => {
    const step = () => {
      const progress = Math.min((performance.now() - startedAt) / time, 1)
      element.scrollTop = startTop + Math.floor(easing(progress) * distance)
      if (progress < 1) requestAnimationFrame(step)
      else resolve()
    }
    step()
  })
}

/** Long ways down take longer; the way up is always quick. */
export function askScrollTo(element: HTMLElement, targetTop: number) {
  const delta = targetTop - element.scrollTop
  return askAnimateScroll(element, delta, delta < 2000 ? 350 : 700, EasingFunctions.easeInOutQuart)
}
