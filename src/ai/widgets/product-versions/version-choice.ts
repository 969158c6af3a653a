import type { ProductVersions } from '../../../model/ai/layer'

/** How a product is compared with a single version, in the order in which a button cycles through the comparisons. */
const comparisons = ['gte', 'lt', 'eq'] as const
export type VersionComparison = (typeof comparisons)[number]

interface AllVersions {
  mode: 'all'
}
interface VersionRange {
  mode: 'range'
  from: string
  /** The first version after the range. */
  to: string
}
interface SingleVersion {
  mode: 'single'
  kind: VersionComparison
  value: string
}

/** What the user has entered so far. Any of the texts may be empty. */
export type VersionChoice = AllVersions | VersionRange | SingleVersion
export type ProductVersionMode = VersionChoice['mode']

export function readVersions({
  allVersions,
  exactVersion,
  versionRange,
}: ProductVersions = {}): VersionChoice {
  if (allVersions) return { mode: 'all' }
  if (exactVersion) return { mode: 'single', kind: 'eq', value: exactVersion }
  if (!versionRange) return { mode: 'all' }
  const { gte = '', lt = '' } = versionRange
  if (Boolean(gte) === Boolean(lt)) return { mode: 'range', from: gte, to: lt }
  return { mode: 'single', kind: gte ? 'gte' : 'lt', value: gte || lt }
}

/** Switches the mode, and keeps the versions that the new mode has a field for. */
export function changeMode(choice: VersionChoice, mode: ProductVersionMode): VersionChoice {
  if (mode === choice.mode) return choice
  if (mode === 'all') return { mode }
  const { from, to } = toRange(choice)
  if (mode === 'range') return { mode, from, to }
  if (from) return { mode, kind: 'gte', value: from }
  return { mode, kind: to ? 'lt' : 'eq', value: to }
}

function toRange(choice: VersionChoice) {
  if (choice.mode === 'range') return choice
  if (choice.mode === 'all') return { from: '', to: '' }
  return choice.kind === 'lt' ? { from: '', to: choice.value } : { from: choice.value, to: '' }
}

export function nextComparison(kind: VersionComparison): VersionComparison {
  return comparisons[(comparisons.indexOf(kind) + 1) % comparisons.length] ?? 'gte'
}

/** Returns nothing while a version that the choice needs is missing. */
export function toVersions(choice: VersionChoice): ProductVersions | undefined {
  if (choice.mode === 'all') return { allVersions: true }
  if (choice.mode === 'single' && choice.kind === 'eq') {
    return choice.value ? { exactVersion: choice.value } : undefined
  }
  const { from, to } = toRange(choice)
  if (!from && !to) return undefined
  return { versionRange: { ...(from && { gte: from }), ...(to && { lt: to }) } }
}
