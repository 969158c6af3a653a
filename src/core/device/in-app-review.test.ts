/*
 * Drives the review prompt through a table of account ages and stored details, with the clock
 * frozen at a fixed day. Each row builds a real profile and a small preference store that the
 * service reads and writes. The prompt is requested twice per row, then all timers run, and the
 * store must have been asked once or not at all.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { clientVersion } from '../base/client'
import { fakeServices } from '../base/fake-services.testing'
import { Profile } from '../base/profile'
import { InAppReviewService } from './in-app-review'

const DAY = 24 * 60 * 60 * 1000
const now = Date.parse('2030-05-01')
const requestReview = vi.fn(async () => {})

beforeEach(() => {
  vi.useFakeTimers({ now })
  requestReview.mockClear()
  globalThis.standIns = { InAppReview: { requestReview } }
})

afterEach(() => {
  vi.useRealTimers()
})

/**
 * Ages count back from the frozen clock, so a row's number of days is exact.
 */
const shown = (daysAgo: number, version: string) =>
  JSON.stringify({ lastShownTime: now - daysAgo * DAY, lastVersionPromptedForReview: version })

// The 300-day row is long past four months and still refused, because its version is the current
// one. The rows with 121 and 100 days differ only in the time passed.
test.each([
  { why: 'a new account', accountAge: 6, details: '{}', isAsked: false },
  { why: 'never asked', accountAge: 8, details: '{}', isAsked: true },
  { why: 'unreadable details', accountAge: 8, details: '{"lastSh', isAsked: true },
  { why: 'asked in this version', accountAge: 900, details: shown(300, clientVersion), isAsked: false },
  { why: 'an update after 121 days', accountAge: 900, details: shown(121, '1.0'), isAsked: true },
  { why: 'an update after 100 days', accountAge: 900, details: shown(100, '1.0'), isAsked: false },
  { why: 'switched off', accountAge: 900, details: '{}', showInAppReviewPref: 'no', isAsked: false },
])('$why: asks for a review: $isAsked', async ({ accountAge, details, showInAppReviewPref, isAsked }) => {
  const stored: Record<string, unknown> = { inAppReviewDetailsPref: details, showInAppReviewPref }
  const profile = new Profile()
  profile.loadProfile({ id: 'me', userId: 'me', created: now - accountAge * DAY })
  const preferences = {
    getPreference: (name: string) => stored[name],
    setPreference(name: string, value: unknown) {
      stored[name] = value
    },
  }
  fakeServices({ profile, preferences })

  const inAppReview = new InAppReviewService()
  // The first call stores its details before its delayed request runs, so the second call already
  // finds them and stops.
  inAppReview.showInAppReview()
  inAppReview.showInAppReview()
  await vi.runAllTimersAsync()
  expect(requestReview).toHaveBeenCalledTimes(isAsked ? 1 : 0)
})
