/** Lengths in milliseconds; a month has 30 days. */
export const Durations = {
  minute: 60_000,
  hour: 3_600_000,
  day: 86_400_000,
  week: 604_800_000,
  month: 2_592_000_000,
} as const

const minutesIn = { hour: 60, day: 1440, month: 31 * 1440, year: 12 * 31 * 1440 }

/** "1 minute", "24 hours", "12 months": a number, a blank and a unit, up to "More than a year". */
export function formatDuration(milliseconds: number): string {
  const minutes = Math.round(milliseconds / Durations.minute)
  if (minutes < minutesIn.hour) return countUnits(Math.max(minutes, 1), 'minute')
  if (minutes < minutesIn.day) return countUnits(Math.round(minutes / minutesIn.hour), 'hour')
  if (minutes < minutesIn.month) return countUnits(Math.round(minutes / minutesIn.day), 'day')
  if (minutes < minutesIn.year) return countUnits(Math.round(minutes / minutesIn.month), 'month')
  return 'More than a year'
}

export function countUnits(count: number, unit: string): string {
  return `${count} ${unit}${count === 1 ? '' : 's'}`
}
