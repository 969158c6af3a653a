/*
 * Checks which pictures an entry finds, how it ranks them and which one represents the article
 * when it is shared. Entries are made from small pieces of feed data, and their pictures are
 * collected at the first call that needs them. The last test changes the shared settings, which
 * stay changed afterwards.
 */
import { expect, test } from 'vitest'
import { settings } from '../../core/base/settings'
import { measureProcessorTime } from '../time/processor-time'
import type { EntryJson } from './entry-json'
import { makeEntry } from './fake-entry.testing'

const at = (name: string) => `https://a.test/${name}`
const content = (...tags: string[]) => ({ content: { content: `<p>Text</p>${tags.join('')}` } })
const small = { url: at('small.png'), width: 30, height: 30 }

// The featured picture, and all candidates from largest to smallest. Addresses are shortened.
test.each<[Partial<EntryJson>, string | undefined, string[]]>([
  [{}, undefined, []],
  [
    content('<img src="https://a.test/1.png" width="50">', '<img src="https://a.test/2.png" width="600">'),
    undefined,
    ['2.png', '1.png'],
  ],
  [
    content('<img src="https://a.test/feed.gif">', '<img src="https://a.test/1.png" width="41">'),
    undefined,
    [],
  ],
  [content('<img src="https://a.test/core/emoji/72x72/1f642.png" class="wp-smiley">'), undefined, []],
  [content(...Array(2).fill('<img src="https://a.test/count.png" width="0">')), undefined, []],
  [content('<img src="https://a.test/-ads.png" class="rarozareFeaturedVisual">'), '-ads.png', ['-ads.png']],
  [{ visual: { url: at('1.png') }, ...content('<img src="https://a.test/1.png">') }, '1.png', ['1.png']],
  [
    { visual: { url: at('0.png') }, ...content('<img src="https://a.test/1.png">') },
    '0.png',
    ['0.png', '1.png'],
  ],
  [{ visual: { url: 'none' }, ...content('<img src="https://a.test/1.png">') }, undefined, ['1.png']],
  // A drawing of two kilobytes can keep the browser busy for ever.
  [{ visual: { url: 'data:image/svg+xml,%3Csvg/%3E' } }, undefined, []],
  [
    { thumbnail: [{ url: at('w.png'), width: 800 }, { url: at('n.png'), width: 400 }, small] },
    undefined,
    ['w.png'],
  ],
  [{ enclosure: [{ href: at('e.png'), type: 'image/png', featured: true }] }, 'e.png', ['e.png']],
])('the pictures of %j', (json, featured, candidates) => {
  // The cloud's choice leads the candidates when the content lacks it, because it is put in front
  // after sorting: 0.png comes before 1.png. With the address "none" nothing is featured, yet the
  // content's picture remains a candidate.
  const entry = makeEntry(json)
  expect(entry.getFeaturedVisual()?.url).toBe(featured && at(featured))
  expect(entry.listContentVisuals().map(({ url }) => url)).toEqual(candidates.map(at))
})

test('the same picture counts once, with all that is known of its size', () => {
  const images = ['width="300" height="200"', 'width="600"'].map(
    (size) => `<img src="https://a.test/1.png" ${size}>`,
  )
  // One tag gives 300 by 200, the other only a width of 600. The merged picture takes its width
  // from the second and its height from the first.
  const [visual, ...others] = makeEntry(content(...images)).listContentVisuals()
  expect(visual).toMatchObject({ width: 600, height: 200 })
  expect(others).toEqual([])
})

test.each([false, true])(
  'the main picture stays in the article when nobody knows its size; translated: %s',
  (autotranslateEnabled) => {
    // The translation has no pictures, so the count is only right if they are collected from the
    // original content in both runs.
    const json = {
      visual: { url: at('1.png') },
      translation: { content: '<p>Texte</p>' },
      ...content('<img src="https://a.test/1.png">', '<img src="https://a.test/2.png" width="1">'),
    }
    const entry = makeEntry(json, { autotranslateEnabled })
    expect(entry.getOptimizedContent()).toMatch(/1\.png.*<!-- small visual -->/)
    // Only 1.png counts: 2.png is too small to be a candidate. The cloud's choice is merged into
    // the picture found in the content, so it is not marked as external, which would exclude it.
    expect(entry.countInlinedVisuals()).toBe(1)
  },
)

test('the address of a thumbnail takes no time, whatever it holds', () => {
  // 300,000 characters of repeated path parts. A pattern that starts over at each of them would
  // take time that grows with the square of the length. The two endings let a match at the end of
  // the address turn out differently.
  const url = `https://a.blogspot.test/${'/s1'.repeat(100_000)}`
  for (const thumbnail of [[{ url: `${url}\n` }], [{ url: `${url}\nx` }]])
    expect(measureProcessorTime(() => makeEntry({ thumbnail }).listContentVisuals())).toBeLessThan(1000)
})

test('a shared picture comes from the image service, a tweet has none', () => {
  // Must be set before the picture is asked for, since the address at the service is built during
  // that call.
  settings.imageService = 'https://images.test'
  const visual = { url: at('1.png?a=b') }
  const metadata = { shouldProxyImages: true, devicePixelRatio: 2 }
  expect(makeEntry({ visual }).getExternalImageURL()).toBe(visual.url)
  // The picture's address is encoded as a whole, or its own "?a=b" would mix with the parameters
  // of the service.
  expect(makeEntry({ visual }, metadata).getExternalImageURL()).toBe(
    'https://images.test/v1/resize?url=https%3A%2F%2Fa.test%2F1.png%3Fa%3Db&sizes=1294x*!0.01',
  )
  // The page alone decides here: a link to a post rules out pictures before the featured one is
  // looked at, although the entry has one.
  const alternate = [{ href: 'https://twitter.com/ann/status/1' }]
  expect(makeEntry({ visual, alternate }, metadata).getExternalImageURL()).toBeUndefined()
})
