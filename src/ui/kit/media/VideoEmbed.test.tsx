/*
 * Checks which addresses an embed accepts and how it changes them, then that enlarging opens a
 * second player that starts by itself.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../theme/theme.css'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { VideoEmbed } from './VideoEmbed'

fakeServices()

// Where fullscreen is allowed, `fullscreen=0` is replaced by 1 and `key` stays; otherwise the
// address passes unchanged. `javascript:` parses but fails the protocol check, while a relative or
// empty address doesn't parse at all.
test.each([
  ['https://a.example/tram.mp4?fullscreen=0&key=1', true, 'https://a.example/tram.mp4?fullscreen=1&key=1'],
  ['https://a.example/tram.mp4?fullscreen=0', false, 'https://a.example/tram.mp4?fullscreen=0'],
  ['javascript:alert(1)', true, undefined],
  ['/tram.mp4', true, undefined],
  ['', true, undefined],
])('an article with the video %j', async (url, allowFullscreen, source) => {
  const { container } = await render(<VideoEmbed url={url} allowFullscreen={allowFullscreen} />)
  // For a refused address there is no `video` element, so the optional chain yields the expected
  // `undefined`.
  expect(container.querySelector('video')?.src).toBe(source)
})

test('a tap enlarges the video and plays it there', async () => {
  await render(<VideoEmbed url="https://vimeo.com/7654" allowEnlarge />)
  await page.getByRole('button', { name: 'Enlarge video' }).click()
  const modal = page.getByRole('dialog', { name: 'Video' })
  // The embed's own `autoplay` is off here, so this can only come from the copy made for the
  // modal.
  await expect
    .element(modal.getByTitle('Video'))
    .toHaveAttribute('src', expect.stringContaining('autoplay=1'))
  await modal.getByRole('button', { name: 'Close' }).click()
  await expect.element(modal).not.toBeInTheDocument()
})
