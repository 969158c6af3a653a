/*
 * Mounts hooks against fake services, fires events on these, and checks what a hook returns or
 * calls afterwards. The tests share `values`, `features` and the services. A change to the first
 * two reaches a mounted hook only when an event is fired, as with a real service. Events that
 * should draw a view again are fired inside `act`, so that React has finished before the next
 * check.
 */
import { expect, test, vi } from 'vitest'
import { renderHook } from 'vitest-browser-react'
import { fakeServices } from './fake-services.testing'
import {
  useAccountFeatures,
  useAnswer,
  useAsked,
  usePreference,
  useServiceObserver,
  useServiceValue,
  useShortcut,
} from './service-hooks'

const values: Record<string, unknown> = {}
/**
 * Has to stay the same object until the event: `useSyncExternalStore` compares by identity, so a
 * new object at each call would make it render without end, and a field changed in place would not
 * be noticed.
 */
let features = { isMarketIntelAccount: false, isThreatIntelAccount: false }
const services = fakeServices(
  {
    personalcollections: {},
    enterprisecollections: {},
    preferences: { getPreference: (name: string) => values[name], setPreference: vi.fn() },
    shortcuts: { claim: vi.fn(), unclaim: vi.fn() },
    toast: { showError: vi.fn() },
  },
  { getAccountFeatures: () => features },
)

test('an observer moves with the service that the view names, and leaves with the view', async () => {
  const observer = { onFeedChanged: vi.fn() }
  const { rerender, unmount } = await renderHook(
    (name: 'personalcollections' | 'enterprisecollections' = 'personalcollections') =>
      useServiceObserver(name, observer),
  )
  // The new name gives the hook another subject, so it unregisters from the first service.
  // 'personal' and, after unmounting, 'gone' therefore reach nobody.
  await rerender('enterprisecollections')
  services.personalcollections.fire('onFeedChanged', 'personal')
  services.enterprisecollections.fire('onFeedChanged', 'team')
  await unmount()
  services.enterprisecollections.fire('onFeedChanged', 'gone')
  expect(observer.onFeedChanged.mock.calls).toEqual([['team']])
})

test('account features follow the identity', async () => {
  const { result, act } = await renderHook(() => useAccountFeatures())
  await act(() => {
    features = { isMarketIntelAccount: true, isThreatIntelAccount: false }
    corvane.fire('onContextChanged')
  })
  expect(result.current).toBe(features)
})

test('a preference changes when the service says so', async () => {
  values['theme.mobile'] = 'white'
  const { result, act } = await renderHook(() => usePreference('theme.mobile'))
  // The fake setter stores nothing, so the hook goes on returning 'white' until the value has
  // changed and the event is fired.
  await act(() => result.current[1]('black'))
  expect(services.preferences.setPreference).toHaveBeenCalledWith('theme.mobile', 'black')
  expect(result.current[0]).toBe('white')

  await act(() => {
    values['theme.mobile'] = 'black'
    services.preferences.fire('onPreferenceChanged', 'theme.mobile', 'black')
  })
  expect(result.current[0]).toBe('black')
})

test('a value in a service is read again on its event, also when it has changed in place', async () => {
  const folder = { feeds: 1 }
  values.folder = folder
  // Counts renders, because the result can't prove one: `result.current` is the same record as
  // `folder`, and shows 2 feeds even without a render.
  let draws = 0
  const { result, act } = await renderHook(() => {
    draws += 1
    return useServiceValue(
      'preferences',
      'onPreferenceChanged',
      (preferences) => preferences.getPreference('folder') as unknown as { feeds: number } | string,
    )
  })
  const announce = () => act(() => services.preferences.fire('onPreferenceChanged', 'folder', ''))
  folder.feeds = 2
  await announce()
  expect([draws, result.current]).toEqual([2, { feeds: 2 }])
  values.folder = 'none'
  await announce()
  // Nothing has changed at this second event. A string is compared by value, so `draws` stays 3; a
  // record would have been drawn again.
  await announce()
  expect([draws, result.current]).toEqual([3, 'none'])
})

test('an answer is asked for again on its occasions; what was overtaken or is about something else is dropped', async () => {
  // One resolver for each question, in the order of asking, so that they can be answered out of
  // order: 0 is asked on mounting, 1 by the event, 2 by `askAgain` and 3 for 'b'.
  const answers: ((answer: string) => void)[] = []
  const ask = (about: string) =>
    new Promise<string>((resolve) => answers.push((text) => resolve(about + text)))
  const { result, act, rerender } = await renderHook((about: string = 'a') =>
    useAsked(() => ask(about), { personalcollections: ['onCollectionsChanged'] }, about),
  )
  await act(() => services.personalcollections.fire('onCollectionsChanged'))
  await act(() => answers[1]?.('2'))
  // Question 0 was overtaken when 1 was asked, so 'a1' is dropped although it arrives last.
  await act(() => answers[0]?.('1'))
  expect(result.current).toMatchObject({ answer: 'a2', isAsking: false })

  await act(() => result.current.askAgain())
  expect(result.current).toMatchObject({ answer: 'a2', isAsking: true })
  await rerender('b')
  expect(result.current.answer).toBeUndefined()
  await act(() => answers[2]?.('3'))
  expect(result.current.answer).toBeUndefined()
  await act(() => answers[3]?.('4'))
  expect(result.current).toMatchObject({ answer: 'b4', isAsking: false })
})

test('a failure is told once, and leaves the last answer', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const ask = vi.fn(async () => 'folders')
  const { result, act } = await renderHook(() =>
    useAnswer(ask, { personalcollections: ['onCollectionsChanged'] }, ''),
  )
  await expect.poll(() => result.current).toBe('folders')
  const failure = new Error('no connection')
  ask.mockRejectedValue(failure)
  await act(() => services.personalcollections.fire('onCollectionsChanged'))
  await expect.poll(() => services.toast.showError.mock.calls).toEqual([[failure]])
  expect(result.current).toBe('folders')
})

test('a shortcut is claimed once, however often the view is drawn, and calls the latest handler', async () => {
  const { claim, unclaim } = services.shortcuts
  const calls: string[] = []
  let text = 'first'
  let isOff = false
  const { rerender, unmount } = await renderHook(() => {
    // Copied at each render, so that a handler shows which render it comes from. If it read `text`
    // itself, even the first handler would give 'second'.
    const drawn = text
    useShortcut('j', () => calls.push(drawn), isOff)
  })
  text = 'second'
  await rerender()
  expect(claim).toHaveBeenCalledTimes(1)
  const [claimant] = claim.mock.calls[0] ?? []
  claimant.onShortcutKey('j')
  expect(calls).toEqual(['second'])

  isOff = true
  await rerender()
  // Disabling has already released the key and claimed nothing new, so unmounting must not release
  // it again.
  await unmount()
  expect(claim).toHaveBeenCalledTimes(1)
  expect(unclaim).toHaveBeenCalledExactlyOnceWith(claimant, 'j')
})
