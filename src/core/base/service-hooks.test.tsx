import { expect, test, vi } from 'vitest'
import { renderHook } from 'vitest-browser-react'
import { Observable } from './observable'
import { useAccountFeatures, usePreference, useServiceObserver, useShortcut } from './service-hooks'

const values: Record<string, unknown> = {}
const services = {
  feeds: new Observable(),
  reader: new Observable(),
  preferences: Object.assign(new Observable(), {
    getPreference: (name: string) => values[name],
    setPreference: vi.fn(),
  }),
  shortcuts: { claim: vi.fn(), unclaim: vi.fn() },
}
const container = Object.assign(new Observable(), {
  features: {},
  service: (name: keyof typeof services) => services[name],
  getAccountFeatures: () => container.features,
})

Object.assign(globalThis, { corvane: container })

test('an observer moves with the service that the view names, and leaves with the view', async () => {
  const observer = { onChanged: vi.fn() }
  const { rerender, unmount } = await renderHook((name: 'feeds' | 'reader' = 'feeds') =>
    useServiceObserver(name, observer),
  )
  await rerender('reader')
  services.feeds.fire('onChanged', 'feeds')
  services.reader.fire('onChanged', 'reader')
  await unmount()
  services.reader.fire('onChanged', 'gone')
  expect(observer.onChanged.mock.calls).toEqual([['reader']])
})

test('account features follow the identity', async () => {
  const { result, act } = await renderHook(() => useAccountFeatures())
  const features = { isMarketIntelAccount: true, isThreatIntelAccount: false }
  await act(() => {
    container.features = features
    container.fire('onContextChanged')
  })
  expect(result.current).toBe(features)
})

test('a preference changes when the service says so', async () => {
  values['theme.mobile'] = 'white'
  const { result, act } = await renderHook(() => usePreference('theme.mobile'))
  await act(() => result.current[1]('black'))
  expect(services.preferences.setPreference).toHaveBeenCalledWith('theme.mobile', 'black')
  expect(result.current[0]).toBe('white')

  await act(() => {
    values['theme.mobile'] = 'black'
    services.preferences.fire('onPreferenceChanged', 'theme.mobile', 'black')
  })
  expect(result.current[0]).toBe('black')
})

test('a shortcut is claimed once, however often the view is drawn, and calls the latest handler', async () => {
  const { claim, unclaim } = services.shortcuts
  const calls: string[] = []
  let text = 'first'
  let isOff = false
  const { rerender, unmount } = await renderHook(() => {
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
  await unmount()
  expect(claim).toHaveBeenCalledTimes(1)
  expect(unclaim).toHaveBeenCalledExactlyOnceWith(claimant, 'j')
})
