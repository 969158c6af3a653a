/** How people label an article to train the AI model of a topic. */
export const CurationLabel = {
  positive: 'POSITIVE',
  negative: 'NEGATIVE',
  review: 'TO_REVIEW',
  unlabeled: 'UNLABELED',
} as const
export type CurationLabel = (typeof CurationLabel)[keyof typeof CurationLabel]
