/** The time choices of searches, filters and insight pages. */
export const DateRanges = {
  today: 'Last24Hours',
  week: 'Last7Days',
  month: 'Last30Days',
  quarterYear: 'Last3Months',
  halfYear: 'Last6Months',
  year: 'LastYear',
  forever: 'Forever',
  custom: 'Custom',
} as const

export type DateRange = (typeof DateRanges)[keyof typeof DateRanges]
