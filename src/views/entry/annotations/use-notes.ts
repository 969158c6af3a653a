import { useAsked } from '../../../core/base/service-hooks'

/** What the team has noted on an article. */
export function useNotes(entryId: string) {
  const reader = corvane.service('reader')
  const { answer } = useAsked(
    () => reader.askLookupEntry(entryId),
    { reader: ['onEntryAnnotationsChanged'] },
    entryId,
  )
  // Most are known already: they come with the first frame, or the article below would move.
  const entry = answer ?? reader.lookupEntry(entryId)
  return entry?.listAnnotations().filter(({ highlight }) => !highlight) ?? []
}
