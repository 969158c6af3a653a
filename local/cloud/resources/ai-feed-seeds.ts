/*
 * Holds the sample AI feeds and hands out copies of them by id. A feed's id also determines the id
 * of the source that it is published as, through feedIdOf, so the two stay in step.
 */
import type { WebAlert } from '../../../src/model/ai/web-alert'
import { webOrigin } from '../web-origin.ts'

export const aiFeeds: WebAlert[] = [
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

export function seedAiFeeds(): Map<string, WebAlert> {
  // Cloned deeply, since the constant is shared by whoever calls this: a change to one map's
  // layers or sources must not show in another.
  return new Map(structuredClone(aiFeeds).map((feed) => [feed.id, feed]))
}

/**
 * The constant above calls this while the module loads, which works because function declarations
 * are hoisted. An arrow function in a const would not be ready yet.
 */
function aiFeed(id: string, query: Pick<WebAlert, 'title' | 'layers' | 'source'>): WebAlert {
  return { id, feedId: feedIdOf(id), ...query }
}

/** The source that an AI feed is published as. */
export function feedIdOf(aiFeedId: string): string {
  return `feed/${webOrigin}/f/alert/${aiFeedId}`
}
