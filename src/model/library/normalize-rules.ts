/*
 * Completes three kinds of rules in place: priorities, filters and mute filters. Each needs the
 * label of the folder it applies to, so the index of labels is fetched once per call and then read
 * for every rule in the list. Ids that the index does not know get a fixed replacement label. Only
 * priorities are sorted; the other two keep the order they came in.
 */
import { readLabel } from '../field-readers'
import {
  classifyStreamId,
  getAllCategoryId,
  getEnterpriseAllCategoryId,
  streamIdToUri,
} from '../stream/stream-id'
import type { Filter, FilterJson } from './filter'
import { formatMuteFilterId, type MuteFilter, type MuteFilterJson } from './mute-filter'
import type { Priority, PriorityJson } from './priority'
import { compareLabels } from './sorting'

// All of these functions change the given records in place.

interface PriorityOptions {
  /** Leaves out `streamLabel`, so that the folders need not be loaded. */
  skipStreamLabel?: boolean
}

/** Sorts the given list by label. */
export async function normalizePriorities(
  priorities: PriorityJson[],
  options?: PriorityOptions,
): Promise<Priority[]>
export async function normalizePriorities(
  priorities: PriorityJson[] | null | undefined,
  options?: PriorityOptions,
): Promise<Priority[] | undefined>
export async function normalizePriorities(
  priorities: PriorityJson[] | null | undefined,
  { skipStreamLabel = false }: PriorityOptions = {},
) {
  if (!priorities) return undefined
  // Without the index, `completePriority` leaves out both `streamLabel` and `streamLabels`.
  const labels = skipStreamLabel ? undefined : await askStreamLabels()
  const completed = priorities.map((priority) => Object.assign(priority, completePriority(priority, labels)))
  // The sorted records are written back over the indexes of the given array, so the caller gets
  // the same array in its new order. `completed` is a separate array, so sorting it does not
  // disturb the one being overwritten.
  return Object.assign(
    priorities,
    completed.sort((a, b) => compareLabels(a.label, b.label)),
  )
}

function completePriority(priority: PriorityJson, labels?: StreamLabels) {
  const layers = priority.layers ?? []
  const streamIds = priority.streamIds ?? []
  // Only the first folder decides the label and `isGlobal`. An empty list gives an empty id, and
  // the length check below then keeps `isGlobal` false.
  const [streamId = ''] = streamIds
  const streamLabel = labels && getStreamLabel(labels, streamId)
  return {
    label: priority.label || 'unnamed',
    layers,
    streamIds,
    isGlobal: streamIds.length > 0 && [getAllCategoryId(), getEnterpriseAllCategoryId()].includes(streamId),
    numEntriesMatching: priority.numEntriesMatching ?? 0,
    uri: streamIdToUri(priority.id) ?? '',
    ...(streamLabel && { streamLabel, streamLabels: [streamLabel] }),
  }
}

export async function normalizeFilters(filters: FilterJson[]): Promise<Filter[]>
export async function normalizeFilters(
  filters: FilterJson[] | null | undefined,
): Promise<Filter[] | undefined>
export async function normalizeFilters(filters: FilterJson[] | null | undefined) {
  if (!filters) return undefined
  const labels = await askStreamLabels()
  return filters.map((filter) => {
    const { isEnterprise } = classifyStreamId(filter.id)
    // A filter that names no folder covers everything on its own side:
    // `enterprise/halyard/filter/1` takes the label of all team folders, `user/ada/filter/1` that
    // of all personal ones.
    const everything = isEnterprise ? getEnterpriseAllCategoryId() : getAllCategoryId()
    return Object.assign(filter, {
      label: filter.label || filter.searchQuery || 'unnamed',
      streamLabel: getStreamLabel(labels, filter.streamIds?.[0] ?? everything),
      numEntries: filter.numEntries ?? 0,
    })
  })
}

export async function normalizeMuteFilters(filters: MuteFilterJson[]): Promise<MuteFilter[]> {
  const labels = await askStreamLabels()
  // The id is derived from the filter itself and replaces any earlier one. An empty term label
  // falls through to the text, and a term with neither is called `unnamed`.
  return filters.map((filter) =>
    Object.assign(filter, {
      id: formatMuteFilterId(filter),
      label: readLabel(filter.term.label || filter.term.text) || 'unnamed',
      streamLabel: getStreamLabel(labels, filter.streamId),
      numEntries: filter.numEntries ?? 0,
    }),
  )
}

/** Replaces the label of a folder that no longer exists. */
export const deletedFolderLabel = '[deleted folder]'

type StreamLabels = Record<string, string>

function askStreamLabels(): Promise<StreamLabels> {
  return corvane.service('collections').askLabelsIndex()
}

function getStreamLabel(labels: StreamLabels, streamId = ''): string {
  // `??` replaces only a missing label, so a folder whose label is empty keeps it.
  return labels[streamId] ?? deletedFolderLabel
}
