import { webOrigin } from '../web-origin.ts'
import type { Layer } from './rule-seeds.ts'

/** A saved question to the AI. What it finds is published as a source of its own. */
export interface AiFeed {
  id: string
  feedId: string
  title: string
  layers: Layer[]
  source: { items: SourceItem[] }
}

/** Where an AI feed looks: in a stream, or in one of the cloud's own collections of publications. */
export type SourceItem =
  | { type: 'stream'; id: string; label: string }
  | { type: 'publicationBucket'; id: string; label: string; tier: 'tier1' }

export const aiFeeds: AiFeed[] = [
  aiFeed('ports-and-piers', {
    title: 'Ports and piers',
    layers: [
      {
        type: 'matches',
        parts: [{ id: 'nlp/f/topic/shipping', label: 'Shipping', type: 'topic' }, { text: 'pier' }],
        salience: 'mention',
      },
      { type: 'matches', parts: [{ text: 'regatta' }], salience: 'mention', negate: true },
    ],
    source: {
      items: [{ type: 'stream', id: 'user/mira/category/global.all', label: 'All Personal Feeds' }],
    },
  }),
  aiFeed('paper-heron', {
    title: 'Paper Heron and its tools',
    layers: [
      {
        type: 'matches',
        parts: [
          { id: 'nlp/f/entity/gz:ta:paper-heron', label: 'Paper Heron', type: 'threatActor' },
          { id: 'nlp/f/entity/gz:mal:glass-lantern', label: 'Glass Lantern', type: 'malwareFamily' },
        ],
        salience: 'mention',
      },
    ],
    source: {
      items: [
        {
          type: 'publicationBucket',
          id: 'byf:cybersecurity-bundle',
          label: 'Cybersecurity',
          tier: 'tier1',
        },
      ],
    },
  }),
]

export function seedAiFeeds(): Map<string, AiFeed> {
  return new Map(structuredClone(aiFeeds).map((feed) => [feed.id, feed]))
}

function aiFeed(id: string, query: Pick<AiFeed, 'title' | 'layers' | 'source'>): AiFeed {
  return { id, feedId: feedIdOf(id), ...query }
}

/** The source that an AI feed is published as. */
export function feedIdOf(aiFeedId: string): string {
  return `feed/${webOrigin}/f/alert/${aiFeedId}`
}
