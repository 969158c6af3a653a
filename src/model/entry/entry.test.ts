/*
 * Builds entries from small records and checks what readers of the app get from them: times, read
 * state, boards, notes, and the HTML and summary of an article. Records pass through `makeEntry`,
 * so `readEntry` and the constructor of `JSONEntry` have both worked on them before a test looks.
 * The clock stands still at `now`, which makes default times and ages exact. Several tests lead
 * one entry through a series of calls, where each expectation rests on the state that the calls
 * before it have left.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Durations } from '../time/durations'
import type { EntryJson } from './entry-json'
import { makeEntry } from './fake-entry.testing'

/**
 * Months count from zero, so this is 17 May 2024.
 */
const now = Date.UTC(2024, 4, 17)
beforeEach(() => void vi.useFakeTimers({ now }))
afterEach(() => void vi.useRealTimers())

test('times that are missing follow from the others', () => {
  const { crawled, published, updated } = makeEntry().jsonInfo
  expect([crawled, published, updated]).toEqual([now, now, now])
  // A missing `updated` follows `published`, not the time of crawling, which stays at the clock's
  // time.
  expect(makeEntry({ published: 5 }).jsonInfo).toMatchObject({ crawled: now, published: 5, updated: 5 })
  // The age is a step, not a count of days: half a day gives 1, 3 days give 7, and 30 days still
  // give 31. Exactly 31 days already fall into the next step, 365. The age follows `updated`, as
  // `crawled` is `now` in all four.
  const ages = [0.5, 3, 30, 31].map((days) =>
    makeEntry({ updated: now - days * Durations.day }).getAgeInDays(),
  )
  expect(ages).toEqual([1, 7, 31, 365])
})

test('an article that its reader keeps unread is known from one that was never read', () => {
  const entry = makeEntry()
  // A function, so that the three answers are read anew after each change.
  const state = () => [entry.isRead(), entry.isRecentlyRead(), entry.wasKeptUnread()]
  expect(state()).toEqual([false, false, false])
  entry.markAsRead()
  expect(state()).toEqual([true, true, false])
  // Taking back the reading doesn't restore the first state: the entry now counts as kept unread,
  // until that is undone as well.
  entry.undoMarkAsRead()
  expect(state()).toEqual([false, false, true])
  entry.undoKeptUnread()
  expect(state()).toEqual([false, false, false])
  // The tag alone is enough, without a call of `markAsRead`.
  expect(makeEntry({ tags: [{ id: 'user/1/tag/global.read' }] }).isRecentlyRead()).toBe(true)
})

test('boards, by whose they are', () => {
  // The label is the fourth part of the id, so "enterprise/t/tag/Sea Walls" gives "Sea Walls".
  const [mine, ours, later, feedback] = [
    'user/1/tag/Tides',
    'enterprise/t/tag/Sea Walls',
    'user/1/tag/global.saved',
    'user/1/tag/global.feedback',
  ].map((id) => ({ id, label: id.split('/')[3] ?? '' }))
  // For the type checker only: `map` returns a plain array, whose elements may be undefined to it.
  if (!mine || !ours || !later || !feedback) throw new Error()
  // The user id decides which boards are personal: "user/1/…" belongs to user 1. The lists below
  // keep the order in which the tags are given here.
  const entry = makeEntry({ tags: [later, feedback, ours, mine] }, { userId: '1' })
  const ids = (tags: { id: string }[]) => tags.map(({ id }) => id)
  expect(ids(entry.listTags())).toEqual([ours.id, mine.id])
  // With `false`, the tag for saved articles is listed too, but the one for feedback still isn't.
  expect(ids(entry.listTags(false))).toEqual([later.id, ours.id, mine.id])
  expect(ids(entry.listPersonalTags())).toEqual([mine.id])
  expect(ids(entry.listEnterpriseTags())).toEqual([ours.id])
  // The label comes from the entry, as the record has "global.saved" here.
  expect(entry.findTag(later.id)?.label).toBe('Read later')

  expect(entry.isQuicklisted()).toBe(true)
  entry.setQuicklisted(false)
  expect(entry.isQuicklisted()).toBe(false)
  // Once the article is no longer saved, the first board left is "Sea Walls", written in lower
  // case and without its space.
  expect(entry.getDefaultTagOrCategory()).toBe('#seawalls')
  // The entry has this tag already. Adding it by its id alone must not cost it the label "Tides".
  entry.addTag({ id: mine.id })
  expect(entry.findTag(mine.id)).toEqual(mine)
})

test('a note takes over exactly what it is given', () => {
  const highlight = { text: 'wall', start: 0, end: 4, version: 1 }
  const entry = makeEntry({ annotations: [{ id: '1', comment: 'Look', emailMentions: ['a@b.test'] }] })
  entry.addAnnotation({ id: '2', highlight })
  // The new annotation counts as one, as the length below shows, but its highlight isn't listed.
  expect(entry.listHighlights()).toEqual([])
  entry.updateAnnotation('1', { comment: 'Look here' })
  // The update replaces the annotation instead of merging into it: `emailMentions` is gone because
  // the update didn't name it. Only the id is kept.
  expect(entry.lookupAnnotation('1')).toEqual({ id: '1', comment: 'Look here' })
  entry.deleteAnnotation('1')
  expect(entry.listAnnotations()).toHaveLength(1)
  // An update never creates an annotation: the id was deleted above, so it throws.
  expect(() => entry.updateAnnotation('1', {})).toThrow('Annotation not found')
})

const short = { content: '<p>A short text</p>' }
/**
 * Two rows below differ only in this time of crawling. For the older entry, a full content that
 * starts like the feed's own is passed over; for one crawled now, it is shown.
 */
const before2021 = Date.UTC(2020, 1, 1)

// Full content goes before the feed's content, and that before the summary. Text that runs from
// right to left is wrapped in an element that says so. A linked article wins because
// `showLinkedArticle` stores its content as the full content of the entry; if it has none, as with
// the picture, the post keeps its own.
test.each<[Partial<EntryJson>, string]>([
  [{ fullContent: '<p>All</p>', content: short, summary: { content: 'Sum' } }, '<p>All</p>'],
  [{ content: { content: '' }, summary: { content: 'Sum' } }, 'Sum'],
  [{ fullContent: '<p>A short text, too</p>', content: short, crawled: before2021 }, short.content],
  [{ fullContent: '<p>A short text, too</p>', content: short }, '<p>A short text, too</p>'],
  [
    { content: { content: 'رتم', direction: 'rtl' } },
    '<div style="direction:rtl;text-align:right">رتم</div>',
  ],
  [{ content: short, linked: [{ content: { content: 'Linked' } }] }, 'Linked'],
  [{ content: short, linked: [{ originContentType: 'image/png' }] }, short.content],
  [{}, '[no content]'],
])('the content of %j is %j', (json, content) => {
  expect(makeEntry(json).getContent()).toBe(content)
})

test('only what is translated runs from left to right', () => {
  // Without `as const`, the direction would widen to `string` and no longer fit the type of the
  // record.
  const json = { content: { content: 'رتم', direction: 'rtl' as const } }
  const translate = { autotranslateEnabled: true }
  expect(makeEntry(json, translate).isContentRTL()).toBe(true)
  expect(makeEntry({ ...json, translation: { title: 'Rhythm' } }, translate).isContentRTL()).toBe(false)
})

test('a newsletter is shown as it was sent', () => {
  const content = '<div class="rarozare--newsletter">Hello <img src="/1.png"></div>'
  const entry = makeEntry({ content: { content }, fullContent: 'Page' })
  // Neither this choice nor the full content "Page" has an effect, since the mark in the content
  // makes the entry a newsletter.
  entry.setNavigation('visit')
  expect(entry.getNavigation()).toBe('inline')
  expect(entry.getContent()).toBe(content)
  expect(entry.getOptimizedContent()).toContain('<img')
})

// The class counts only within a real tag. In the second row the tag is escaped, and in the third
// the word is plain text, so a ">" stands between it and the last "<", which the pattern doesn't
// cross.
test.each([
  ['<div id="a" class="wide rarozare-header"><h1>Walls</h1></div>', true],
  ['<p>Put your title into <code>&lt;div class="rarozare-header"&gt;</code></p>', false],
  ['<p class="note">Of rarozare-header and others</p>', false],
])('whether %j brings its own title: %s', (content, hasCustomHeader) => {
  expect(makeEntry({ content: { content } }).metadata.hasCustomHeader).toBe(hasCustomHeader)
  // The full content is shown instead, and it has no header, so even the first row gives false.
  expect(makeEntry({ content: { content }, fullContent: 'Page' }).metadata.hasCustomHeader).toBe(false)
})

test('the summary is plain text without the title, whatever stands above the article', () => {
  const header =
    '<div class="rarozare-header"><p class="rarozare-header__kicker">News</p><h1>Walls</h1><p class="rarozare-header__subtitle">Up &amp; up</p></div>'
  // 12 characters, 50 times, make 600, so the summary has to be cut. The expectations leave it
  // between 312 and 400 characters. The direction matters too, as it puts a wrapper around the
  // content that must not show up.
  const text = 'Tides rise. '.repeat(50)
  const entry = makeEntry({
    title: 'Walls',
    content: { content: `${header}<p>${text}</p>`, direction: 'rtl' },
  })
  expect(entry.getBestSummary()).toMatch(/^Tides rise\. [^<]{300}/)
  expect(entry.getBestSummary().length).toBeLessThan(401)
})

// Only a title at the very start is dropped, and only as a whole word: "Foghorns" stays, and so
// does "Fog" further on. Tags around the title and invisible padding after it go with it, and an
// article that is nothing but its title has an empty summary.
test.each([
  ['Foghorns call. Two Fog were closed.', 'Foghorns call. Two Fog were closed.'],
  ['<h1 class="a"><a href="b">Fog</a></h1><p>Fog is <b>Fog</b>.</p>', 'Fog is Fog.'],
  ['<b>Fog</b><br>Ships wait.', 'Ships wait.'],
  ['<p><i>Fog</i></p>', ''],
  ['<div>Fog&zwnj;&nbsp;&zwnj;&nbsp;</div>Ships wait.', 'Ships wait.'],
])('below the title "Fog", %j is summed up as %j', (content, summary) => {
  expect(makeEntry({ title: 'Fog', content: { content } }).getBestSummary()).toBe(summary)
})

test('a picture that its site loads late is there at once, not what stands in for it', () => {
  const content = `<img src="https://a.test/plugins/blank.gif" data-lazy-src="https://a.test/1.png"><img data-src="/2.png" src="https://a.test/2.png">`
  const html = makeEntry({ content: { content } }).getOptimizedContent()
  // The space before `src` keeps `data-src` and the like from matching.
  expect(html?.match(/ src="[^"]*"/g)).toEqual([' src="https://a.test/1.png"', ' src="https://a.test/2.png"'])
})

test('a copy elsewhere is found however the cloud writes the name of the service', () => {
  const entry = makeEntry({ decorations: { evernote: 'https://a.test/1' } })
  expect(entry.getDecoration('Evernote')).toBe('https://a.test/1')
  // Must overwrite the value under "evernote", or the next line could still find the old address.
  entry.setDecoration('Evernote', 'https://a.test/2')
  expect(entry.getDecoration('Evernote')).toBe('https://a.test/2')
})

test('in the reading view, pictures wait until they are needed, and entities can be tapped', () => {
  // The address has a bare "&" where the content has "&amp;", so the two match only once the
  // entity is decoded.
  const visual = { url: 'https://a.test/1.png?a=1&b=2', edgeCacheUrl: 'http://edge.test/1' }
  const content = `<p>Acme builds</p><img src="https://a.test/1.png?a=1&amp;b=2" alt='say "hi"'><img srcset="https://a.test/2.png 2x" src="https://a.test/small.png" class="rarozare-wide" width="640"><img src=""><iframe src="https://b.test/"></iframe>`
  const entities = [
    { id: 'acme', mentions: [{ text: 'Acme' }], salienceLevel: 'about' as const, disambiguated: true },
  ]
  const entry = makeEntry({ visual, content: { content }, entities }, { shouldProxyImages: true })
  // Has to come before the call with entities, which adds "Acme" to the entry's own table of
  // keywords, as the last line shows.
  expect(entry.getOptimizedContent()).not.toContain('data-entity-id')
  const html = entry.getOptimizedContent({
    shouldInlineEntities: true,
    shouldLazyLoadFrames: true,
    shouldLazyLoadImages: true,
  })
  // The first picture is loaded at once, from the edge copy with "=s0" added, because one picture
  // is eager outside newsletters. The second waits behind a placeholder, and its address comes
  // from `srcset`, not from the smaller `src`. A picture without a usable address turns into a
  // comment.
  expect(html?.match(/<span data.*?<\/span>|<img.*?>|<!--.*?-->|<iframe.*?>/g)).toEqual([
    '<span data-entity-id="acme" data-visibility=on class="InlineEntityWrapper" data-tandro-wrapper>Acme</span>',
    '<img id="image1" src="https://edge.test/1=s0" data-src="https://a.test/1.png?a=1&amp;b=2" data-original="https://a.test/1.png?a=1&amp;b=2" data-pre-sourced="yes" data-sourced="yes" alt="say &quot;hi&quot;">',
    expect.stringMatching(
      /^<img id="image2" src="data:.*? data-src="https:\/\/a.test\/2.png" .*? width="640" class="rarozare-wide">$/,
    ),
    '<!-- non http visual -->',
    '<iframe src="about:blank" data-src="https://b.test/">',
  ])
  expect(Object.keys(entry.getHighlightableKeywords())).toEqual(['Acme'])
})
