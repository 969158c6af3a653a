/*
 * Checks how pictures and films are fitted into a column of 647 px: the size class that is
 * returned, the inline styles, and whether a picture stays in its paragraph.
 */
import { expect, test } from 'vitest'
import { settings } from '../../../core/base/settings'
import { makeColumn } from './column'

const column = makeColumn(647)

// The limits are 0.95 × 647 = 614.65 and 647 / 3 ≈ 215.7. So 640 is full, 600 is middle and 200 is
// small. A side of 41 is below the least of 42, and 0 × 0 counts as unsized, hence full.
test.each([
  [900, 450, 'full', 'block', '647px'],
  [640, 400, 'full', 'block', '647px'],
  [600, 400, 'middle', 'block', '600px'],
  [200, 150, 'small', 'inline', '200px'],
  [300, 41, 'too small', '', ''],
  [0, 0, 'full', 'block', '647px'],
])('in a column of 647 px, a picture of %i × %i is %s', (width, height, size, display, shownWidth) => {
  const paragraph = document.createElement('p')
  const image = paragraph.appendChild(new Image())
  expect(column.fitImage(image, { width, height }, column.width)).toBe(size)
  expect([image.style.display, image.style.width]).toEqual([display, shownWidth])
  expect(paragraph.contains(image)).toBe(size !== 'too small')
})

// Empty attributes become 0, so the default of 647 × 394 applies. The other case gives 360 × 647 /
// 640 = 363.9, rounded down to 363.
test.each([
  ['', '', '394px'],
  ['640', '360', '363px'],
])('a film of %s × %s is as wide as its column', (width, height, shownHeight) => {
  const frame = document.createElement('iframe')
  Object.assign(frame, { width, height })
  frame.dataset.src = `${settings.youTubePlayer}ice`
  column.fitFrame(frame, column.width)
  expect([frame.style.width, frame.style.height]).toEqual(['647px', shownHeight])
})
