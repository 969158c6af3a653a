/*
 * Checks which picture stands for an article and from which address it comes. An entry is made
 * from a few JSON fields and passed to getBestVisual with a small box; pick then takes the
 * picture's own address out of a request to the image service, so that the choice can be compared
 * apart from the size. Sizes are checked on the complete addresses, and the expected numbers rest
 * on the pixel ratio of 2 that is set before each test. The last test replaces the browser's Image
 * to follow the change to a secure address.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { settings } from '../../core/base/settings'
import type { EntryJson } from '../../model/entry/entry-json'
import { makeEntry } from '../../model/entry/fake-entry.testing'
import type { MobileEntryLayout } from '../../model/preferences/entry-layouts'
import { Images } from './images'

const image = (name: string, size = '') => `<img src="https://a.test/${name}" ${size}>`
const html = (content: string) => ({ content: { content }, rarozare: { partial: false } })
const visual = { url: 'https://a.test/1.png', width: 800, height: 400 }
const edgeCache = { edgeCacheUrl: 'https://edge.test/1', expirationDate: Date.now() + 10_000 }
const box = { layout: 'magazine' as const, width: 100, height: 80 }
const images = new Images()

beforeEach(() => {
  // Doubles each box: 100 by 80 pixels of the page become a request for 200 by 160.
  vi.stubGlobal('devicePixelRatio', 2)
  settings.imageService = 'https://images.test'
})

afterEach(() => {
  vi.unstubAllGlobals()
})

/** The address of the chosen picture, without that of the image service. */
function pick(json: Partial<EntryJson>, where: Partial<typeof box> = {}) {
  const url = images.getBestVisual(makeEntry(json), { ...box, ...where })
  // The answer is null if the image service is asked without a picture's address, and undefined if
  // there is no picture at all.
  return url?.startsWith(settings.imageService) ? new URL(url).searchParams.get('url') : url
}

// A missing size counts as large, so in the second case 1.png wins over a picture that is 900
// wide. In the third it is only 150 wide, where a first picture needs more than 200, so the widest
// is taken.
test.each<[string, Partial<EntryJson>, string | undefined]>([
  ['the chosen one', { visual, ...html(image('2.png', 'width="900" height="900"')) }, '1.png'],
  [
    'the first, as far as it is known to be large',
    html(image('1.png') + image('2.png', 'width="900"')),
    '1.png',
  ],
  [
    'else the widest',
    html(image('1.png', 'width="150" height="400"') + image('2.png', 'width="300"')),
    '2.png',
  ],
  ['none', html('<p>Text</p>'), undefined],
])('of the pictures of an article: %s', (_, json, name) => {
  expect(pick(json)).toBe(name && `https://a.test/${name}`)
})

test('a picture comes as large as it is drawn, from the image service', () => {
  const link = { alternate: [{ href: 'https://a.test/page', type: 'text/html' }] }
  const entry = makeEntry({ visual, ...link, ...html('<p>Text</p>') })
  const url = new URL(images.getBestVisual(entry, { ...box, width: 100.2 }) ?? '')
  expect(url.pathname).toBe('/v1/resize')
  // The width is rounded up, 100.2 * 2 = 200.4 to 201, and 0.5 is 1 divided by the pixel ratio.
  // The content length counts the tags too: 11 characters.
  expect(Object.fromEntries(url.searchParams)).toEqual({
    sizes: '201x160!0.5',
    key: entry.id,
    contentLength: '11',
    pageUrl: 'https://a.test/page',
    url: visual.url,
  })
  // The web page may have a picture that the feed doesn't contain.
  expect(images.getBestVisual(makeEntry(link), box)).toContain('pageUrl=')
  // Null and not undefined: there is a request, but it has no url parameter.
  expect(pick(link)).toBeNull()
})

test('what is small, moves or is drawn comes as it is', () => {
  const own = (json: EntryJson['visual'], where?: object) =>
    images.getBestVisual(makeEntry({ visual: json }), { ...box, ...where }) === json?.url
  // The limits are 1.3 times the box, here 130 by 104, and the picture must stay below both. A
  // width of exactly 130 is therefore already resized.
  expect(own({ ...visual, width: 120, height: 90 })).toBe(true)
  expect(own({ ...visual, width: 130, height: 90 })).toBe(false)
  expect(own({ ...visual, url: 'https://a.test/1.gif' })).toBe(true)
  // Without a complete box there is no size to ask for.
  expect(own(visual, { width: undefined })).toBe(true)
})

// Boxes count double here. In the first row 800 by 400 must fill 200 by 200, which takes a copy of
// 400 by 200; the box is not landscape like the picture, so the shorter side is enough, cut to a
// square. In the second the box is 300 by 200, and the longest side of the copy, 400, is
// requested. Without a width nothing can be computed, and the address stays plain.
test.each([
  // Columns: the size of the picture, that of the box, and the requested copy, which may be cropped to a square.
  [[800, 400], [100, 100], '=s200-c'],
  [[800, 400], [150, 100], '=s400'],
  [[400, 800], [100, 100], '=s200-c'],
  [[400, 800], [100, 150], '=s400'],
  [[600, 800], [50, 100], '=s200'],
  [[600, 800], [150, 200], '=s400'],
  [[500, 400], [300, 100], '=s600'],
  [[undefined, 400], [100, 100], ''],
])('the edge cache fits a picture of %j into a box of %j', ([width, height], [across, down], suffix) => {
  const where = { width: across, height: down }
  expect(pick({ visual: { ...visual, ...edgeCache, width, height } }, where)).toBe(
    `https://edge.test/1${suffix}`,
  )
})

test('a copy in the edge cache is not asked for once it has expired', () => {
  // The picture is still found, but through the image service, whose url parameter pick returns.
  expect(pick({ visual: { ...visual, ...edgeCache, expirationDate: 1 } })).toBe(visual.url)
})

test('posts and documents without a picture have one that stands in', () => {
  const origin = { streamId: 'feed/https://api.reddit.com/r/boats' }
  // The content has no picture and is not partial, so that the search ends at the placeholder.
  const show = (json: Partial<EntryJson>, layout: MobileEntryLayout, theme = 'white') =>
    images.getBestVisual(makeEntry({ ...html('Text'), ...json }), { ...box, layout, theme })
  expect(show({ origin }, 'magazine')).toContain(encodeURIComponent('width="260" height="156"'))
  expect(show({ origin }, 'cards')).toContain(encodeURIComponent('width="500" height="364"'))
  expect(show({ origin }, 'fullArticle')).toBeUndefined()
  const file = { createdBy: { fileId: 'minutes', application: 'uploads' } }
  const [day, night] = ['white', 'black'].map((theme) => show(file, 'cards', theme))
  expect(day).toMatch(/^data:image/)
  expect(night).not.toBe(day)
})

test('over a secure connection a picture comes from its own site, or else from the image service', async () => {
  const load = vi.fn(async (_url: string) => {})
  vi.stubGlobal('location', new URL('https://app.test'))
  vi.stubGlobal(
    'Image',
    class {
      src = ''
      decode = () => load(this.src)
    },
  )
  // A GIF is not resized, so getBestVisual answers its insecure address, which has to be replaced.
  const small = { url: 'http://a.test/1.gif', width: 800, height: 400 }
  const ask = () => images.askSecureVisualUrl(makeEntry({ visual: small }), box)
  load.mockRejectedValueOnce(new Error('not found'))
  expect(await ask()).toMatch(/^https:.*url=http%3A/)
  // The failure before was not kept, so the address is tried again. Both questions share one
  // attempt, which makes two loads in all.
  expect(await Promise.all([ask(), ask()])).toEqual(['https://a.test/1.gif', 'https://a.test/1.gif'])
  expect(load).toHaveBeenCalledTimes(2)
})
