/*
 * Swipes a fixed, scrollable page with touch events and checks how far it shifts, whether closing
 * was asked for, and that no inline styles stay behind. showPage has to come first: it sets the
 * shared `page` and hands it to the component through the context. The finger then goes down,
 * moves and ends in that order, because each move starts from the place where the last one
 * stopped.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { finger } from './finger.testing'
import { PageScrollElementContext } from './page-scroll-element'
import { SwipeToClose } from './SwipeToClose'

let page: HTMLElement

afterEach(() => {
  // A selection left over from one test would make the component refuse the swipes of the next.
  getSelection()?.removeAllRanges()
  page.remove()
})

async function showPage(onClose = vi.fn(async () => {})) {
  page = document.createElement('div')
  page.style.cssText = 'position: fixed; inset: 0; overflow: auto; touch-action: manipulation'
  page.innerHTML = '<p style="height: 3000px">Text</p>'
  document.body.append(page)
  await render(
    <PageScrollElementContext value={page}>
      <SwipeToClose onClose={onClose}>{null}</SwipeToClose>
    </PageScrollElementContext>,
  )
  return onClose
}

const left = () => page.getBoundingClientRect().left
/**
 * The position alone would not do: `translateX(0)` also stands at 0. The empty styles show that
 * the spring back has reached its last step, after which a new swipe may start.
 */
const expectNothingLeft = () =>
  expect.poll(() => [left(), page.style.transform, page.style.transition]).toEqual([0, '', ''])

test('the page follows at half the speed; 39 px spring back, 40 px close', async () => {
  const onClose = await showPage()
  await finger.down(45, 300)
  // 84 - 45 = 39 px of travel, halved to 19.5; 45 is the last place from which a swipe may start.
  await finger.move(84, 300)
  await expect.poll(left).toBe(19.5)
  await finger.up()
  await expectNothingLeft()
  expect(onClose).not.toHaveBeenCalled()

  await finger.down(10, 300)
  await finger.move(50, 300)
  await finger.up()
  await expect.poll(() => onClose.mock.calls.length).toBe(1)
  // The closing page leaves from where the finger left it.
  expect(left()).toBe(20)
})

// At 190 px a lift would close the page, so the first two endings have to cancel. The third draws
// the finger back to 20 px and removes the touched paragraph, so the lift is heard only by a
// listener on that paragraph.
test.each([
  ['the phone takes the touch away', finger.cancel],
  [
    'a second finger lands',
    async () => {
      await finger.addSecond(200, 300)
      await finger.up()
    },
  ],
  [
    'what was touched has left it and the finger lifts',
    async () => {
      await finger.move(30, 300)
      page.replaceChildren()
      await finger.up()
    },
  ],
])('a page half aside goes back to its place when %s', async (_, end) => {
  const onClose = await showPage()
  await finger.down(10, 300)
  await finger.move(200, 300)
  await expect.poll(left).toBe(95)
  await end()
  await expectNothingLeft()
  expect(onClose).not.toHaveBeenCalled()
})

test('a page that fails to close comes back', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await showPage(vi.fn(() => Promise.reject(new Error('no'))))
  await finger.down(10, 300)
  await finger.move(200, 300)
  await finger.up()
  await expectNothingLeft()
})

test('only a sideways swipe from the edge moves the page, and none while text is selected', async () => {
  const onClose = await showPage()
  const swipe = async (fromX: number, toX: number, toY: number) => {
    await finger.down(fromX, 300)
    await finger.move(toX, toY)
    // Looked at before the lift, since a spring back could hide a shift.
    expect(left()).toBe(0)
    await finger.up()
  }
  await swipe(46, 200, 300)
  // 50 px sideways against 200 px up counts as vertical, so the gesture does not begin.
  await swipe(10, 60, 100)
  getSelection()?.selectAllChildren(page)
  await swipe(10, 200, 300)
  expect(onClose).not.toHaveBeenCalled()
})
