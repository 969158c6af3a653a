/*
 * Lets signed-in people list and create topic datasets, and label articles as examples of them.
 * The datasets are kept in the world's map and shared by everybody in it. Both routes that take
 * examples end in label, which checks the input and then writes to the dataset's own map of
 * labels. The last route reads those maps the other way round, from an article to its datasets.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { CurationLabel } from '../../../src/model/ai/curation-label.ts'
import { type Fields, readRecord, readRecords } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import type { World } from '../world.ts'
import type { TopicDataset } from './topic-dataset-seeds.ts'

const base = '/v3/ml-topics-datasets'

/** What those who teach the AI do with its topics. In the real world this is a host of its own. */
export const topicDatasets = new Hono<CloudEnv>()
  .get(`${base}/datasets`, (context) => {
    signedIn(context)
    const withStats = context.req.query('withStats') === 'true'
    const datasets = [...context.var.world.topicDatasets.values()]
    return context.json(datasets.map((dataset) => describe(dataset, withStats)))
  })
  .post(`${base}/datasets`, async (context) => {
    signedIn(context)
    const { name, resourceIds } = await readRecord(context)
    if (typeof name !== 'string' || name === '') throw new HTTPException(400, { message: 'name is required' })
    // Anything but an array counts as no resources, and the members of an array are turned into
    // strings so that they compare equal to resource ids later.
    const ids = Array.isArray(resourceIds) ? resourceIds.map(String) : []
    return context.json(describe(add(context.var.world, name, ids)))
  })
  .post(`${base}/datasets/:id/examples`, async (context) => {
    signedIn(context)
    const id = context.req.param('id')
    const dataset = context.var.world.topicDatasets.get(id)
    if (!dataset) throw new HTTPException(404, { message: `no such dataset: ${id}` })
    // Examples are applied in turn, and the first one that label refuses ends the request; those
    // before it stay applied.
    for (const example of await readRecords(context)) label(context.var.world, dataset, example)
    return context.json({})
  })
  /** Into the dataset about this thing, which is made where there is none. */
  .post(`${base}/datasets/resource/example`, async (context) => {
    signedIn(context)
    const { world } = context.var
    const example = await readRecord(context)
    const resourceId = String(example.resourceId)
    // Where several datasets hold the resource, the one added to the world first gets the example.
    const known = [...world.topicDatasets.values()].find(({ resourceIds }) =>
      resourceIds.includes(resourceId),
    )
    // Used only when a dataset has to be made; a known one keeps its name.
    const name = String(example.resourceLabel ?? resourceId)
    label(world, known ?? add(world, name, [resourceId]), example)
    return context.json({})
  })
  /** What an article is an example of. */
  .get(`${base}/examples`, (context) => {
    signedIn(context)
    const entryId = context.req.query('entryId') ?? ''
    // Datasets in which the article has no label are left out.
    const examples = [...context.var.world.topicDatasets.values()].flatMap(({ id, resourceIds, labels }) => {
      const label = labels.get(entryId)
      return label ? [{ datasetId: id, entryId, label, resourceIds }] : []
    })
    return context.json(examples)
  })

function describe({ id, name, resourceIds, labels }: TopicDataset, withStats = false) {
  // Spreading false adds nothing, so numExamples appears only when statistics were asked for.
  return { id, name, resourceIds, ...(withStats && { numExamples: labels.size }) }
}

function add({ topicDatasets }: World, name: string, resourceIds: string[]): TopicDataset {
  const dataset = { id: randomUUID(), name, resourceIds, labels: new Map() }
  topicDatasets.set(dataset.id, dataset)
  return dataset
}

/**
 * Both checks come before the write, so a refused example leaves the labels as they were. A new
 * label for the same article replaces the old one.
 */
function label({ entries }: World, { labels }: TopicDataset, { entryId, label }: Fields) {
  const known = Object.values(CurationLabel).find((one) => one === label)
  if (!known) throw new HTTPException(400, { message: `no such label: ${label}` })
  const id = String(entryId)
  if (!entries.has(id)) throw new HTTPException(404, { message: `no such article: ${id}` })
  // Unlabeled is stored as the absence of a label, which keeps such articles out of numExamples
  // and out of the examples route.
  if (known === CurationLabel.unlabeled) labels.delete(id)
  else labels.set(id, known)
}
