/*
 * Builds the topic datasets that a world begins with, some with labelled articles and some with
 * none. Labels are written here by headline and stored by article id, so the entries must exist
 * before this runs. The result is keyed by dataset id.
 */
import type { CurationLabel } from '../../../src/model/ai/curation-label'
import { type Entry, findByTitle } from '../articles/entry-seeds.ts'

/** The articles from which the AI learns a topic. */
export interface TopicDataset {
  id: string
  name: string
  /** What it is about: entities, topics or business events. */
  resourceIds: string[]
  /** What people have said of articles, by their ids. */
  labels: Map<string, CurationLabel>
}

export function seedTopicDatasets(entries: Map<string, Entry>): Map<string, TopicDataset> {
  // Labels belong to one dataset: the sea wall article is positive for Climate and negative for
  // Shipping.
  const dataset = (name: string, resourceId: string, labels: Record<string, CurationLabel> = {}) => ({
    name,
    resourceIds: [resourceId],
    labels: new Map(
      Object.entries(labels).map(([headline, label]) => [findByTitle(entries, headline).id, label]),
    ),
  })
  const datasets = [
    dataset('Climate', 'nlp/f/topic/climate', {
      'Why the new sea wall': 'POSITIVE',
      'White roofs spread': 'POSITIVE',
      'A budget that fits': 'NEGATIVE',
    }),
    dataset('Shipping', 'nlp/f/topic/shipping', {
      'Why the new sea wall': 'NEGATIVE',
      'Corrie’s docks': 'TO_REVIEW',
    }),
    dataset('Public transport', 'nlp/f/topic/public-transport', { 'The last tram of': 'POSITIVE' }),
    dataset('Partnership', 'nlp/f/businessEvent/partnership'),
    dataset('Orrin Transit Office (org)', 'nlp/f/entity/wd:9001'),
    dataset('Paper Heron (actor)', 'nlp/f/entity/gz:ta:paper-heron'),
    dataset('Astronomy', 'nlp/f/topic/astronomy'),
    dataset('Ransomware', 'nlp/f/topic/ransomware'),
    dataset('Right to repair', 'nlp/f/topic/repair'),
    dataset('Semiconductors', 'nlp/f/topic/semiconductors'),
    dataset('Urban planning', 'nlp/f/topic/urban-planning'),
  ]
  // Ids follow the order of the list, counted from 1: Climate is "1" and Shipping "2". Inserting a
  // dataset anywhere but at the end shifts the ids after it.
  return new Map(datasets.map((fields, place) => [`${place + 1}`, { id: `${place + 1}`, ...fields }]))
}
