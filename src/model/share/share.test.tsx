import { afterEach, expect, test, vi } from 'vitest'
import { settings } from '../../core/base/settings'
import { createBlueskyEmbed } from './bluesky-embed'
import { downloadBlob } from './download-blob'
import { openPopupWindow } from './popup-window'
import {
  shareOnBluesky,
  shareOnFacebook,
  shareOnLinkedIn,
  shareOnThreads,
  shareOnTwitter,
  shareTweet,
} from './share-pages'

afterEach(() => vi.restoreAllMocks())

const article = { title: 'Salt & light', url: 'https://a.test/?x=1&y=2' }
const url = 'https%3A%2F%2Fa.test%2F%3Fx%3D1%26y%3D2'
const text = `Salt%20%26%20light%20${url}`

test.each([
  ['Bluesky', () => shareOnBluesky(article), 765, `https://bsky.app/intent/compose?text=${text}`],
  [
    'Facebook',
    () => shareOnFacebook(article),
    450,
    `http://www.facebook.com/share.php?src=bm&v=4&i=1289025326&t=Salt%20%26%20light&u=${url}&_=5`,
  ],
  [
    'LinkedIn',
    () => shareOnLinkedIn(article.url),
    600,
    `https://www.linkedin.com/sharing/share-offsite/?url=${url}`,
  ],
  ['Threads', () => shareOnThreads(article), 566, `https://www.threads.net/intent/post?text=${text}`],
  [
    'Twitter',
    () => shareOnTwitter({ text: 'a', url: article.url, hashtags: [] }),
    286,
    `https://twitter.com/share?related=tandro&text=a&url=${url}&_=5`,
  ],
  [
    'Twitter, with the names of boards',
    () => shareTweet('a', article.url, ['R&D', 'C#']),
    286,
    `https://twitter.com/share?related=tandro&hashtags=R%26D%2CC%23&text=a&url=${url}&_=5`,
  ],
])('shares on %s', (_network, share, height, address) => {
  vi.spyOn(Date, 'now').mockReturnValue(5)
  const open = vi.spyOn(window, 'open').mockReturnValue(window)
  share()
  expect(open).toHaveBeenCalledExactlyOnceWith(
    address,
    '_blank',
    expect.stringContaining(`width=550,height=${height}`),
  )
})

test('a popup higher than the screen begins at its top; one that is blocked is missed', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  const alert = vi.spyOn(window, 'alert').mockReturnValue()
  openPopupWindow('https://a.test', 10_000, 100)
  expect(open.mock.lastCall?.[2]).toContain(',top=0,')
  expect(alert).toHaveBeenCalledExactlyOnceWith('Please disable popup blocker and retry')
})

test('a file is saved under its name', async () => {
  const saved = vi.fn()
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved(this.download, this.isConnected, this.href.startsWith('blob:'))
  })
  downloadBlob({ blob: new Blob(['a']), fileName: 'notes.txt' })
  expect(saved).toHaveBeenCalledExactlyOnceWith('notes.txt', true, true)
  expect(document.querySelector('a')).toBeNull()
})

test('a post is shown in a frame that knows its id, where the build has a host for it', () => {
  settings.postEmbedOrigin = ''
  expect(createBlueskyEmbed('at://did:plc:1/app.post/2')).toBeUndefined()
  settings.postEmbedOrigin = 'https://posts.test'
  const frame = createBlueskyEmbed('at://did:plc:1/app.post/2', 'dark')?.querySelector('iframe')
  const { origin, pathname, searchParams } = new URL(frame?.src ?? '')
  expect(origin + pathname).toBe('https://posts.test/embed/did:plc:1/app.post/2')
  expect(searchParams.get('id')).toBe(frame?.dataset.blueskyId)
  expect(searchParams.get('colorMode')).toBe('dark')
  expect(createBlueskyEmbed('at://../login')).toBeUndefined()
})
