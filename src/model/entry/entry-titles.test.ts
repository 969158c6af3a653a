/*
 * Checks the titles, source names, authors and sentences that an entry derives from raw feed data,
 * which may hold markup, entities, addresses or a translation. Tables of cases go through
 * makeEntry to a single getter, while the tests below them cover length limits, the choice of
 * language and linked articles.
 */
import { expect, test } from 'vitest'
import type { EntryJson } from './entry-json'
import type { GivenMetadata } from './entry-metadata'
import { makeEntry } from './fake-entry.testing'

test.each<[Partial<EntryJson>, string]>([
  [{ title: 'R&amp;D &lt;3 <b>kelp</b>, caf&eacute;' }, 'R&D <3 kelp, café'],
  [{ title: '<div style="direction:rtl;text-align:right">مكتبة</div>' }, 'مكتبة'],
  [{ content: { content: `<p>${'word '.repeat(40)}</p>` } }, `${'word '.repeat(16)}...`],
  [{ content: { content: `${'a'.repeat(79)}😀` } }, `${'a'.repeat(79)}...`],
  [{ title: '', summary: { content: '<img src="https://a.test/1.png">' } }, '[no title]'],
  [{}, '[no title]'],
  [{ title: 'Post', linked: [{ title: 'Article' }] }, 'Article'],
  [{ title: 'Post', linked: [{ title: '' }] }, 'Post'],
])('the title of %j is %j', (json, title) => {
  // Without a title, the text is cut at 80: sixteen times "word " is exactly 80 characters. In the
  // emoji case, 79 letters leave room for only half of the surrogate pair, so it must vanish
  // whole.
  expect(makeEntry(json).getTitle()).toBe(title)
})

test('a headline as long as a book ends early, or its row would freeze every list', () => {
  expect(makeEntry({ title: '<'.repeat(200_000) }).getTitle().length).toBeLessThan(2500)
})

test('an article is translated where the user wants it, and on demand', () => {
  const json = {
    title: 'Le tramway',
    content: { content: '<p>Il attend. Encore.</p>' },
    translation: { title: 'The tram', content: '<p>It waits. Still.</p>' },
  }
  // The default builds a fresh entry, so nothing remembered from an earlier call can leak in.
  const read = (entry = makeEntry(json), options?: { showTranslation: boolean }) => [
    entry.getTitle(options),
    entry.listSentences(options)[0]?.trim(),
  ]
  expect(read()).toEqual(['Le tramway', 'Il attend.'])
  expect(read(makeEntry(json), { showTranslation: true })).toEqual(['The tram', 'It waits.'])
  const translated = makeEntry(json, { autotranslateEnabled: true })
  expect(read(translated)).toEqual(['The tram', 'It waits.'])
  // Reads the same entry again on purpose: sentences are remembered per language, and the
  // translated ones must not come back here.
  expect(read(translated, { showTranslation: false })).toEqual(['Le tramway', 'Il attend.'])
})

test.each<[string, GivenMetadata, string]>([
  ['Tides &amp; Harbours | Daily <b>news</b>', {}, 'Tides & Harbours'],
  ['Ti | des', {}, 'Ti | des'],
  ['Tides and more > News', {}, 'Tides and more'],
  ['Tides', { sourceTitle: 'My tides' }, 'My tides'],
])('the source %j is called %j: %j', (title, metadata, name) => {
  // A mark only cuts when it stands after index 10. In "Ti | des" it is at 3, so it counts as part
  // of the name.
  expect(makeEntry({ origin: { title } }, metadata).getCleanSourceTitle()).toBe(name)
})

test.each([
  ['noreply@paper.example (Ann Alder)', 'Ann Alder'],
  ['noreply@paper.example (Ann Alder (Paper))', 'Ann Alder (Paper)'],
  ['ann@paper.example (Ann), Ben &lt;ben@paper.example&gt;, Cem (cem@paper.example)', 'Ann, Ben, Cem'],
  ['Ann Alder (@ann)', 'Ann Alder (@ann)'],
  ['ann@paper.example', 'ann@paper.example'],
])('the author %j is called %j', (author, name) => {
  expect(makeEntry({ author }).listAuthors()).toBe(name)
})

test('the author of a linked article replaces that of the post, also when there is none', () => {
  const author = '<b>Ann</b> Alder, Ben'
  expect(makeEntry({ author }).getFirstAuthor()).toBe('Ann Alder')
  expect(makeEntry({ author, linked: [{ author: 'Cy' }] }).listAuthors()).toBe('Cy')
  // An empty author of the linked article still counts, since listAuthors only falls back on null
  // or undefined.
  expect(makeEntry({ author, linked: [{}] }).listAuthors()).toBe('')
})
