/**
 * Monday has index 0 here, whereas `Date.getDay()` gives 0 for Sunday.
 */
export const Weekdays = [
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
  'Sunday',
] as const
