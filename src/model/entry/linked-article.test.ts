/*
 * Checks how a post and the articles it links to are brought together, and how the AI's findings
 * in an entry are looked up, counted and named. The merging is tested through `makeEntry`, as the
 * constructor of the entry does it, while the other functions are called directly on small
 * records. Labels such as "post" and "article" only tell which side a finding came from.
 */
import { expect, test } from 'vitest'
import {
  findEntryAnnotation,
  formatMentionCount,
  getAnnotationMentions,
  getBusinessEventLabel,
} from './entry-annotations'
import type { EntityMention, LinkedArticle } from './entry-json'
import { makeEntry } from './fake-entry.testing'
import { pickRichestLinkedArticle } from './linked-article'

const topics = (...ids: string[]) => ids.map((id) => ({ id }))

test('the linked article with most findings counts, of equals the first', () => {
  const articles: LinkedArticle[] = [
    { title: 'a' },
    { title: 'b', commonTopics: topics('1') },
    { title: 'c', entities: topics('1') },
  ]
  // The counts are 0, 1 and 1, so "b" and "c" are equal and the earlier one is taken.
  expect(pickRichestLinkedArticle(articles)?.title).toBe('b')
  expect(pickRichestLinkedArticle([])).toBeUndefined()
})

test('findings of the post and of its article become one; what they are about wins', () => {
  const entity = (id: string, label: string, salienceLevel?: 'about'): EntityMention => ({
    id,
    label,
    salienceLevel,
  })
  const indicators = (text: string) => ({ mentions: [{ text, type: 'domain', canonical: text }] })
  const { jsonInfo } = makeEntry({
    entities: [entity('1', 'post', 'about'), entity('2', 'post'), entity('3', 'post')],
    featuredMeme: { id: 'post' },
    indicatorsOfCompromise: indicators('post'),
    linked: [
      {
        entities: [entity('1', 'article'), entity('2', 'article')],
        featuredMeme: { id: 'article' },
        attackNavigator: { name: 'article' },
        indicatorsOfCompromise: indicators('article'),
      },
    ],
  })
  // Entity 1 is kept from the post, since only there is it what the text is about. Entity 2 is in
  // both with equal weight, so the article's wins, and entity 3 is only in the post.
  expect(jsonInfo.entities?.map(({ id, label }) => id + label)).toEqual(['1post', '2article', '3post'])
  expect(jsonInfo).toMatchObject({ featuredMeme: { id: 'post' }, attackNavigator: { name: 'article' } })
  // Indicators aren't merged: those of the article replace those of the post.
  expect(jsonInfo.indicatorsOfCompromise?.mentions?.[0]?.text).toBe('article')
})

test('mentions of a topic include those of its causes, every time', () => {
  const mentions = (...texts: string[]) => texts.map((text) => ({ text }))
  const event = {
    id: 'nlp/f/businessEvent/1',
    mentions: mentions('a'),
    causes: topics('nlp/f/topic/1', 'gone'),
  }
  const entry = {
    id: '1',
    businessEvents: [event],
    commonTopics: [{ id: 'nlp/f/topic/1', mentions: mentions('b', 'c') }],
  }
  const found = findEntryAnnotation(entry, event.id)
  expect(found).toBe(event)
  expect(getAnnotationMentions(entry, event)).toEqual(mentions('a', 'b', 'c'))
  // A second call must not find more: adding the mentions of the causes to the event's own list
  // would make it grow each time.
  expect(getAnnotationMentions(entry, event)).toHaveLength(3)
  // Being among the entities isn't enough for an id of this form to be found.
  expect(findEntryAnnotation({ id: '1', entities: topics('other/1') }, 'other/1')).toBeUndefined()
})

test('how mentions and events are called', () => {
  expect(formatMentionCount([1], { id: '1', label: 'Acquisition' })).toBe('1 Acquisition mention')
  // The label ends in "Mention" already, so it takes the plural itself instead of a second
  // "mentions".
  expect(formatMentionCount([1, 2], { id: 'nlp/f/topic/6002', label: 'Executive Mention' })).toBe(
    '2 Executive Mentions',
  )
  expect(getBusinessEventLabel({ id: 'nlp/f/businessEvent/hiring', label: 'Hiring' })).toBe('Hiring event')
  // Without the id of a business event, "event" isn't added, and the plural label becomes
  // singular.
  expect(getBusinessEventLabel({ id: '1', label: 'Regulatory Changes' })).toBe('Regulatory Change')
})
