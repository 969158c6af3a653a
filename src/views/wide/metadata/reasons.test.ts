/*
 * Checks which reasons for showing an article are chosen, and in which order, for lists and for an
 * open article. Each row combines the fields of an entry with options and expects the reasons
 * joined by spaces. The faked account has threat intelligence, without which `findThreatActor`
 * would find nobody.
 */
import { beforeEach, expect, test } from 'vitest'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { iocTopicId } from '../../../model/ai/nlp-id'
import type { EntryJson } from '../../../model/entry/entry-json'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { blogFeedId } from '../../../model/product-site'
import { chooseReasons, listArticleReasons, type ReasonOptions } from './reasons'

beforeEach(() => {
  fakeServices({ preferences: { getPreference: () => 'yes' } }, { isThreatIntelAccount: () => true })
})

const teamBoard = { id: 'enterprise/halyard/tag/ideas', label: 'Ideas' }
const decorations = { Evernote: 'https://a.test', Instapaper: 'https://b.test' }
const priorities = [{ id: 'p', label: 'Astronomy' }]
const heron = { id: 'nlp/f/entity/gz:ta:heron', label: 'Heron', type: 'threatActor' }
const lantern = { id: 'nlp/f/entity/gz:mal:lantern', label: 'Lantern', type: 'malwareFamily' }
const technique = { id: 'nlp/f/entity/gz:mi:t1566', label: 'Phishing', type: 'mitreAttack' }
const foundBy = (searchTerms: object) => ({
  sources: [{ streamId: 'feed/q', title: 'Herons', tandroFeedType: 'WebAlert', searchTerms }],
})
/**
 * A threat actor is told only for a complex filter, so this flag makes the difference.
 */
const complex = foundBy({ isComplexFilter: true, parts: [heron, lantern] })
/**
 * The cause gives the AI feed's own label a name to show, so `keywords` would repeat it and is
 * left out.
 */
const caused = foundBy({ parts: [{ ...technique, causes: [lantern] }] })
const mentionCounts = { domain: 2 }

// In the first row five reasons hold, and the priority is cut as the fifth. Instapaper comes
// before Evernote although the decorations name them the other way round, because the order is
// that of the list of reasons. In the last row the label of the priority begins with "IoC > ", so
// the indicators aren't told again.
test.each<[string, Partial<EntryJson>, ReasonOptions, string]>([
  [
    'four at most',
    { feedback: {}, tags: [teamBoard], decorations, priorities },
    {},
    'feedback board instapaper evernote',
  ],
  ['no system board', { tags: [{ id: 'user/ada/tag/global.read', label: 'Read' }] }, {}, ''],
  ['a priority without a name', { priorities: [{ id: 'p' }], entities: [technique] }, {}, 'techniques'],
  [
    'whom and what a complex AI feed has found',
    complex,
    { showSecondarySourceMarker: true },
    'aiFeed threatActor keywords',
  ],
  ['one cause, which the AI feed names', caused, {}, 'aiFeed'],
  [
    'not the AI feed in its own list',
    { ...complex, entities: [technique] },
    { hideAiFeedMetadata: true },
    'techniques',
  ],
  ['an AI feed that looks for nothing', foundBy({}), { showSecondarySourceMarker: true }, ''],
  ['counted indicators', { indicatorsOfCompromise: { mentionCounts } }, {}, 'indicators'],
  [
    'indicators that the priority has counted',
    {
      indicatorsOfCompromise: { mentionCounts },
      priorities: [{ id: 'p', searchTerms: { parts: [{ id: iocTopicId }] } }],
    },
    {},
    'priority',
  ],
])('a list tells %s', (_case, json, options, reasons) => {
  // The user id matches the one in the tag `user/ada/tag/global.read`, so that row is about a
  // board of the user's own.
  expect(chooseReasons(makeEntry(json, { userId: 'ada' }), options).join(' ')).toBe(reasons)
})

test('of our own news only where they are saved, and of an open article what its prompts leave out', () => {
  const json = { ...complex, tags: [teamBoard], feedback: {}, priorities }
  const news = makeEntry({ ...json, origin: { streamId: blogFeedId } })
  // Feedback, priority and AI feed hold for this entry, too, but for our own news only the places
  // of copies are considered.
  expect(chooseReasons(news, {})).toEqual(['board'])
  // The AI feed comes first here, while in lists the feedback does.
  expect(listArticleReasons(makeEntry(json))).toEqual(['aiFeed', 'feedback'])
})
