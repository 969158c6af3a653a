/*
 * Feeds article JSON with different sets of addresses to the link getters and compares what each
 * one picks. getBestLink takes the first address it has in a fixed order, getAlternateLink prefers
 * a web page and ends at the article's own page, and getCanonicalUrl may find nothing.
 */
import { expect, test } from 'vitest'
import type { EntryJson } from './entry-json'
import { makeEntry } from './fake-entry.testing'

const a = 'https://a.test/1'
const b = 'https://b.test/2'
const ownPage = expect.stringContaining('/i/entry/entry')
const none = undefined

// Columns: the address that opens the article, its web page, and the canonical address.
test.each<[Partial<EntryJson>, unknown, unknown, unknown]>([
  [{}, none, ownPage, none],
  [{ canonicalUrl: a, alternate: [{ href: b }] }, a, b, a],
  [{ alternate: [{ href: 'javascript:alert(1)' }], canonical: [{ href: a, type: 'text/html' }] }, a, a, a],
  [{ alternate: [{ href: a, type: 'application/pdf' }] }, a, ownPage, none],
  [{ alternate: [{ href: '//a.test/1' }] }, a, a, none],
  [{ enclosure: [{ href: a, type: 'audio/mpeg' }], originId: b }, a, a, none],
  [{ originId: a }, a, ownPage, none],
  [{ originId: 'urn:uuid:1' }, none, ownPage, none],
  [{ originId: '/1' }, none, ownPage, none],
  [
    { alternate: [{ href: `${a}?utm_source=rss` }] },
    `${a}?utm_source=tandro`,
    `${a}?utm_source=tandro`,
    none,
  ],
  [{ canonicalUrl: `${a}?utm_source=feed&x=1` }, `${a}?utm_source=feed&x=1`, a, a],
  [
    { alternate: [{ href: 'https://www.youtube.com/watch?v=1' }] },
    'https://www.youtube.com/watch?v=1',
    'https://www.youtube.com/watch?v=1',
    'https://www.youtube.com/watch?v=1',
  ],
])('the links of %j', (json, best, alternate, canonical) => {
  // The getters use href as it stands, so the rows with javascript: and //a.test/1 rely on
  // addresses being cleaned before they are read. In the utm_source=feed row the canonical address
  // loses everything from that parameter on, x=1 included.
  const entry = makeEntry(json)
  expect([entry.getBestLink(), entry.getAlternateLink(), entry.getCanonicalUrl()]).toEqual([
    best,
    alternate,
    canonical,
  ])
})

test('the widest attachment counts, unless the publisher has chosen one', () => {
  const wide = { href: a, type: 'image/png', width: 600 }
  const chosen = { href: b, width: 300, featured: true }
  const pdf = { href: 'https://a.test/1.pdf', type: 'application/pdf' }
  const sound = { href: 'https://a.test/1.mp3', type: 'audio/mpeg' }
  // getEnclosure just returns the first match, so the order must be settled earlier: chosen comes
  // last here, is narrower and has no type, yet wins as the image.
  const entry = makeEntry({ enclosure: [pdf, wide, sound, chosen] })
  expect(entry.getEnclosure('image')?.href).toBe(b)
  expect(entry.getEnclosure('audio')?.href).toBe(sound.href)
  expect(entry.getEnclosure('video')).toBeUndefined()
  expect(entry.getPdfLink()).toBe(pdf.href)
})
