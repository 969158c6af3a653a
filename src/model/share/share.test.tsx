/*
 * Runs the share functions against spied browser calls: window.open, window.alert and the click on
 * a link are replaced, so nothing is opened or saved, and the recorded arguments are compared with
 * what is expected. The services share one table and one article, whose encoded pieces are spelled
 * out once above it. Further tests cover the mail app, a blocked popup, the temporary download
 * link and the frame of an embedded post.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { settings } from '../../core/base/settings'
import { createBlueskyEmbed } from './bluesky-embed'
import { downloadBlob } from './download-blob'
import { openPopupWindow } from './popup-window'
import {
  shareByEmail,
  shareByTemplate,
  shareOnBluesky,
  shareOnFacebook,
  shareOnInstapaper,
  shareOnLinkedIn,
  shareOnMastodon,
  shareOnThreads,
  shareOnTwitter,
  shareOnWordPress,
  shareTweet,
} from './share-pages'

// Puts the real functions back, so that each test counts its own calls and the fixed clock doesn't
// reach the next one.
afterEach(() => vi.restoreAllMocks())

/**
 * The "&", "?" and "=" would split the query of a share page if a value went in without being
 * encoded.
 */
const article = { title: 'Salt & light', url: 'https://a.test/?x=1&y=2' }
const url = 'https%3A%2F%2Fa.test%2F%3Fx%3D1%26y%3D2'
const title = 'Salt%20%26%20light'
const text = `${title}%20${url}`
/**
 * The encoded mail text, where %0A is a line break. The Gmail row expects two more of them in
 * front, the mail app doesn't.
 */
const mail = `${title}%0A${url}%0A%0A%20--%20via%20my%20Tandro%20newsfeed`

// Columns: name, call, popup size as width x height, full address. The rows also fix what happens
// to empty values: an empty list of hashtags leaves no parameter, while the empty "to" of Gmail
// stays. The Mastodon server gets its missing slash; the blog that already ends with one gets no
// second.
test.each([
  ['Bluesky', () => shareOnBluesky(article), '550x765', `https://bsky.app/intent/compose?text=${text}`],
  [
    'Facebook',
    () => shareOnFacebook(article),
    '550x450',
    `http://www.facebook.com/share.php?src=bm&v=4&i=1289025326&t=Salt%20%26%20light&u=${url}&_=5`,
  ],
  [
    'LinkedIn',
    () => shareOnLinkedIn(article.url),
    '550x600',
    `https://www.linkedin.com/sharing/share-offsite/?url=${url}`,
  ],
  ['Threads', () => shareOnThreads(article), '550x566', `https://www.threads.net/intent/post?text=${text}`],
  [
    'Twitter',
    () => shareOnTwitter({ text: 'a', url: article.url, hashtags: [] }),
    '550x286',
    `https://twitter.com/share?related=tandro&text=a&url=${url}&_=5`,
  ],
  [
    'Twitter, with the names of boards',
    () => shareTweet('a', article.url, ['R&D', 'C#']),
    '550x286',
    `https://twitter.com/share?related=tandro&hashtags=R%26D%2CC%23&text=a&url=${url}&_=5`,
  ],
  [
    'Instapaper',
    () => shareOnInstapaper(article),
    '550x400',
    `https://www.instapaper.com/edit?url=${url}&title=${title}&_=5`,
  ],
  [
    'a server of Mastodon',
    () => shareOnMastodon('https://toot.test', article),
    '550x600',
    `https://toot.test/share?text=${title}&url=${url}`,
  ],
  [
    'a blog',
    () => shareOnWordPress('https://blog.test/', { ...article, excerpt: 'So & so' }),
    '800x600',
    `https://blog.test/wp-admin/press-this.php?u=${url}&t=${title}&s=So%20%26%20so`,
  ],
  [
    'a blog, given by its page for such posts',
    () => shareOnWordPress('https://blog.test/wp-admin/press-this.php?', { ...article, picture: 'a.png' }),
    '800x600',
    `https://blog.test/wp-admin/press-this.php?u=${url}&t=${title}&i=a.png`,
  ],
  [
    'Gmail',
    () => shareByEmail(article, 'gmail'),
    '700x500',
    `https://mail.google.com/mail/?view=cm&fs=1&tf=1&to=&su=${title}%20%5BTandro%5D&body=%0A%0A${mail}`,
  ],
  [
    'a page of the user',
    // biome-ignore lint/suspicious/noTemplateCurlyInString: the user types these placeholders as they stand
    () => shareByTemplate('https://my.test/${id}?u=${url}&v=${url}', { ...article, id: 'a/b', source: '' }),
    '550x750',
    `https://my.test/a%2Fb?u=${url}&v=${url}`,
  ],
])('shares on %s', (_network, share, size, address) => {
  // Some services get the current time as "_"; a fixed clock turns that into "_=5".
  vi.spyOn(Date, 'now').mockReturnValue(5)
  // The opener is set at first, so that finding null at the end proves that openPopupWindow
  // cleared it.
  const popup = { focus() {}, opener: window } as Window
  const open = vi.spyOn(window, 'open').mockReturnValue(popup)
  share()
  // The table gives the width first, but openPopupWindow takes the height first: Gmail passes 500,
  // 700 and is expected as 700x500.
  const [width, height] = size.split('x')
  expect(open).toHaveBeenCalledExactlyOnceWith(
    address,
    '_blank',
    expect.stringContaining(`width=${width},height=${height}`),
  )
  expect(popup.opener).toBeNull()
})

test('a message to somebody is begun in the mail app', () => {
  // The result may be null here, because the branch for the mail app doesn't look at it and shows
  // no alert.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  shareByEmail(article, 'native')
  expect(open).toHaveBeenCalledExactlyOnceWith(`mailto:?subject=${title}%20%5BTandro%5D&body=${mail}`)
})

test('a popup higher than the screen begins at its top; one that is blocked is missed', () => {
  // A null result is how window.open reports a blocked popup.
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  const alert = vi.spyOn(window, 'alert').mockReturnValue()
  // On a screen 800 high, (800 - 10000) / 2 gives -4600, which is raised to 0.
  openPopupWindow('https://a.test', 10_000, 100)
  expect(open.mock.lastCall?.[2]).toContain(',top=0,')
  expect(alert).toHaveBeenCalledExactlyOnceWith('Please disable popup blocker and retry')
})

test('a file is saved under its name', async () => {
  const saved = vi.fn()
  // This has to be a plain function, since an arrow function would not get the clicked link as
  // "this". It notes the state during the click, because downloadBlob removes the link right
  // afterwards.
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
  // The id is random, so the address can only be compared with the one kept on the frame.
  expect(searchParams.get('id')).toBe(frame?.dataset.blueskyId)
  expect(searchParams.get('colorMode')).toBe('dark')
  // The URL parser resolves "/embed/../login" to "/login", which is outside "/embed/", so no frame
  // is made.
  expect(createBlueskyEmbed('at://../login')).toBeUndefined()
})
