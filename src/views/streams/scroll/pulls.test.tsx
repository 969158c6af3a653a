/*
 * Plays finger gestures on the scroll components in a real browser and checks where the rows end
 * up and which services were called. `showPage` builds a page of known size, puts it in the
 * context and returns the function that takes it down; `drag` puts the finger down and moves it,
 * and the test itself lifts or cancels it. Positions are polled for, since the components slide
 * back with animations.
 */
import type { ReactNode } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import '../../../ui/theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Observable } from '../../../core/base/observable'
import type { PageManager } from '../../../navigation/page-manager'
import { finger } from '../../../ui/motion/finger.testing'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import { CustomScroller } from './CustomScroller'
import { PullToNextStream } from './PullToNextStream'
import { PullToRefresh } from './PullToRefresh'

const askOpenPage = vi.fn(async () => true)
const showError = vi.fn()
/**
 * Looked up at each `getPreference` call, so a test sets its value before it draws the page.
 */
const preferences: Record<string, unknown> = {}
let page: HTMLElement

beforeEach(() => {
  vi.clearAllMocks()
  fakeServices({
    preferences: { getPreference: (name: string) => preferences[name] },
    resize: { getAvailableHeight: () => 800 },
    tabsManager: { askOpenPage },
    toast: { showError },
  })
})

const navigo = Object.assign(new Observable(), {
  // Paging starts only when there is at least one entry; the rows themselves are found by their
  // class in the page.
  getEntries: () => [{ id: 'a' }],
  getNextStreamInfo: () => ({ id: 'user/ada/category/tech', label: 'Tech' }),
})
/**
 * A real `Observable`, because `pageByEntries` registers an observer on it; the mute functions
 * only need to exist.
 */
const pageManager = Object.assign(new Observable<{ onScrollToTop: [] }>(), {
  getNavigo: () => navigo,
  muteScrollEvents: vi.fn(),
  unmuteScrollEvents: vi.fn(),
}) as unknown as PageManager

/** Ten rows of 200 px in a page of 800. */
async function showPage(draw: (rows: ReactNode) => ReactNode) {
  page = document.createElement('div')
  page.style.cssText =
    'position: fixed; inset: 0; height: 800px; overflow: auto; overscroll-behavior: contain'
  document.body.append(page)
  const rows = [...'abcdefghij'].map((name) => (
    <div key={name} className="MobileEntry" style={{ height: 200 }}>
      {name}
    </div>
  ))
  // The rows are drawn straight into the element that the context hands out, so the gestures and
  // the scrolling meet on the same one.
  const screen = await render(
    <PageScrollElementContext value={page}>{draw(rows)}</PageScrollElementContext>,
    { container: page },
  )
  return async () => {
    await screen.unmount()
    page.remove()
  }
}

async function drag(from: number, ...ways: number[]) {
  await finger.down(200, from)
  for (const y of ways) await finger.move(200, y)
}

/**
 * The page is fixed at the top of the window, so while it is not scrolled this is the distance by
 * which the content has been pulled.
 */
const topOfRow = () => page.querySelector('.MobileEntry')?.getBoundingClientRect().top

test('pulled down by 110 px the page refreshes, and closes again whatever comes of it', async () => {
  let fail = (_: Error) => {}
  const onRefresh = vi.fn(() => new Promise((_, reject) => (fail = reject)))
  const leave = await showPage((rows) => <PullToRefresh onRefresh={onRefresh}>{rows}</PullToRefresh>)
  // 109 px, one short of the distance that refreshes.
  await drag(300, 409)
  await expect.poll(topOfRow).toBe(109)
  await finger.up()
  await expect.poll(topOfRow).toBe(0)

  // Off the top by a single pixel, the same gesture only scrolls the page back.
  page.scrollTop = 1
  await drag(300, 500)
  await finger.up()
  await expect.poll(() => page.scrollTop).toBe(0)
  expect(onRefresh).not.toHaveBeenCalled()

  // A finger that goes back a little still refreshes.
  await drag(300, 410, 350)
  await finger.up()
  // The height kept free for the spinner while the refresh is pending.
  await expect.poll(topOfRow).toBe(44)
  expect(onRefresh).toHaveBeenCalledOnce()
  fail(new Error('No connection'))
  await expect.poll(topOfRow).toBe(0)
  expect(showError).toHaveBeenCalledOnce()
  await expect
    .poll(() => page.querySelector<HTMLElement>('.PullToRefresh__content')?.style.transform)
    .toBe('')
  await leave()
})

test('a second pull while the first one springs back stays under the finger', async () => {
  const leave = await showPage((rows) => <PullToRefresh onRefresh={async () => {}}>{rows}</PullToRefresh>)
  await drag(300, 400)
  // Without a pause in between.
  await Promise.all([finger.up(), finger.down(200, 300), finger.move(200, 390)])
  // The new finger has moved from 300 to 390, and the content is under it rather than on its way
  // to 0.
  await expect.poll(topOfRow).toBe(90)
  // Long enough for the animation that closes the first pull.
  await new Promise((resolve) => setTimeout(resolve, 500))
  expect(topOfRow()).toBe(90)
  await finger.up()
  await expect.poll(topOfRow).toBe(0)
  await leave()
})

test('pulled up by more than 100 px at its end, the page goes on to the next stream', async () => {
  const leave = await showPage((rows) => [rows, <PullToNextStream key="next" pageManager={pageManager} />])
  // The page is still at its top here, so even 200 px upwards is no pull.
  await drag(600, 400)
  await finger.up()
  // Fires a scroll event, which starts the 800 ms of rest that the next drag does not wait for.
  page.scrollTop = page.scrollHeight
  // The list has just come to its end.
  await drag(600, 400)
  await finger.up()
  expect(askOpenPage).not.toHaveBeenCalled()
  // Longer than the rest of 800 ms, which the refused touch has begun anew.
  await new Promise((resolve) => setTimeout(resolve, 900))
  // The first way is exactly 100 px, which is not yet enough; the second goes to 200 px and comes
  // back to 80, which takes the trigger away.
  for (const ways of [[500], [400, 520]]) {
    await drag(600, ...ways)
    await finger.up()
    await expect.poll(() => page.style.transform).toBe('')
  }
  // 101 px would open the next stream on release, but a cancelled touch must not.
  await drag(600, 499)
  await finger.cancel()
  expect(askOpenPage).not.toHaveBeenCalled()
  await expect.poll(() => page.style.transform).toBe('')

  await drag(600, 499)
  await finger.up()
  expect(askOpenPage).toHaveBeenCalledOnce()
  await leave()
})

test('in paged mode each swipe goes on to the next row that is not wholly in view, and back', async () => {
  preferences['scroll.mobile'] = 'paged'
  const leave = await showPage((rows) => <CustomScroller pageManager={pageManager}>{rows}</CustomScroller>)
  const swipe = async (...ways: number[]) => {
    await drag(400, ...ways)
    await finger.up()
    // The newest reading goes to the front, and the poll ends when two in a row are equal, which
    // means that the page has settled. No scroll position is -1, so the first reading cannot
    // match.
    const tops = [-1]
    await expect.poll(() => tops.unshift(page.scrollTop) && tops[0] === tops[1], { interval: 100 }).toBe(true)
    return page.scrollTop
  }
  // The rows now end at 250, 450, 650, 850 and so on. The first swipe has to bring the fourth to
  // the top, at 650; the second turns back from 60 px to 40 and is revoked; the third goes down,
  // drops the only anchor and returns to 0.
  page.querySelector<HTMLElement>('.MobileEntry')?.style.setProperty('height', '250px')
  // Three rows fit, the fourth ends below the screen.
  expect(await swipe(340)).toBe(650)
  expect(await swipe(340, 360)).toBe(650)
  expect(await swipe(450)).toBe(0)
  await leave()
})
