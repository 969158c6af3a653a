import { format, isToday, isValid, isYesterday } from 'date-fns'
import { countUnits, Durations } from './durations'

/** A date, or milliseconds since the epoch. */
type Time = Date | number

/**
 * The age of something: "5min", "3h", "45d", "4mo", or with long labels "5 minutes", "1 hour". Returns "now" for less
 * than two minutes, and nothing when the date is not valid.
 */
export function formatAge(
  date: Time | null | undefined,
  { longLabels = false, includeAgo = false } = {},
): string | undefined {
  if (date === null || date === undefined || !isValid(date)) return undefined
  const age = Date.now() - Number(date)
  if (age < 2 * Durations.minute) return 'now'

  const { unit, short } = getAgeUnit(age)
  const count = Math.floor(age / Durations[unit])
  const label = longLabels ? countUnits(count, unit) : `${count}${short}`
  return includeAgo ? `${label} ago` : label
}

function getAgeUnit(age: number) {
  if (age < Durations.hour) return { unit: 'minute', short: 'min' } as const
  if (age < Durations.day) return { unit: 'hour', short: 'h' } as const
  if (age < 2 * Durations.month) return { unit: 'day', short: 'd' } as const
  return { unit: 'month', short: 'mo' } as const
}

/** "Today", "Yesterday" or the date. */
export function formatRelativeDay(date: Time): string {
  if (isToday(date)) return 'Today'
  return isYesterday(date) ? 'Yesterday' : formatShortDate(date)
}

/** "Mar 5, 2024" */
export const formatShortDate = (date: Time) => formatValid(date, 'MMM d, yyyy')

/** "2:07 PM" */
export const formatTime = (date: Time) => formatValid(date, 'h:mm a')

/** "Mar 5, 2024 at 2:07 PM" */
export const formatDateTime = (date: Time) => formatValid(date, "MMM d, yyyy 'at' h:mm a")

/** "Tue, 05 Mar 2024 14:07:09 GMT+1" */
export const formatFullDate = (date: Time) => formatValid(date, 'EEE, dd MMM yyyy kk:mm:ss O')

/** Feeds contain invalid dates, for which `format` would throw. */
function formatValid(date: Time, pattern: string): string {
  return isValid(date) ? format(date, pattern) : ''
}

/** Whether at most 30 whole days have passed. */
export function isWithinLastMonth(date: Time): boolean {
  return Date.now() - Number(date) < Durations.month + Durations.day
}
