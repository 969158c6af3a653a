/*
 * Checks when askAnimate resolves: with the end of the element's own transition, at its time
 * limit, or at once when there is nothing to play. Only the timeout functions are faked, so
 * transitions run in the browser's own time while the limit comes near only when a test advances
 * the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cdp } from 'vitest/browser'
import { askAnimate } from './animate'

let element: HTMLElement

beforeEach(() => {
  element = document.createElement('div')
  // The child has a transition of its own, whose end event bubbles up to the element.
  element.innerHTML = '<p style="transition: opacity 1s">Text</p>'
  document.body.append(element)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
})

afterEach(() => {
  vi.useRealTimers()
  element.remove()
})

/** The styles have been written when this returns. */
function animate(styles: Record<string, string>) {
  const onEnd = vi.fn()
  // Not awaited: askAnimate writes the styles before its first wait, so the tests can look at the
  // running transition.
  void askAnimate(element, styles).then(onEnd)
  return onEnd
}

const playing = (target: Element) => target.getAnimations()[0]
const durationOf = (target: Element) => playing(target)?.effect?.getTiming().duration

test('plays for 300 ms unless told otherwise, and ends with the element, not with what is in it', async () => {
  const child = element.querySelector('p') as HTMLElement
  const onEnd = animate({ opacity: '0' })
  child.style.opacity = '0'
  expect(durationOf(element)).toBe(300)

  const hasChildEnded = new Promise((resolve) => child.addEventListener('transitionend', resolve))
  playing(child)?.finish()
  await hasChildEnded
  expect(onEnd).not.toHaveBeenCalled()

  playing(element)?.finish()
  await expect.poll(() => onEnd.mock.calls.length).toBe(1)
})

test('waits for 350 ms at most', async () => {
  // A transition of 2 s cannot end first, so only the limit can resolve this one.
  const onEnd = animate({ opacity: '0', transition: 'opacity 2s' })
  await vi.advanceTimersByTimeAsync(349)
  expect(onEnd).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(onEnd).toHaveBeenCalledOnce()
})

// Nobody advances the faked clock here, so a call that waited for its limit would hang. The three
// cases are no element, an opacity that is 1 already, and a hidden element, whose style is still
// written.
test('has nothing to wait for when nothing changes or nobody sees it', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  await askAnimate(undefined, { opacity: '0' })
  await askAnimate(element, { opacity: '1' })
  element.style.display = 'none'
  await askAnimate(element, { opacity: '0' })
  expect(element.style.opacity).toBe('0')
})

test('with reduced motion lasts a millisecond, and still ends', async () => {
  const setMotion = (value: string) =>
    (cdp() as unknown as { send(command: string, details: object): Promise<unknown> }).send(
      'Emulation.setEmulatedMedia',
      { features: [{ name: 'prefers-reduced-motion', value }] },
    )
  await setMotion('reduce')
  try {
    // Both the 2 s and the 1 s delay have to give way; with the delay left in place, the end would
    // not follow after a millisecond.
    const onEnd = animate({ opacity: '0', transition: 'opacity 2s linear 1s' })
    expect(durationOf(element)).toBe(1)
    await expect.poll(() => onEnd.mock.calls.length).toBe(1)
  } finally {
    // The setting belongs to the browser page, not to the test, and would shorten the transitions
    // of later tests.
    await setMotion('')
  }
})
