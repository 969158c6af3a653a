/** What a mute filter hides: an entity or topic by its id, or a keyword. */
export interface MuteTerm {
  id?: string
  text?: string
  label?: string
  type?: string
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
