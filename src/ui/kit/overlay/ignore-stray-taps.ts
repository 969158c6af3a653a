/** A tap so soon after the last one, in ms, and so near to it, in px, was begun before its owner saw what that one did. */
export const REPEAT_TIME = 350
const REPEAT_DISTANCE = 30

const controls = 'a, button, label, summary, [role]'
const toggles = ':is(button, [role="button"])[aria-expanded]'
const opened = `${toggles}[aria-expanded="true"]`

/**
 * For the whole app: a tap does nothing when it hits something that has appeared only after the finger came down, or
 * after the first of several quick taps: it was meant for what was there before. Returns a function that ends this.
 */
export function ignoreStrayTaps() {
  let last = { time: Number.NEGATIVE_INFINITY, x: 0, y: 0 }
  /**
   * What lay under the finger when it came down. A mouse meets nothing, as its user sees what it points to, except the
   * button that has just opened something.
   */
  let met: Element | undefined
  let isRepeated = false
  const end = new AbortController()
  const options = { capture: true, signal: end.signal }

  const onPointerDown = (event: PointerEvent) => {
    const { clientX: x, clientY: y, target, timeStamp: time } = event
    if (!event.isPrimary || !(target instanceof Element)) return
    isRepeated = time - last.time < REPEAT_TIME && Math.hypot(x - last.x, y - last.y) < REPEAT_DISTANCE
    last = { time, x, y }
    if (event.pointerType !== 'touch') met = (isRepeated && target.closest(opened)) || undefined
    else if (!isRepeated || !met) met = target.closest(controls) ?? target
  }

  const onPress = (event: MouseEvent) => {
    // Keys and scripts press as well, without a finger.
    if (!met || !event.isTrusted || event.detail === 0) return
    // What the first tap has opened, the second would close.
    const closesAgain = isRepeated && met.matches(toggles)
    if (isPartOf(event.target, met) && !closesAgain) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }

  addEventListener('pointerdown', onPointerDown, options)
  // By default it moves the focus, which would open the phone's keyboard.
  addEventListener('mousedown', onPress, options)
  addEventListener('click', onPress, options)
  return () => end.abort()
}

/** A tap on a label goes on to its field. */
function isPartOf(target: EventTarget | null, met: Element) {
  const labels = target instanceof HTMLInputElement ? [...(target.labels ?? [])] : []
  return [target, ...labels].some(
    (element) => element instanceof Element && (met.contains(element) || element.contains(met)),
  )
}
