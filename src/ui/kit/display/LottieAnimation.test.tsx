/*
 * Runs the real player on the logo's data and tells movement from rest by comparing the SVG's
 * markup over time.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { LottieAnimation } from './LottieAnimation'
import logoAnimation from './logo-animation.json?url'

const drawing = () => document.querySelector('svg')?.innerHTML

async function isMoving() {
  const before = drawing()
  await new Promise((resolve) => setTimeout(resolve, 100))
  return drawing() !== before
}

test('plays, pauses on a click and resumes on Space', async () => {
  const onClick = vi.fn()
  await render(<LottieAnimation path={logoAnimation} onClick={onClick} />)
  // Polls, because the player and the data load only after the first render.
  await expect.poll(isMoving).toBe(true)
  await page.getByRole('button', { name: 'Pause the animation' }).click()
  expect(await isMoving()).toBe(false)
  expect(onClick).toHaveBeenCalledOnce()
  // The click has left the focus on the button, so the key reaches it.
  await userEvent.keyboard('[Space]')
  await expect.poll(isMoving).toBe(true)
})
