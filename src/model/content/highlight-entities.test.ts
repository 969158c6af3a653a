/*
 * Checks which words and entities of an article get a span, and what the span says. Most tests go
 * through `mark`, which turns spans into brackets so that the expected text stays readable; the
 * last one compares the real markup. Together they cover the order of the keywords, the borders of
 * words in several scripts, and the rules for repeated mentions.
 */
import { expect, test } from 'vitest'
import type { EntityMention } from '../entry/entry-json'
import type { KeywordTable } from '../entry/keyword-table'
import { highlightEntitiesInHtml } from './highlight-entities'

/**
 * The article is about this entity and its meaning is settled, which an ordinary entity needs to
 * be marked. Tests override single fields to break that rule.
 */
const org: EntityMention = { id: 'org', type: 'org', salienceLevel: 'about', disambiguated: true }
const technique: EntityMention = { ...org, id: 'technique', type: 'mitreAttack' }

/** The marks as "[words]" for a highlighted word, "{words}" for an entity and "(words)" for one that does not show. */
function mark(html: string, keywords: KeywordTable, entities: EntityMention[] = [], options = {}) {
  // `options` is spread last, so a test can switch the entities off again.
  const marked = highlightEntitiesInHtml(html, keywords, entities, { shouldInlineEntities: true, ...options })
  return marked
    .replace(/<span class="highlightedTerm" data-tandro-wrapper>(.*?)<\/span>/g, '[$1]')
    .replace(/<span data-entity-id="\S+" data-visibility=on [^>]+>(.*?)<\/span>/g, '{$1}')
    .replace(/<span data-entity-id="\S+" data-visibility=off [^>]+>(.*?)<\/span>/g, '($1)')
}
const words = (...list: string[]) => Object.fromEntries(list.map((word) => [word, { highlight: true }]))

// The order of the keywords in a row doesn't matter, since they are sorted first. "New York Times"
// is longer and claims "Times", so "Times Square" finds no free place; `harbor` comes before
// `harbor.com` because addresses go last. A drawing that is closed hides its text, one that is
// never closed does not, and an empty keyword marks nothing.
test.each([
  ['a New York Times Square', ['Times Square', 'New York Times'], 'a [New York Times] Square'],
  ['harbor.com and harbor', ['harbor.com', 'harbor'], '[harbor].com and [harbor]'],
  ['A harbour, HARBOR; harbor_1', ['Harbor'], 'A harbour, [HARBOR]; harbor_1'],
  ['x<b>Harbor</b>x Har<i>bor</i>', ['Harbor'], 'x<b>[Harbor]</b>x Har<i>bor</i>'],
  ['<img alt="5 > 4 tea" title=\'tea\'> tea', ['tea'], '<img alt="5 > 4 tea" title=\'tea\'> [tea]'],
  ['<SVG><text>tea</text></SVG> tea <svg>tea', ['tea'], '<SVG><text>tea</text></SVG> [tea] <svg>[tea]'],
  ['AT&amp;T, 8 &#8217;', ['amp', '8217', 'T'], 'AT&amp;[T], 8 &#8217;'],
  ['École, 新聞を読む, İstanbul tea', ['école', '新聞', 'tea'], '[École], [新聞]を読む, İstanbul [tea]'],
  ['Примерно в Риме, 서울에서 신서울', ['Рим', '서울'], 'Примерно в [Рим]е, [서울]에서 신서울'],
  [
    'الحرام بالقاهرة, דרמה בתל אביב',
    ['رام', 'القاهرة', 'רמה', 'תל אביב'],
    'الحرام ب[القاهرة], דרמה ב[תל אביב]',
  ],
  ['C++ $& constructor', ['C++', '$&', ''], '[C++] [$&] constructor'],
  ['', ['tea'], ''],
])('%j with %j marked is %j', (html, keywords, marked) => {
  expect(mark(html, words(...keywords))).toBe(marked)
})

test('a company is marked once, a technique and an indicator wherever they are named', () => {
  const keywords: KeywordTable = {
    Acme: { entityId: 'org' },
    'Acme Corp': { entityId: 'org' },
    Phishing: { entityId: 'technique' },
    'evil.test': { entityId: 'nlp/f/entity/ioc:1' },
    Other: { entityId: 'other' },
  }
  // "Acme Corp" is longer than "Acme" and goes first. It uses up the one mention of `org`, so the
  // "Acme" at the start stays plain although it comes earlier in the text. The second "phishing"
  // gets a span that doesn't show, and `other` gets none because it is merely mentioned.
  const html = 'Acme, Acme Corp, Acme Corp. Phishing and phishing by evil.test, Evil.test. Other.'
  const entities = [org, technique, { ...org, id: 'other', salienceLevel: 'mention' as const }]
  expect(mark(html, keywords, entities)).toBe(
    'Acme, {Acme Corp}, Acme Corp. {Phishing} and (phishing) by {evil.test}, {Evil.test}. Other.',
  )
  expect(mark(html, keywords, entities, { shouldHighlightAllMitreAttacks: true })).toContain('{phishing}')
  // The same weak mention is marked once its type is a threat.
  expect(
    mark(html, { Other: { entityId: 'other' } }, [
      { ...org, id: 'other', type: 'campaign', salienceLevel: 'mention' },
    ]),
  ).toContain('{Other}')
  expect(mark(html, keywords, entities, { shouldInlineEntities: false })).toBe(html)
})

test('the tag tells the entity and how it shows, and is left alone later', () => {
  // The keyword is both a highlighted word and an entity. The first "Acme" gets both in one span,
  // the last only the highlight because the entity is used up, and "acme" differs in case.
  const keywords = { Acme: { highlight: true, caseSensitive: true, entityId: 'a"b' } }
  const once = highlightEntitiesInHtml('Acme acme Acme', keywords, [{ ...org, id: 'a"b' }], {
    shouldInlineEntities: true,
  })
  expect(once).toBe(
    '<span data-entity-id="a&quot;b" data-visibility=on class="InlineEntityWrapper highlightedTerm" data-tandro-wrapper>Acme</span> acme <span class="highlightedTerm" data-tandro-wrapper>Acme</span>',
  )
  // `highlight` is still set, so the words would be wrapped again if the marker didn't recognize
  // its own spans.
  expect(highlightEntitiesInHtml(once, keywords)).toBe(once)
})
