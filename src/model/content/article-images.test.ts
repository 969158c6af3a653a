/*
 * Checks how pictures and links are read from raw HTML by searching its text. Each test hands a
 * string to one function and compares the result, so the tests share no state.
 */
import { expect, test } from 'vitest'
import { getFirstHref, listImages } from './article-images'
import { pickBestSrcsetUrl } from './srcset'

test('lists the pictures that have an absolute address', () => {
  const images = listImages(`
    <p>text</p><img src="/relative.png"><IMG src="https://a.test/upper.png">
    <img src="https://a.test/1.png?a=1&amp;b=2&amp;c=3" width="600" height="auto" alt="">
    <img src="/x.png" data-lazy-src='https://a.test/2.png' class="big rarozareFeaturedVisual" title="Two">
    <img src="https://a.test/blank.gif" srcset="https://a.test/blank.gif 1x" data-src="https://a.test/late.png">
    <img srcset="https://a.test/3.png 2x" data-preview="https://a.test/preview.png">
    <img src="https://a.test/cut`)
  // `toMatchObject` compares the length of a list, so this also proves that the relative and the
  // upper-case tag are left out. `auto` is no number and gives no height, and the tag that is cut
  // off still counts.
  expect(images).toMatchObject([
    {
      url: 'https://a.test/1.png?a=1&b=2&c=3',
      width: 600,
      height: undefined,
      featured: false,
      alt: undefined,
    },
    { url: 'https://a.test/2.png', src: 'https://a.test/2.png', featured: true, title: 'Two' },
    { url: 'https://a.test/late.png' },
    { url: 'https://a.test/preview.png' },
    { url: 'https://a.test/cut' },
  ])
})

// The score is width times density, with 1 for what is missing, and only a higher score replaces
// the best. Two bare addresses tie at 1, so the first wins; a relative winner gives nothing
// instead of the runner-up.
test.each([
  ['https://a.test/s.png 320w, https://a.test/l.png?x&amp;y 1024w', 'https://a.test/l.png?x&y'],
  ['https://a.test/w_1,h_2/a.png 1x,https://a.test/w_2,h_4/a.png 2x', 'https://a.test/w_2,h_4/a.png'],
  ['https://a.test/1.png, https://a.test/2.png', 'https://a.test/1.png'],
  ['https://a.test/1.png big,\n https://a.test/2.png 1.5x', 'https://a.test/2.png'],
  ['/2.png 2x, https://a.test/1.png 1x', undefined],
  ['', undefined],
])('the best of %j is %j', (srcset, url) => {
  expect(pickBestSrcsetUrl(srcset)).toBe(url)
})

test('the first link counts when it is in double quotes', () => {
  // The search looks for `href="`, so the single-quoted link is passed over.
  expect(getFirstHref(`<a href='x'>x</a><a href="y">y</a>`)).toBe('y')
})
