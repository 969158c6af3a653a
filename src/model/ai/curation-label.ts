/** What an article is to a topic whose model is being taught. */
export const CurationLabel = {
  positive: 'POSITIVE',
  negative: 'NEGATIVE',
  review: 'TO_REVIEW',
  unlabeled: 'UNLABELED',
} as const
export type CurationLabel = (typeof CurationLabel)[keyof typeof CurationLabel]
