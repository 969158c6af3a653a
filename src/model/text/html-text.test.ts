/*
 * Checks the reading of HTML as plain text without a document: character references, tags,
 * captions, sentences and attributes. Most cases are tables of input and exact output, blanks
 * included, because the text is not trimmed. One test runs removal of captions, conversion and
 * splitting in a row on very long input to guard their running time.
 */
import { expect, test } from 'vitest'
import { measureProcessorTime } from '../time/processor-time'
import {
  decodeHtmlEntities,
  htmlToText,
  newlinesToBr,
  removeFigcaptions,
  unescapeBasicEntities,
} from './html-text'
import { splitSentences } from './sentences'
import { readTagAttribute, readTagNumber, scanBetween } from './tag-scan'

// References are decoded once, so "&amp;lt;" stops at "&lt;". The address stays whole because it
// has no semicolon, whereas "&eacute" without one is decoded since another reference in that text
// has it. A lone surrogate becomes U+FFFD, but two neighbouring halves join into one character.
test.each([
  ['Tom &amp; Jerry', 'Tom & Jerry'],
  ['&#233; &#xE9; &#XE9; &eacute;', 'é é é é'],
  ['caf&eacute &amp; bar', 'café & bar'],
  ['https://a.example/?a=1&copy=2', 'https://a.example/?a=1&copy=2'],
  ['&amp;lt;', '&lt;'],
  ['AT&T &#; &bogus;', 'AT&T &#; &bogus;'],
  ['it&apos;s &hellip;', "it's …"],
  ['&#99999999; &#55357; &#55357;&#56832;', '\ufffd \ufffd 😀'],
  ['', null],
])('%j reads %j', (text, decoded) => {
  expect(decodeHtmlEntities(text)).toBe(decoded)
})

// Inline tags leave nothing and other tags one blank, hence "Whale" but "Yahoo’s sale". An escaped
// bracket begins a tag only before a known name in the form of a tag, so "List<Text>" and "a<b and
// b>c" survive as text.
test.each([
  ['<p>Hello <b>world</b></p>', ' Hello world '],
  ['&lt;p&gt;bold&lt;/p&gt;', ' bold '],
  ['&lt;!DOCTYPE html&gt;&lt;html&gt;&lt;body&gt;letter&lt;/body&gt;&lt;/html&gt;', ' letter '],
  [
    '&lt;?xml:namespace prefix="o" /&gt;&lt;![if !vml]&gt;&lt;title&gt;Letter&lt;/title&gt; &lt;nobr&gt;7 p.m.&lt;/nobr&gt;, &lt;T&gt;',
    ' Letter 7 p.m., <T>',
  ],
  ['<i>W</i>hale<p>Yahoo</a>’s</p><p>sale', 'Whale Yahoo’s sale'],
  ['<img data-caption="&lt;p&gt;Six &lt;i&gt;o’clock">1 &lt; 2', ' 1 < 2'],
  ['If a &lt; b and b &gt; c, or a < b and b > c', 'If a < b and b > c, or a < b and b > c'],
  [
    'a&lt;b and b&gt;c: List&lt;Text&gt; &lt;!-- 3 --&gt;&lt;img alt="" src="a"/&gt;&lt;3',
    'a<b and b>c: List<Text> <3',
  ],
  ['a<style type="text/css">p { }</style> b <script>let c</script>', 'a b '],
  ['one\n\ttwo&nbsp;three', 'one two\u00a0three'],
  ['a <> b </> c < d', 'a <> b c < d'],
  ['a<!--[if mso]><p>96</p><![endif]--> <b>b</b> <a href="https://a.te', 'a b '],
  [undefined, ''],
])('%j is the text %j', (html, text) => {
  expect(htmlToText(html)).toBe(text)
})

test.each(['<a ', '<figcaption>', '&lt;', '<script>', '</script>', '"'])(
  'a long row of %j takes no time, nor does one within a tag',
  (beginning) => {
    // Repeated this often, a search that runs to the end of the text from every beginning would
    // take time that grows with the square of the length.
    const row = beginning.repeat(100_000)
    // Captions go first, because htmlToText leaves no tags by which to find them. The second text
    // puts the row behind the start of a b tag.
    const read = () =>
      [row, `<b ${row}<b>`].map((html) => splitSentences(htmlToText(removeFigcaptions(html))))
    expect(measureProcessorTime(read)).toBeLessThan(2000)
  },
)

test('rewrites single things and leaves the rest', () => {
  // "&amp;" is replaced before "&lt;", so the result of the first step is decoded again, unlike in
  // decodeHtmlEntities.
  expect(unescapeBasicEntities('&amp;lt; &eacute;')).toBe('< &eacute;')
  expect(newlinesToBr('a\r\nb\rc\n')).toBe('a<br>b<br>c<br>')
  const captioned = "<FIGCAPTION>x\n</figcaption><figcaption class='c'>y</figcaption>"
  // The opening pattern wants the bracket right after the name, so the caption with a class stays.
  expect(removeFigcaptions(captioned)).toBe("<figcaption class='c'>y</figcaption>")
})

// Closing quotes and brackets stay with their sentence, and a full stop within a number ends none.
// Only one blank is dropped between sentences, so the second one begins " No.".
test.each([
  ["He left. 'Why?' she asked", ['He left.', "'Why?'", 'she asked']],
  ['Version 3.5 is out', ['Version 3.5 is out']],
  ['Wait... what?) Yes!  No.', ['Wait...', 'what?)', 'Yes!', ' No.']],
  ['a. |b', ['a.', '', 'b']],
])('%j has the sentences %j', (text, sentences) => {
  expect(splitSentences(text)).toEqual(sentences)
})

test('reads attributes without a document', () => {
  // Without a closing mark the content runs to the end, and "end" is one more than the text's
  // length of 9.
  expect(scanBetween("a href='x", "href='", "'")).toEqual({ content: 'x', end: 10 })
  expect(scanBetween('abc', 'x', 'y')).toBeUndefined()
  // The src within "data-src" must not be taken for the attribute, and "auto" gives no number.
  const tag = `<img data-src='a' src="b" width='600px' height="auto">`
  expect([readTagAttribute(tag, 'src'), readTagAttribute(tag, 'alt')]).toEqual(['b', undefined])
  expect([readTagNumber(tag, 'width'), readTagNumber(tag, 'height')]).toEqual([600, undefined])
  const bare = '<IMG\nSRC=a?b=c WIDTH = "600">'
  expect([readTagAttribute(bare, 'src'), readTagNumber(bare, 'width')]).toEqual(['a?b=c', 600])
})
