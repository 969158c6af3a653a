/*
 * Checks when useRefill asks again after pages without news, with faked timeouts and a list that
 * is empty and so ends in sight. Each step draws the same list with another count of empty pages
 * and expects exactly one request.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Observable } from '../../core/base/observable'
import type { PageManager } from '../../navigation/page-manager'
import { PageScrollElementContext } from '../../ui/motion/page-scroll-element'
import { useRefill } from './use-refill'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/**
 * The hook only observes the page manager, and nothing scrolls here, so a bare Observable will do.
 */
const pageManager = new Observable() as unknown as PageManager
const ask = vi.fn()

function EmptyList({ emptyPages }: { emptyPages: number }) {
  return <div ref={useRefill(pageManager, ask, emptyPages)} />
}

const draw = (emptyPages: number) => (
  <PageScrollElementContext value={document.documentElement}>
    <EmptyList emptyPages={emptyPages} />
  </PageScrollElementContext>
)

test('after three empty pages each further one waits longer, and for the app to be in front', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const { rerender } = await render(draw(0))
  // Pairs of empty pages and seconds of rest. Below three the request comes with the drawing
  // itself. From there the rest doubles: 3 gives 1, 4 gives 2, and 9 would give 64 but is capped
  // at 30.
  for (const [emptyPages, rest] of [
    [1, 0],
    [2, 0],
    [3, 1],
    [4, 2],
    [9, 30],
  ] as const) {
    ask.mockClear()
    await rerender(draw(emptyPages))
    if (rest > 0) {
      vi.advanceTimersByTime(1000 * rest - 1)
      expect(ask).not.toHaveBeenCalled()
      vi.advanceTimersByTime(1)
    }
    expect(ask).toHaveBeenCalledOnce()
  }

  ask.mockClear()
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  await rerender(draw(10))
  // Well past the longest rest: from now on it is the hidden document alone that holds the request
  // back.
  vi.advanceTimersByTime(60_000)
  expect(ask).not.toHaveBeenCalled()
  hidden.mockReturnValue(false)
  document.dispatchEvent(new Event('visibilitychange'))
  expect(ask).toHaveBeenCalledOnce()
})
