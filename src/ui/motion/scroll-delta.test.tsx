/*
 * Lays out a real 100 px container and checks the three scroll deltas against numbers worked out
 * from the element's offset.
 */
import { expect, test } from 'vitest'
import { getScrollDeltaToBottom, getScrollDeltaToTop, getScrollIntoViewDelta } from './scroll-delta'

test.each([
  { place: 'inside', top: 320, intoView: 0 },
  { place: 'above', top: 250, intoView: -50 },
  { place: 'half below', top: 390, intoView: 10 },
  { place: 'exactly at the top', top: 300, intoView: -80 },
])('an element $place is brought into view by $intoView px', ({ top, intoView }) => {
  document.body.innerHTML = `
    <div style="position: relative; height: 100px; overflow: auto">
      <div style="height: 1000px"></div>
      <div style="position: absolute; top: ${top}px; height: 20px"></div>
    </div>`
  const container = document.body.firstElementChild as HTMLElement
  const element = container.lastElementChild as HTMLElement
  // The container now shows 300 to 400, so the 20 px element at 390 ends at 410 and needs 10 px
  // more.
  container.scrollTop = 300
  expect(getScrollIntoViewDelta(element, container)).toBe(intoView)
  expect(getScrollDeltaToTop(element, container)).toBe(top - 300)
  expect(getScrollDeltaToBottom(element, container)).toBe(top - 280)
})
