/*
 * Posts messages to the window and reads the frame's height back, to check which of them may
 * resize an embedded post.
 */
import { expect, test } from 'vitest'
import { settings } from '../core/base/settings'
import { supportSocialPosts } from './social-posts'

test('a post takes the height that it tells, and nobody else can set it', () => {
  settings.postEmbedOrigin = 'https://posts.test'
  document.body.innerHTML = '<iframe data-bluesky-id="7" style="height: 100px"></iframe>'
  const frame = document.querySelector('iframe')
  supportSocialPosts()

  const tell = (origin: string, data: unknown) => {
    dispatchEvent(new MessageEvent('message', { origin, data }))
    return frame?.style.height
  }
  // Right id and height, wrong origin: the height stays as it was. The next message has the right
  // origin but no height.
  expect(tell('https://elsewhere.test', { id: '7', height: 300 })).toBe('100px')
  expect(tell('https://posts.test', { id: '7' })).toBe('100px')
  expect(tell('https://posts.test', { id: '7', height: 300 })).toBe('300px')
})
