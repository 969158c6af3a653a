/*
 * Turns the bare ids of a stored search into things that can be shown by name. One path takes
 * layers: it removes repeated parts, has them enriched and marks entity lists that no longer
 * exist. The other takes source items and picks a way to label them by kind: bucket, feed, folder
 * or board. Where no name is found, a bracketed placeholder stands in.
 */
import { hashKey } from '@tanstack/react-query'
import type { Layer, LayerPart } from '../../../model/ai/layer'
import { isEntityListId, publicationBucketIdPrefix } from '../../../model/ai/nlp-id'
import { allTopicsBucket, cybersecurityBucket, industryBucket } from '../../../model/ai/publication-buckets'
import type { SourceItem } from '../../../model/ai/source-item'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { enrichEntities, fetchEntities } from '../../../services/queries/entities'
import { fetchOrgProfiles } from '../../../services/queries/org-profiles'

/** Saved queries know what they look for by its id only. Here it gets all that the cloud knows of it. */
export async function resolveLayerParts(layers: readonly Layer[]): Promise<Layer[]> {
  const ownLists = new Set((await fetchOrgProfiles()).map(({ id }) => id))
  return Promise.all(
    layers.map(async (layer) => {
      if (layer.type !== 'matches') return layer
      const parts: LayerPart[] = await enrichEntities(withoutRepeats(layer.parts ?? []))
      return {
        ...layer,
        parts: parts.map((part) => {
          // A part without an id is looked up as an empty string. A list that is gone keeps its
          // other fields, so the rule still holds it and just the label changes.
          const isGone = isEntityListId(part.id) && !ownLists.has(part.id ?? '')
          return isGone ? { ...part, label: '[deleted Org Profile]' } : part
        }),
      }
    }),
  )
}

function withoutRepeats(parts: NonNullable<Layer['parts']>): LayerPart[] {
  const records = parts.filter((part) => typeof part !== 'string')
  // The hash ignores the order of fields, so { id, label } and { label, id } are one part, while
  // the same id under two labels stays as two.
  return [...new Map(records.map((part) => [hashKey([part]), part])).values()]
}

/** Gives sources a label. What they bring along themselves stays. */
export async function resolveSourceItems(items: readonly SourceItem[]): Promise<SourceItem[]> {
  const [folderLabels, boardLabels] = await Promise.all([
    corvane.service('collections').askLabelsIndex(),
    corvane.service('tags').askLabelsIndex(),
  ])
  return Promise.all(
    items.map(async (item) => {
      if (item.type === 'publicationBucket') return { ...(await describeBucket(item)), ...item }
      const { isCategory, isFeed, isTag } = classifyStreamId(item.id)
      if (isFeed) return { ...(await describeFeed(item.id)), ...item }
      if (isCategory) return { label: folderLabels[item.id] ?? '[unknown folder]', ...item }
      return isTag ? { label: boardLabels[item.id] ?? '[unknown board]', ...item } : item
    }),
  )
}

const knownBuckets = [allTopicsBucket, cybersecurityBucket, industryBucket]

async function describeBucket({ id, label }: SourceItem): Promise<Partial<SourceItem>> {
  const known = knownBuckets.find((bucket) => bucket.id === id)
  // An item that has a label needs no request; an empty result leaves it as it came.
  if (known || label) return known ?? {}
  // A failed request counts as nothing found, so one bad bucket cannot reject the whole list.
  const [entity] = await fetchEntities([`${publicationBucketIdPrefix}${id}`]).catch(() => [])
  return { label: entity?.label ?? '[unknown bundle]' }
}

async function describeFeed(feedId: string): Promise<Partial<SourceItem>> {
  const feed = await corvane.service('feeds').askMetadata(feedId)
  // An empty title also gets the placeholder, since the test is for truthiness.
  return { label: feed?.title || '[unknown feed]', visualUrl: feed?.visualUrl }
}
