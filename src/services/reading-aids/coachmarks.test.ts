import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'

const onActiveCoachmarkChanged = vi.fn()

beforeEach(() => {
  onActiveCoachmarkChanged.mockClear()
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

async function start(member: Parameters<typeof startServices>[0] = 'admin') {
  const cloud = await startServices(member, ['coachmarks'])
  const coachmarks = corvane.service('coachmarks')
  coachmarks.registerObserver({ onActiveCoachmarkChanged })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  /** The target whose coachmark may be shown once all timers have run. */
  const askActive = () => {
    vi.advanceTimersByTime(100)
    return onActiveCoachmarkChanged.mock.lastCall?.[0]
  }
  return { askActive, cloud, coachmarks, preferences: corvane.service('preferences') }
}

const steps = ['source-type-filter', 'mention-type-filter', 'exclude-keywords', 'exclude-sources'].map(
  (name) => `brand-mentions-${name}`,
)

test('one shows at a time, until it is dismissed or its target goes', async () => {
  const { askActive, coachmarks } = await start()
  coachmarks.registerCoachmark('add-highlight', 'text')
  coachmarks.registerCoachmark('article-ai-actions', 'header')
  expect(askActive()).toBe('header')
  expect(onActiveCoachmarkChanged).toHaveBeenCalledOnce()

  coachmarks.dismissCoachmark('article-ai-actions')
  expect(askActive()).toBe('text')
  coachmarks.unregisterCoachmark('add-highlight', 'older text')
  expect(coachmarks.isActive('add-highlight')).toBe(true)
  coachmarks.unregisterCoachmark('add-highlight', 'text')
  expect(askActive()).toBeUndefined()
})

test('who switches them off sees none, and who signs up sees none in the first week', async () => {
  const { askActive, coachmarks, preferences } = await start()
  coachmarks.registerCoachmark('add-highlight', 'text')
  expect(askActive()).toBe('text')
  preferences.setPreference('greenDotsTutorial', 'off')
  expect(onActiveCoachmarkChanged).toHaveBeenLastCalledWith(null)
  expect(askActive()).toBeNull()
  preferences.setPreference('greenDotsTutorial', 'on')
  expect(askActive()).toBe('text')

  vi.useRealTimers()
  const newcomer = await start('newcomer')
  newcomer.coachmarks.registerCoachmark('add-highlight', 'text')
  expect(newcomer.askActive()).toBeUndefined()
})

test('the next one to sign in sees them too', async () => {
  vi.spyOn(console, 'log').mockReturnValueOnce()
  const { askActive, coachmarks } = await start()
  coachmarks.registerCoachmark('add-highlight', 'text')
  expect(askActive()).toBe('text')
  onActiveCoachmarkChanged.mockClear()
  vi.useRealTimers()
  await corvane.askSyncIdentity()
  await expect.poll(() => onActiveCoachmarkChanged.mock.lastCall).toEqual(['text'])
})

test('the steps of a tour keep their numbers while they are taken, and all begins anew after a reset', async () => {
  const { cloud, coachmarks, preferences } = await start()
  const numbers = () => steps.map((id) => coachmarks.getConfig(id)?.step)
  expect(numbers()).toEqual([1, 2, 3, 4])
  for (const id of steps.slice(0, 3)) coachmarks.dismissCoachmark(id)
  expect(numbers()).toEqual([1, 2, 3, 4])
  preferences.fire('onPreferencesReady')
  expect(numbers()).toEqual([undefined, undefined, undefined, undefined])

  coachmarks.dismissSequence('brand-mentions-agent')
  expect(steps.every((id) => coachmarks.isDismissed(id))).toBe(true)
  const onCoachmarksReset = vi.fn()
  coachmarks.registerObserver({ onCoachmarksReset })
  coachmarks.reset()
  expect(onCoachmarksReset).toHaveBeenCalledOnce()
  expect(numbers()).toEqual([1, 2, 3, 4])
  await preferences.askFlush()
  expect(await cloud.ask('/v3/preferences')).not.toHaveProperty(['dots.dismissed'])
})
