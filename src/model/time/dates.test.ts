/*
 * Pins the clock to ten minutes past midnight, local time, and checks the texts for ages, days and
 * durations just below and at their limits. The early hour sets calendar days apart from spans of
 * 24 hours. Real timers return after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { formatAge, formatDateTime, formatFullDate, formatRelativeDay, isWithinLastMonth } from './dates'
import { Durations, formatDuration } from './durations'

const { minute, hour, day } = Durations
const now = new Date(2024, 2, 5, 0, 10)

beforeEach(() => {
  vi.useFakeTimers({ now })
})
afterEach(() => {
  vi.useRealTimers()
})

// A negative age is a date in the future. 90,000 ms are 1.5 minutes, still below the limit of two;
// 400 days hold 13 whole months of 30 days.
test.each([
  [-hour, 'now', 'now'],
  [90_000, 'now', 'now'],
  [2 * minute, '2min', '2 minutes ago'],
  [61 * minute, '1h', '1 hour ago'],
  [day - minute, '23h', '23 hours ago'],
  [day, '1d', '1 day ago'],
  [59 * day, '59d', '59 days ago'],
  [60 * day, '2mo', '2 months ago'],
  [400 * day, '13mo', '13 months ago'],
])('%i ms ago is %s, %s', (age, short, long) => {
  const date = now.getTime() - age
  expect(formatAge(date)).toBe(short)
  expect(formatAge(new Date(date), { longLabels: true, includeAgo: true })).toBe(long)
})

test('an impossible date has no age and no text', () => {
  expect([formatAge(null), formatAge(Number.NaN)]).toEqual([undefined, undefined])
  expect(formatDateTime(Number.POSITIVE_INFINITY)).toBe('')
})

test('days follow the calendar', () => {
  expect(formatRelativeDay(now)).toBe('Today')
  // Twenty minutes ago, yet on the day before.
  expect(formatRelativeDay(new Date(2024, 2, 4, 23, 50))).toBe('Yesterday')
  expect(formatRelativeDay(new Date(2024, 2, 3, 23, 50))).toBe('Mar 3, 2024')
  // The limit of 31 days is itself outside.
  expect(isWithinLastMonth(now.getTime() - 30 * day - 23 * hour)).toBe(true)
  expect(isWithinLastMonth(now.getTime() - 31 * day)).toBe(false)
})

test('full dates count the hours from 1 to 24', () => {
  // The end of the pattern stays open because the offset depends on the machine's time zone.
  expect(formatFullDate(now)).toMatch(/^Tue, 05 Mar 2024 24:10:00 GMT/)
  expect(formatDateTime(now)).toBe('Mar 5, 2024 at 12:10 AM')
})

// Durations round where ages are cut: 1439 / 60 is 23.98, so 24 hours.
test.each([
  [0, '1 minute'],
  [89 * minute, '1 hour'],
  [90 * minute, '2 hours'],
  [1439 * minute, '24 hours'],
  [40 * day, '1 month'],
  [400 * day, 'More than a year'],
])('%i ms last %s', (duration, text) => {
  expect(formatDuration(duration)).toBe(text)
})
