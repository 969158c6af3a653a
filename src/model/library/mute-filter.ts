import { readLabel, readRecordOf, readText } from '../field-readers'

/** What a mute filter hides: an entity or topic by its id, or a keyword. */
export interface MuteTerm {
  id?: string
  text?: string
  label?: string
  type?: string
}

export const readMuteTerm = readRecordOf<MuteTerm>({
  id: readText,
  text: readText,
  label: readLabel,
  type: readText,
})

/** A rule that hides articles from a folder, as the cloud sends it. It has no id there. */
export interface MuteFilterJson {
  /** The folder that it applies to. */
  streamId: string
  term: MuteTerm
  /** Whether an article must be about the term, or may just mention it. */
  salience?: 'about' | 'mention'
  active?: boolean
  /** Missing when it lasts for ever. */
  duration?: 'day' | 'week' | 'month'
  created?: number
  createdBy?: string
  numEntries?: number
}

/** A mute filter, completed by `normalizeMuteFilters`. */
export interface MuteFilter extends MuteFilterJson {
  /** Made of the stream and the term: see `formatMuteFilterId`. */
  id: string
  label: string
  streamLabel: string
  numEntries: number
}

/** How long a mute filter lasts, by the value that it keeps; without one it lasts for ever. */
export const muteFilterDurations = {
  forever: { label: 'All time', value: undefined },
  month: { label: 'One month', value: 'month' },
  week: { label: 'One week', value: 'week' },
  day: { label: 'One day', value: 'day' },
} as const

export const muteFilterDurationList = Object.values(muteFilterDurations)

/** The server gives mute filters no id: it is made of the stream, "id" or "text", and the term. */
export function formatMuteFilterId({ streamId, term }: { streamId: string; term: MuteTerm }): string {
  const [kind, value] = term.id ? ['id', term.id] : ['text', term.text ?? '']
  return `${encodeURIComponent(streamId)} ${kind} ${value}`
}

/** Throws for a stream id that is not percent-encoded. */
export function parseMuteFilterId(id: string): { streamId: string; term: MuteTerm } {
  const [streamId = '', kind, ...words] = id.split(' ')
  const value = words.join(' ')
  return { streamId: decodeURIComponent(streamId), term: kind === 'id' ? { id: value } : { text: value } }
}

export function getTermLabel(term: MuteTerm | null | undefined): string | undefined {
  return term?.text || term?.label
}
