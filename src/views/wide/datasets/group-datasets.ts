import type { EntryDataset, TopicDataset } from '../../../ai/services/topic-datasets'
import { CurationLabel } from '../../../model/ai/curation-label'
import type { Entity } from '../../../model/ai/entity'
import { isEntityId } from '../../../model/ai/nlp-id'
import { getPartLabelWithAlias } from '../../../model/ai/part-label'
import type { JSONEntry } from '../../../model/entry/entry'

/** A dataset that is only suggested has no id yet. */
export interface DatasetRow extends TopicDataset {
  name: string
  resourceIds: string[]
  /** The name, with the alias that has matched the text. */
  label: string
}

interface DatasetSearch {
  datasets: TopicDataset[]
  entry: JSONEntry
  /** The datasets that hold the article already. */
  examples: EntryDataset[]
  /** Entities that match the text. */
  found: Entity[]
  lastDatasetId?: string
  text: string
}

const MOST_OTHERS = 5

/** Datasets that match the text, those closest to the article first, and suggestions for entities without a dataset. */
export function groupDatasets({ datasets, entry, examples, found, lastDatasetId, text }: DatasetSearch) {
  const typed = text.trim().toLowerCase()
  const foundIds = new Set(found.map(({ id }) => id))
  const holds = (words = '') => words.toLowerCase().includes(typed)
  const isMeant = (id: string) => foundIds.has(id) || (typed.includes(':') && holds(id))

  const toRow = (dataset: TopicDataset): DatasetRow => {
    const { name = '', resourceIds = [] } = dataset
    const { aliases } = found.find(({ id }) => resourceIds.includes(id)) ?? {}
    return { ...dataset, name, resourceIds, label: getPartLabelWithAlias({ label: name, aliases }, typed) }
  }
  const rows = datasets.map(toRow)
  const matching = rows.filter(({ name, resourceIds }) => holds(name) || resourceIds.some(isMeant))
  // Only a few of the unrelated datasets are shown, so those whose own name has matched come first.
  let rest = [...matching.filter(({ name }) => holds(name)), ...matching.filter(({ name }) => !holds(name))]
  const take = (belongs: (row: DatasetRow) => boolean) => {
    const taken = rest.filter(belongs)
    rest = rest.filter((row) => !taken.includes(row))
    return taken
  }

  const labelledIds = new Set(
    examples.filter(({ label }) => label !== CurationLabel.unlabeled).map(({ datasetId }) => datasetId),
  )
  const topicIds = new Set([...entry.listCommonTopics(), ...entry.listBusinessEvents()].map(({ id }) => id))
  const entities = entry.listEntities()
  const entityIds = new Set(entities.map(({ id }) => id).filter(isEntityId))
  const covered = new Set(rows.flatMap(({ resourceIds }) => resourceIds))
  return {
    last: take(({ id }) => id !== undefined && id === lastDatasetId),
    labelled: take(({ id = '' }) => labelledIds.has(id)),
    suggested: [
      ...take(({ resourceIds }) => resourceIds.some((id) => topicIds.has(id))),
      ...take(({ resourceIds }) => resourceIds.some((id) => entityIds.has(id))),
    ],
    missing: entities
      .filter(({ id, label }) => !covered.has(id) && (holds(label) || foundIds.has(id)))
      .map(({ id, label }) => toRow({ name: `Entity ${label}`, resourceIds: [id] })),
    others: rest.slice(0, MOST_OTHERS),
  }
}
