/*
 * Runs the address helpers through tables of input and expected output, mostly edge cases:
 * lookalike hosts, odd schemes, encoded tails and punctuation around links. Helpers that depend on
 * the page's own address get a stubbed `location`, which is taken away after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { buildQueryString, encodeQueryParams, parseQueryParams } from './query-string'
import { forceHttps, isSecureUrl } from './secure-url'
import { extractUrl, looksLikeDomain, looksLikeUrl } from './url-in-text'
import { getAppBaseUrl, getHostname, getRelativePath, parseUrl } from './url-parts'
import { toWebAddress } from './web-address'

// Without this, a stubbed `location` would leak into the tests that follow and change what counts
// as the page's own origin.
afterEach(() => vi.unstubAllGlobals())

test.each([
  ['//cdn.test/a.png', 'https://cdn.test/a.png'],
  ['http://x.test', 'https://x.test'],
  ['https://x.test', 'https://x.test'],
  ['x.test/a.png', 'https://x.test/a.png'],
  ['data:image/png;base64,AAA', 'data:image/png;base64,AAA'],
  ['', ''],
  // An address of the page's own origin, and one that only begins like it.
  ['http://127.0.0.1:4600/a.png', 'http://127.0.0.1:4600/a.png'],
  ['/a.png', '/a.png'],
  ['http://127.0.0.1:4600.evil.test/a.png', 'https://127.0.0.1:4600.evil.test/a.png'],
])('%j is secure as %j', (url, secure) => {
  // The page must speak plain http here. On an https page `isSecureUrl` accepts "//cdn.test/a.png"
  // as it is, while `forceHttps` still rewrites it, and the comparison of both below would fail.
  vi.stubGlobal('location', { origin: 'http://127.0.0.1:4600', protocol: 'http:' })
  expect(forceHttps(url)).toBe(secure)
  expect(isSecureUrl(url)).toBe(url === secure)
})

// Blanks around the text go, while the scheme keeps its capitals. The scheme has to open the text,
// so an https address further back doesn't rescue a "javascript:" one.
test.each([
  [' HTTPS://a.test/x ', 'HTTPS://a.test/x'],
  ['//a.test/x', 'https://a.test/x'],
  ['javascript:alert(1)//https://a.test', undefined],
  ['urn:uuid:1', undefined],
  ['a.test', undefined],
])('a link from outside to %j opens %j', (text, address) => {
  expect(toWebAddress(text)).toBe(address)
})

test('queries leave out what is absent, unless every value counts', () => {
  // Null and undefined drop out, and keys are encoded like values: "c d" becomes "c%20d".
  expect(buildQueryString({ a: 1, b: null, 'c d': 'x&y', e: undefined })).toBe('a=1&c%20d=x%26y')
  // Here null is written out as "null", and `c` is missing because it lacks the prefix "o.", not
  // because of its value.
  expect(encodeQueryParams({ 'o.a': null, 'o.b': 'x y', c: 1 }, 'o.')).toBe('o.a=null&o.b=x%20y')
  expect(parseQueryParams('tandro://oauth?a=1&a=2&b=x%20y')).toEqual({ a: '2', b: 'x y' })
})

test.each([
  ['https://www.Example.org:8080/a', 'Example.org'],
  ['example.org/path', 'example.org'],
  ['https://a.example%2Fb', 'a.example'],
  ['', undefined],
])('the host of %j is %j', (url, host) => {
  expect(getHostname(url)).toBe(host)
})

test('a source is fetched from the web only', () => {
  expect(parseUrl('http://a.test/x').pathname).toBe('/x')
  // The two fail at different points: "javascript:" parses and is turned down for its scheme,
  // while "no address" already fails in the `URL` constructor. Both give the same message.
  for (const text of ['javascript:alert(1)', 'no address'])
    expect(() => parseUrl(text)).toThrow('Invalid URL')
})

test('paths of the website and of the app', () => {
  expect(getRelativePath('https://any.test/a/b?c=1')).toBe('/a/b')
  expect(getRelativePath('/a?c=1', true)).toBe('/a?c=1')
  // Has no host and can't be parsed, so the text comes back unchanged instead of an error.
  expect(getRelativePath('http://')).toBe('http://')

  // The root path has an empty first part, so "i" steps in; "/beta/entry" further down yields
  // "beta".
  vi.stubGlobal('location', new URL('https://app.test/'))
  expect(getAppBaseUrl()).toBe('https://app.test/i')
  vi.stubGlobal('location', new URL('https://app.test/beta/entry'))
  expect(getAppBaseUrl()).toBe('https://app.test/beta')
})

// A query counts only after a slash, which tells "a.com/?x=1" from "a.com?x=1". "U.S." fails
// because letters must follow the last dot.
test.each([
  ['brand.ai', true],
  ['https://a.test/x?y=(1)#z', true],
  ['a.com/?x=1', true],
  ['a.com?x=1', false],
  ['U.S.', false],
  ['see a.com', false],
])('%j has the shape of an address: %j', (text, expected) => {
  expect(looksLikeUrl(text)).toBe(expected)
})

test.each([
  ['Read this https://a.test/b?c=1 now', 'https://a.test/b?c=1'],
  ['https://a.test/x#:~:text=part', 'https://a.test/x#:~:text=part'],
  ['https://a.test?x=1', 'https://a.test?x=1'],
  ['See https://a.test/ü?tags[]=a|b now', 'https://a.test/ü?tags[]=a|b'],
  ['Why Node.js wins\nhttps://a.test/node', 'https://a.test/node'],
  ['Look (https://a.test:8080/Sea_(wall)), it moves', 'https://a.test:8080/Sea_(wall)'],
  ['„https://küste.test/ü“, https://b.test', 'https://küste.test/ü'],
  ['https://a.xn--p1ai/%D0%B0.', 'https://a.xn--p1ai/%D0%B0'],
  ['from a.test', 'a.test'],
  ['look:https://a.test', undefined],
  ['nothing here', undefined],
])('the address in %j is %j', (text, url) => {
  expect(extractUrl(text)).toBe(url)
})

// Two dots are enough, as in "news.site.test", but a single one needs a known ending such as
// ".com". A blank or "site:" rules the text out before any ending is looked at.
test.each([
  ['www', true],
  ['news.site.test', true],
  ['site.com', true],
  ['site.test', false],
  ['site:site.com', false],
  ['site.com news', false],
])('%j is typed to find a site: %j', (text, expected) => {
  expect(looksLikeDomain(text)).toBe(expected)
})
