/*
 * Checks what is taken out of an article or rewritten in it, and that long rows of unfinished
 * markup are handled in reasonable time. All tests go through `clean`, which fills in the source
 * of the article.
 */
import { expect, test } from 'vitest'
import { measureProcessorTime } from '../time/processor-time'
import { cleanArticle } from './clean-article'

/**
 * No size is ever known here, so no picture is dropped for being small.
 */
const clean = (html: string, isNewsletter = false, feedId = '') =>
  cleanArticle(html, { feedId, isNewsletter, findVisual: () => undefined })

test.each([
  ['one\ntwo', 'one<br>two'],
  ['one\n\ntwo', 'one\n\ntwo'],
  ['a <iframe src="https://www.facebook.com/x"></iframe>b', 'a b'],
  ['<iframe src="http://www.youtube.com/x"></iframe>', '<iframe src="https://www.youtube.com/x"></iframe>'],
  [
    '<iframe src="https://w.soundcloud.com/?a&auto_play=true"></iframe>',
    '<iframe src="https://w.soundcloud.com/?a"></iframe>',
  ],
  [
    '<img src="/1.png"><img alt="a > b" src="https://a.test/feed.gif">',
    '<!-- non http visual --><!-- excluded visual -->',
  ],
])('%j becomes %j', (html, cleaned) => {
  expect(clean(html)).toBe(cleaned)
})

test('pictures of a newsletter may lie anywhere', () => {
  expect(clean('<img src="/1.png">', true)).toBe('<img src="/1.png">')
})

test('a video that its feed only links to is shown', () => {
  // The id runs up to the last underscore, so `x1_my_wall` gives `x1_my`.
  const html = '<a href="https://www.dailymotion.com/video/x1_my_wall">Wall</a>'
  expect(clean(html, false, 'feed/https://www.dailymotion.com/rss')).toContain('/embed/video/x1_my"')
})

// Each piece begins something that a pattern looks for but never finishes it. A search that ran to
// the end of the text from each of the 100,000 starts would exceed the limit.
test.each(['<img ', '<iframe ', '<img src="', 'video/', '<p>'])('a long row of %j takes no time', (piece) => {
  const cleanRow = () => clean(piece.repeat(100_000), false, 'feed/https://www.dailymotion.com/rss')
  expect(measureProcessorTime(cleanRow)).toBeLessThan(2000)
})
