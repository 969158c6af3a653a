/*
 * Checks how the scrolling of a page is reported, muted and locked, on markup rebuilt before each
 * test. One observation object goes through observing, muting, unmuting and unobserving in turn,
 * so the expected calls build on the steps before them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  lockPageScroll,
  mutePageScroll,
  observePageScroll,
  type PageScrollObservation,
  unlockPageScroll,
  unmutePageScroll,
  unobservePageScroll,
} from './page-scroll'

let page: HTMLElement

beforeEach(() => {
  // The title stands beside the scrolling element, not inside it, so a search through its
  // ancestors alone would not find the page.
  document.body.innerHTML = `
    <style>.PageElement { height: 100px; overflow-y: auto }</style>
    <div data-PageHeaderContainer="yes" data-PageElement="page"><b id="title">Title</b></div>
    <div id="page" class="PageElement" data-PageElement="yes" data-PageHeaderContainer="header">
      <div id="text" style="height: 1000px"></div>
    </div>`
  page = document.getElementById('page') as HTMLElement
})

async function scrollTo(top: number) {
  // Listens before scrolling and waits for the event; assignments made without a wait would be
  // merged into one scroll event.
  const hasScrolled = new Promise((resolve) => page.addEventListener('scroll', resolve, { once: true }))
  page.scrollTop = top
  await hasScrolled
}

test('reports the first scroll at once and the last one after 150 ms; muted, only the place where it ends', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const onScroll = vi.fn()
  const observation: PageScrollObservation = {}
  observePageScroll(observation, onScroll, page)

  for (const top of [10, 20, 30]) await scrollTo(top)
  // The arguments are the scroll position, the visible height and the full height. 20 and 30 are
  // held back while the faked clock stands still.
  expect(onScroll.mock.calls).toEqual([[10, 100, 1000]])
  vi.advanceTimersByTime(150)
  expect(onScroll.mock.lastCall).toEqual([30, 100, 1000])

  mutePageScroll(observation)
  for (const top of [40, 50]) await scrollTo(top)
  vi.advanceTimersByTime(1000)
  unmutePageScroll(observation)
  vi.advanceTimersByTime(1000)
  // 40 is missing: of the muted scrolls only the last place is reported, after the unmuting.
  expect(onScroll.mock.calls.map(([top]) => top)).toEqual([10, 30, 50])

  await scrollTo(60)
  await scrollTo(70)
  // 60 was reported at once and 70 was still waiting; unobserving drops it.
  unobservePageScroll(observation)
  vi.advanceTimersByTime(1000)
  expect(onScroll.mock.lastCall?.[0]).toBe(60)
  vi.useRealTimers()
})

test.each(['title', 'text'])('the page can be locked from its %s', (id) => {
  const locked = lockPageScroll(document.getElementById(id) as HTMLElement)
  expect(getComputedStyle(page).overflowY).toBe('hidden')
  unlockPageScroll(locked)
  expect(getComputedStyle(page).overflowY).toBe('auto')
})
