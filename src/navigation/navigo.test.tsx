/*
 * Checks the focus tracking of `Navigo` against real layout: six rows of 100 pixels scroll in a
 * box of 200 below a header of 44. The test scrolls the box, passes the measures to the page
 * manager by hand, and waits for the event with the focused id and the ids above it.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import type { JSONEntry } from '../model/entry/entry'
import { startApp } from './fake-app.testing'

const ids = ['a', 'b', 'c', 'd', 'e', 'f']

test('tells which article has reached the page header, and at once when the page ends', async () => {
  const { tabsManager } = await startApp()
  const pageManager = tabsManager.getState().tabPages.start?.[0]?.pageManager
  const navigo = pageManager?.getNavigo()
  const { container } = await render(
    <>
      <div id="header" style={{ height: 44 }} />
      <div data-pageheadercontainer="header" style={{ height: 200, overflowY: 'scroll' }}>
        {[undefined, ...ids].map((id) => (
          <h2
            key={id ?? 'no row'}
            data-entry-id={id}
            className="entry__title"
            style={{ height: id ? 100 : 0, margin: 0 }}
          >
            {id}
          </h2>
        ))}
      </div>
    </>,
  )
  const pageElement = container.querySelector<HTMLElement>('[data-pageheadercontainer]')
  if (!pageElement || !pageManager || !navigo) throw new Error('no page')
  const scrollTo = (top: number) => {
    pageElement.scrollTop = top
    pageManager._onPageScroll(pageElement.scrollTop, pageElement.clientHeight, pageElement.scrollHeight)
  }
  const onNavigoFocusChanged = vi.fn()
  navigo.registerObserver({ onNavigoFocusChanged })
  // The tracking reads nothing but the ids of the rows.
  navigo.setEntries(ids.map((id) => ({ id }) as JSONEntry))
  navigo.startFocusTracking(pageElement)
  // Two starts and one stop leave one tracker, so the events must still come.
  navigo.startFocusTracking(pageElement)
  navigo.stopFocusTracking()

  scrollTo(110)
  // Follows within the silence of 120 ms and cancels the first timer, so "b" is not reported. At
  // 210, the top of "c" is 10 pixels above the header's lower edge and that of "d" 90 below it.
  scrollTo(210)
  await vi.waitFor(() => expect(onNavigoFocusChanged).toHaveBeenLastCalledWith('c', ['a', 'b']))
  scrollTo(20)
  await vi.waitFor(() => expect(onNavigoFocusChanged).toHaveBeenLastCalledWith('a', []))
  // 400 + 200 reaches the full height of 600, so the last row gets the focus without the timer,
  // though "e" is at the header.
  scrollTo(400)
  await vi.waitFor(() => expect(onNavigoFocusChanged).toHaveBeenLastCalledWith('f', ids.slice(0, -1)))
  expect(onNavigoFocusChanged).toHaveBeenCalledTimes(3)

  // The second stop matches the second start and ends the tracking.
  navigo.stopFocusTracking()
  scrollTo(210)
  // Longer than the scroll silence, so a timer that was still set would have run by now.
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(onNavigoFocusChanged).toHaveBeenCalledTimes(3)
})
