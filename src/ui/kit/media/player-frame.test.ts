/*
 * Pairs addresses as publishers write them with the exact frame address expected, or with
 * `undefined` where the video isn't one for a frame.
 */
import { expect, test } from 'vitest'
import { getPlayerFrame } from './player-frame'

const youTube = 'https://www.youtube.com/embed/'
const vimeo = 'https://player.vimeo.com/video/'

// `t=90s` turns into `start=90`, and a list without a video plays as `videoseries`. The `external`
// address doesn't end in a bare number, and `notyoutube.com` has no dot before the known name, so
// neither gets a frame.
test.each([
  ['https://www.youtube.com/watch?v=aB-3_567890&t=90s', `${youTube}aB-3_567890?playsinline=1&rel=0&start=90`],
  ['https://youtu.be/aB-3_567890', `${youTube}aB-3_567890?playsinline=1&rel=0`],
  ['https://www.youtube-nocookie.com/embed/aB-3_567890?x=1', `${youTube}aB-3_567890?playsinline=1&rel=0`],
  ['https://m.youtube.com/playlist?list=PL1', `${youTube}videoseries?list=PL1&playsinline=1&rel=0`],
  [
    'https://vimeo.com/channels/staff/7654',
    `${vimeo}7654?colors=000000%2C00ADEF%2CFFFFFF%2CFFFFFF&fullscreen=1`,
  ],
  [
    'https://player.vimeo.com/video/7654?h=ab1',
    `${vimeo}7654?colors=000000%2C00ADEF%2CFFFFFF%2CFFFFFF&fullscreen=1&h=ab1`,
  ],
  ['https://player.vimeo.com/external/7654.hd.mp4?s=1', undefined],
  ['https://notyoutube.com/watch?v=aB-3_567890', undefined],
])('%s plays at %s', (url, frame) => {
  // With these two options neither `autoplay` nor `fs` has a value, and both are absent from the
  // results.
  expect(getPlayerFrame(url, { allowFullscreen: true, playing: false })).toBe(frame)
})
