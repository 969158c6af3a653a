/*
 * Checks the slider with real touches and keys, and the height of its bars in real layout. The
 * theme is loaded because the measurements depend on styles.
 */
import '../../theme/theme.css'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finger } from '../../motion/finger.testing'
import { RangeSlider } from './RangeSlider'

const slider = page.getByRole('slider')

test('a level is reported when a finger lets go of it, not on the way', async () => {
  const onChange = vi.fn()
  await render(
    <RangeSlider min={0} max={3} rangeValues={[-1, 1, 100, 1000]} sliderHeight={44} onChange={onChange} />,
  )
  // No value is given, so the level is 0, whose number is -1.
  await expect.element(slider).toHaveAttribute('aria-valuetext', 'Off')

  const { x, y } = slider.element().getBoundingClientRect()
  await finger.down(x + 14, y + 22)
  // From the middle of the first bar to the middle of the fourth: 3.5 pitches of 29 px are 101.5
  // px, which is level 3.
  await finger.move(x + 3.5 * 29, y + 22)
  await expect.element(slider).toHaveAttribute('aria-valuetext', '1K articles per week')
  expect(onChange).not.toHaveBeenCalled()
  await finger.up()
  await expect.poll(() => onChange.mock.calls).toEqual([[3]])

  await userEvent.tab()
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}')
  await expect.element(slider).toHaveAttribute('aria-valuetext', '1 article per week')
  expect(onChange).toHaveBeenLastCalledWith(1)
})

test('bars are as high as their numbers, on a logarithmic scale', async () => {
  const { container } = await render(
    <RangeSlider min={0} max={4} rangeValues={[-1, 0, 10, 100, 1000]} sliderHeight={41} />,
  )
  // The outer box has a height in its style too and comes first, so six numbers are expected for
  // five bars.
  const heights = [...container.querySelectorAll<HTMLElement>('[style*="height"]')].map(
    (bar) => bar.offsetHeight,
  )
  // For 10 the bar is round(ln 11 / ln 1001 × 40) + 1 = 15 px high; -1 and 0 both stay at one
  // pixel.
  expect(heights).toEqual([41, 1, 1, 15, 28, 41])
})
