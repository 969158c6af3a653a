/*
 * Holds analysis written by hand, which `composeEntry` looks up by headline and spreads over the
 * entry as its last step. A field given here therefore replaces the computed one whole: the
 * `commonTopics` of the Ferrule article push out those from its `about` line. The lookup uses the
 * headline before it is escaped and must match to the letter; a key that matches none adds
 * nothing, without an error. The nested objects are built once, when the module loads, and shared
 * by the entries of all worlds, so changing one in place would show everywhere.
 */
import { findMentions, findTopic } from '../resources/entity-seeds.ts'
import { drawbridge } from '../resources/source-seeds.ts'
import type { Entry } from './entry-seeds.ts'

/**
 * What the AI found in single articles beyond names and topics, by headline. What it quotes stands in the text
 * word for word.
 */
export const insights: Record<string, Partial<Entry>> = {
  'A quiet star has started to blink, and nobody agrees why': {
    ixoSummary: {
      sentences: [
        { text: 'Eight nights ago it lost a tenth of its light.' },
        { text: 'A companion dims both alike, and keeps its appointments.' },
      ],
    },
  },
  'Why the new sea wall has holes in it': {
    ixoSummary: { sentences: [{ text: 'The wall at Corrie, finished last month, gives way on purpose.' }] },
  },

  // With the boards that it lies on and resembles, these make five.
  'Nine screws: how a factory on the edge of town taught a country to repair': {
    businessEvents: [
      {
        id: 'nlp/f/businessEvent/productLaunch',
        label: 'Product Launch',
        mentions: [
          { text: 'It had been drawn by a locksmith, a doctor for hands and a woman of eighty-one' },
        ],
      },
      {
        id: 'nlp/f/businessEvent/regulatory-changes',
        label: 'Regulatory Change',
        mentions: [{ text: 'Manufacturers must keep parts for ten years' }],
      },
      { id: 'nlp/f/businessEvent/partnership', label: 'Partnership' },
    ],
  },

  // The AI asks whether it was right. The app only lets it where nothing else is said of the article.
  'Town hall loses its queue, and misses it': {
    analysisFeedbackPrompt: {
      type: 'topic',
      topic: { id: 'nlp/f/topic/local-government', label: 'Local government' },
      confidence: 0.58,
      confidenceLevel: 'medium',
    },
  },
  'The last tram of the evening now waits for the bakers': {
    entities: findSubjects('Orrin Transit Office'),
    analysisFeedbackPrompt: {
      type: 'topic',
      topic: { id: 'nlp/f/topic/public-transport', label: 'Public transport' },
      confidence: 0.62,
      confidenceLevel: 'medium',
    },
  },
  'Marl town hall, hour by hour: the log of a ransomware attack': {
    analysisFeedbackPrompt: {
      type: 'cyberAttack',
      predictedTarget: { text: 'Marl town hall' },
      confidence: 0.91,
      confidenceLevel: 'high',
    },
  },

  'Lakemark will build a second plant and hire 900 people': {
    entities: findSubjects('Lakemark'),
    businessEvents: [
      {
        id: 'nlp/f/businessEvent/location-expansions',
        label: 'Location Expansion',
        mentions: [{ text: 'is to build a second plant next to its first' }],
      },
    ],
  },
  'Regulator takes a close look at supermarket merger': {
    businessEvents: [
      {
        id: 'nlp/f/businessEvent/mergers-acquisitions',
        label: 'Mergers and Acquisitions',
        mentions: [{ text: 'wants to take over the 84 shops of its competitor' }],
      },
    ],
  },
  'Parliament votes for a right to repair': {
    businessEvents: [{ id: 'nlp/f/businessEvent/regulatory-changes', label: 'Regulatory Change' }],
  },

  'Paper Heron reaches for harbour signal servers': {
    indicatorsOfCompromise: {
      mentions: [
        indicator('domain', 'signals.harbour-office.example'),
        indicator('ip', '192.0.2.17'),
        indicator('filePath', 'timetable_rev2.qtt'),
      ],
      mentionCounts: { domain: 1, ip: 1, filePath: 1 },
      exports: ['stix', 'misp', 'csv'],
    },
    procedures: {
      items: [
        {
          procedures: [
            { text: 'A timetable from a real mailbox is imported by the signal server.' },
            { text: 'The import runs a command that fetches a picture of a harbour.' },
            { text: 'The picture holds the orders.' },
          ],
        },
      ],
    },
    references: {
      items: [
        {
          entryId: 'drawbridge/patch-now-quayline-signal-server-runs-commands-from-a-timetable+1:0=',
          feedTitle: drawbridge.title,
        },
      ],
    },
  },
  'Glass Lantern, taken apart': {
    attackNavigator: { name: 'Glass Lantern', techniques: ['T1566.001', 'T1053.005', 'T1027.003'] },
    indicatorsOfCompromise: {
      mentions: [indicator('hash', '9f2c4e0b7d1a65384c0de1f2a3b49586')],
      mentionCounts: { hash: 1 },
      exports: ['stix', 'misp', 'csv'],
      yaraRules: { count: 2 },
      sigmaRules: { count: 1 },
      huntingQueries: [
        {
          type: 'KQL',
          query:
            'DeviceProcessEvents\n| where FileName =~ "schtasks.exe" and ProcessCommandLine has "QuaySync"\n| project Timestamp, DeviceName, AccountName, ProcessCommandLine\n| order by Timestamp desc',
        },
        {
          type: 'SPL',
          query: 'index=proxy uri_path="*/webcam/*.jpg" | stats count by src_ip | where count = 1',
        },
      ],
    },
  },
  'Instructions for exploiting the Ferrule gateway are now public': {
    commonTopics: [
      {
        ...findTopic('proof-of-exploit'),
        salienceLevel: 'about',
        mentions: [{ text: 'a program that gets into the mail gateway Ferrule' }],
      },
    ],
  },
}

/**
 * Makes one mention for `indicatorsOfCompromise`. The `mentionCounts` beside such a list are
 * written by hand, not derived from it: whoever adds a second `ip` must also raise `ip: 1` to 2,
 * or the two disagree.
 */
function indicator(type: string, text: string) {
  return { id: `nlp/f/entity/ioc:${type}:${text}`, type, text, canonical: text }
}

/** What an article is about, not only names. The reading view lets the reader tap it. */
export function findSubjects(names: string) {
  // The names pass through the same search as the text of an article, so only what `findMentions`
  // recognises comes back, and a name it doesn't find is left out silently. The two marks come
  // after the spread and win over fields of the same name. As an insight, the result replaces the
  // `entities` that were found in title and text: after `findSubjects('Lakemark')`, other names in
  // that article are no longer among them. `as const` keeps the level a literal type instead of
  // any string.
  return findMentions(names).map((mention) => ({
    ...mention,
    salienceLevel: 'about' as const,
    disambiguated: true,
  }))
}
