/*
 * Calls the question methods of `JSONEntry` on many articles and checks that none throws and that
 * links and plain texts have the right form. `askEverything` reads an article, finds the methods
 * by name and collects their answers; `listUnsafeAnswers` picks out the bad ones, so an empty list
 * means success. The articles come from two shared collections and from `complete`, which the
 * later tests damage field by field or fill with very long text.
 */
import { expect, test } from 'vitest'
import { looseEntries } from '../../../local/cloud/articles/loose-entries'
import { outsideEntries } from '../../../local/cloud/articles/outside-entries'
import { measureProcessorTime } from '../time/processor-time'
import { JSONEntry } from './entry'
import type { EntryJson } from './entry-json'
import { readEntry } from './read-entry'

/**
 * Serves twice: as a topic within the articles, and as the argument for methods that take a
 * record.
 */
const part = { id: 'nlp/f/topic/1832', label: 'Indicators', causes: [{ id: 'nlp/f/topic/1832' }] }
const terms = { parts: [part, { id: 'nlp/f/entity/gz:mi:1', text: 'Phishing' }], isComplexFilter: true }
/**
 * Has the same id as the second part of `terms`, so the search terms and the entities of an
 * article refer to each other.
 */
const found = {
  id: 'nlp/f/entity/gz:mi:1',
  label: 'Phishing',
  type: 'mitreAttack',
  mentions: [{ text: 'wall' }],
}
const indicator = { id: 'nlp/f/entity/ioc:1', text: 'evil.test', type: 'domain', canonical: 'evil.test' }
const board = { id: 'user/1/tag/global.saved' }
const picture = { url: 'https://a.test/1.png', width: 640, height: 400 }

/** Has every field that the cloud may send. */
const complete: Required<EntryJson> = {
  id: 'complete',
  title: 'The <b>wall</b>',
  language: 'en',
  unread: true,
  crawled: 3,
  published: 2,
  updated: 2,
  actionTimestamp: 4,
  origin: { streamId: 'feed/https://twitter.com/a', title: 'a Tweets', htmlUrl: 'https://a.test' },
  canonicalFeed: [{ streamId: 'feed/https://a.test' }],
  originId: 'urn:1',
  originContentType: 'text/html',
  alternate: [{ href: 'https://www.youtube.com/watch?v=1', type: 'text/html' }],
  canonical: [{ href: 'https://a.test/1', type: 'text/html' }],
  canonicalUrl: 'https://a.test/1',
  content: {
    content: '<p>A wall.</p><img src="https://a.test/1.png"><iframe src="https://b.test"></iframe>',
  },
  summary: { content: 'A wall', direction: 'rtl' },
  fullContent: '<p>A wall. Another wall.</p>',
  expandedInline: false,
  rarozare: { partial: true },
  cleaned: false,
  translation: { title: 'Mur', content: '<p>Un mur</p>' },
  linked: [{ title: 'Wall', content: { content: '<p>A long wall.</p>' }, entities: [found] }],
  enclosure: [{ href: 'https://a.test/2.png', type: 'image/png', featured: true }],
  thumbnail: [picture],
  visual: picture,
  author: 'Ann (@ann)',
  authorDetails: { username: 'ann', fullname: 'Ann', icon: 'https://a.test/ann.png', source: 'twitter' },
  categories: [{ id: 'user/1/category/News', label: 'News' }],
  tags: [board],
  decorations: { evernote: 'https://a.test/note' },
  annotations: [{ id: '1', highlight: { text: 'wall', start: 2, end: 6, version: 1 }, authorUser: {} }],
  feedback: { reason: 'boring' },
  priorities: [{ id: '1', searchTerms: { ...terms, likeBoards: [board], severity: 'HIGH' } }],
  sources: [{ streamId: 'feed/alert', title: 'Alert', tandroFeedType: 'WebAlert', searchTerms: terms }],
  searchTerms: terms,
  previewSearchTerms: terms,
  entities: [found, { id: 'vulnerability/m/entity/CVE-1-1', vulnerabilityInfo: { cvssScore: 9 } }],
  commonTopics: [part, { ...part, mentions: [{ text: 'wall' }] }],
  businessEvents: [{ id: 'nlp/f/businessEvent/1' }],
  cyberAttacks: [{ id: '1' }],
  indicatorsOfCompromise: { mentions: [indicator], mentionCounts: { domain: 1 } },
  attackNavigator: {},
  procedures: { items: [{ procedures: [{ text: 'Look' }] }] },
  references: { items: [{ entryId: '2' }] },
  clusters: [{ id: '1' }],
  duplicates: [{ entryId: '2' }],
  related: [{ entryId: '3' }],
  numRelatedEntries: 1,
  featuredMeme: { id: '1', label: 'Wall' },
  ixoSummary: { sentences: [{ text: 'A wall.' }] },
  filters: [{ label: 'Walls' }],
  mutedTerms: [{ text: 'Walls' }],
  createdBy: { fileId: '1' },
  analysisFeedbackPrompt: { type: 'topic' },
}

/**
 * Only names that start like a question are called, with a capital after the first word:
 * `getTitle` is, `constructor` is not. A method with another beginning has to be added here to be
 * tested.
 */
const isQuestion = /^(as|count|find|get|has|includes|is|list|lookup|map|show|suggest|was)[A-Z]/
const takesRecord = /FirstSentences|FullInfo|IocLabel|OnlyReason/
/**
 * Methods that match neither this pattern nor the one above are called with `undefined`. Where
 * both match, the record wins.
 */
const takesId = /^(find|includes|lookup)|CacheCopy/

/** Asks an article everything there is, by the names of its methods. */
function askEverything(item: unknown): Map<string, unknown> {
  // The copy keeps the shared articles as they are, whatever reading or asking does to the object.
  const info = readEntry(structuredClone(item))
  if (!info) throw new Error('not an article')
  const entry = new JSONEntry(info, { shouldProxyImages: true })
  const answers = new Map<string, unknown>()
  // `getOwnPropertyNames` doesn't list inherited methods, so the loop climbs the chain of classes.
  // It stops before `Object.prototype`, whose `hasOwnProperty` and `isPrototypeOf` would also pass
  // for questions.
  for (let type = JSONEntry.prototype; type !== Object.prototype; type = Object.getPrototypeOf(type)) {
    for (const name of Object.getOwnPropertyNames(type).filter((name) => isQuestion.test(name))) {
      const argument = takesRecord.test(name) ? part : takesId.test(name) ? '1' : undefined
      // Looked up on the entry and not on `type`, so an overridden method is called in its final
      // form even when its name turns up again in a parent class.
      answers.set(name, Reflect.get(entry, name).call(entry, argument))
    }
  }
  return answers
}

const plainTexts = ['getTitle', 'getCleanSourceTitle', 'getFirstAuthor', 'getBestSummary']

/** Links that would run something, and markup that would be read as text. */
function listUnsafeAnswers(answers: Map<string, unknown>): [string, unknown][] {
  // Only strings are judged, so a method may answer `undefined` when it has no link. An empty
  // string is no valid link, though, and is listed.
  return [...answers].filter(([name, answer]) => {
    if (typeof answer !== 'string') return false
    return /(Link|Url|URL)$/.test(name)
      ? !/^https?:/.test(answer)
      : plainTexts.includes(name) && /<[a-z]/i.test(answer)
  })
}

test.each([...looseEntries, ...outsideEntries, complete])('answers everything of $id', (item) => {
  expect(listUnsafeAnswers(askEverything(item))).toEqual([])
})

test('a field of a wrong type counts as missing', () => {
  // Each value is wrong in its own way: nothing at all, a number, a text that would run as a link,
  // a list with bad items, and an object whose own fields have wrong types. Some are valid for
  // some fields, which does no harm, since only the answers are checked.
  const wrongValues = [null, 7, 'javascript:7', [null, 7, 'text', [], {}], { id: {}, content: 7, parts: 7 }]
  // `id` is left out because an article without a valid one is not read at all, as the checks
  // below show.
  for (const field of Object.keys(complete).filter((field) => field !== 'id')) {
    for (const value of wrongValues) {
      expect(listUnsafeAnswers(askEverything({ ...complete, [field]: value }))).toEqual([])
    }
  }
  expect(readEntry({ ...complete, id: 7 })).toBeUndefined()
  expect(readEntry(null)).toBeUndefined()
  // A bad item is dropped from its list without its neighbours: of three tags only `board` stays.
  // The wrong title doesn't cost the article either.
  expect(readEntry({ id: '1', tags: [board, null, { id: 7 }], title: 7 })?.tags).toHaveLength(1)
})

// Each piece starts or repeats something that a search may stumble over, such as tags that are
// never closed. Work that grows with the square of the length would show here.
test.each(['<a ', '<b>', '&lt;', '<img src="https://a.test/1.png">', '="', 'wall '])(
  'half a megabyte of %j doesn’t freeze the app',
  (piece) => {
    // `repeat` cuts fractions off: `<b>` is repeated 166,666 times, which makes 499,998
    // characters.
    const content = piece.repeat(500_000 / piece.length)
    const article = { ...complete, linked: [], fullContent: '', title: content, content: { content } }
    // The limit holds for reading the article and all its answers together, not for a single
    // method.
    expect(measureProcessorTime(() => askEverything(article))).toBeLessThan(5000)
  },
)
