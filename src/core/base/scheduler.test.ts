/*
 * Drives the shared scheduler through an observable's `fireWhenIdle`, with fake timers as the
 * clock. What the observer hears shows when each event got its frame.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Observable } from './observable'
import { scheduler } from './scheduler'

const gesture = 'CustomScroller'
const heard: string[] = []
const navigo = new Observable<Record<string, []>>()
navigo.registerObserver((event: string) => heard.push(event))

const nextFrame = () => vi.advanceTimersByTime(16)

beforeEach(() => {
  vi.useFakeTimers()
  // A frame is a timeout of 16 ms here, so `nextFrame` runs exactly one.
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, 16))
  heard.length = 0
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('events wait for the end of a gesture, then come one per frame', () => {
  navigo.fireWhenIdle('free')
  expect(heard).toEqual([])
  nextFrame()
  expect(heard).toEqual(['free'])

  scheduler.requestPriority(gesture)
  for (const event of ['a', 'b', 'c']) navigo.fireWhenIdle(event)
  vi.advanceTimersByTime(1000)
  expect(heard).toEqual(['free'])

  scheduler.releasePriority(gesture)
  nextFrame()
  expect(heard).toEqual(['free', 'a'])
  // The frame for `b` is already requested. It finds the new gesture and leaves `b` in the queue
  // until the next release.
  scheduler.requestPriority(gesture)
  nextFrame()
  expect(heard).toEqual(['free', 'a'])
  scheduler.releasePriority(gesture)
  nextFrame()
  nextFrame()
  expect(heard).toEqual(['free', 'a', 'b', 'c'])
})

test('a gesture that never reports its end holds events back for five seconds', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue()
  scheduler.requestPriority(gesture)
  vi.advanceTimersByTime(4000)
  scheduler.extendPriority()
  vi.advanceTimersByTime(4000)
  navigo.fireWhenIdle('held')
  nextFrame()
  expect(heard).toEqual([])

  vi.advanceTimersByTime(2000)
  // The claim was extended at 4000 ms and it is now 10,016, so it is 6016 ms old and past the
  // limit. Releasing an unknown name removes nothing, but it makes the scheduler look again.
  scheduler.releasePriority('another')
  nextFrame()
  expect(heard).toEqual(['held'])
  expect(error).toHaveBeenCalledTimes(1)
})
