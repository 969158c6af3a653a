/*
 * Sends panels through encoding and parsing and expects the same kind and props back. Values that
 * open nothing are told apart by whether they also leave a warning.
 */
import { expect, test, vi } from 'vitest'
import { decodeBase64Url, encodeBase64Url } from '../text/base64-url'
import { encodeEntrySidePeek, encodeSidePeek, parseSidePeek } from './side-peek'

// The encoded form may hold letters, digits, "_" and "-" only, so it needs no further escaping in
// an address.
test.each(['é', '', 'a', '日本 ?>~'])('%j survives an address', (text) => {
  expect(encodeBase64Url(text)).toMatch(/^[\w-]*$/)
  expect(decodeBase64Url(encodeBase64Url(text))).toBe(text)
})

/**
 * Has the typed items that `powerSearchArticle` asks for; "é" takes a character beyond ASCII
 * through the encoding.
 */
const search = {
  source: { items: [{ type: 'stream', id: 'a' }] },
  layers: [{ type: 'matches', parts: [{ text: 'é' }] }],
}

// The id "abc:1" has a colon of its own, which must survive the split. An empty payload stands for
// no props.
test.each([
  [encodeEntrySidePeek('abc:1'), 'entry', { id: 'abc:1' }],
  [encodeSidePeek('powerSearchArticle', { search }), 'powerSearchArticle', { search }],
  [encodeSidePeek('refineWebAlert', { id: 'a', title: 'b' }), 'refineWebAlert', { id: 'a', title: 'b' }],
  ['organizeFeeds:', 'organizeFeeds', {}],
])('%s opens a panel', (value, sidePeekId, sidePeekProps) => {
  expect(parseSidePeek(value)).toEqual({ sidePeekId, sidePeekProps })
})

// An unknown kind and an unreadable payload are dropped silently. A warning needs a known kind
// whose props could be read but don't fit, such as a `term` with neither text nor id.
test.each([
  ['constructor:xyz', 0],
  ['cve:%%%', 0],
  [encodeSidePeek('cve'), 1],
  [encodeSidePeek('refineWebAlert', { id: 'a' }), 1],
  [encodeSidePeek('muteFilter', { initialFilter: { term: {} } }), 1],
])('%s opens none, with %i warnings', (value, warnings) => {
  // Spying again on the same method hands back the existing spy, so the reset keeps calls of
  // earlier rows out of the count.
  const warn = vi.spyOn(console, 'warn').mockReset().mockReturnValue()
  expect(parseSidePeek(value)).toBeUndefined()
  expect(warn).toHaveBeenCalledTimes(warnings)
})
