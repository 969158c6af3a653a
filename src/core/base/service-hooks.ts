import { useCallback, useEffect, useEffectEvent, useMemo, useReducer, useSyncExternalStore } from 'react'
import type { ServiceName } from '../../corvane'
import type { Observer } from './observable'
import type { AccountFeatures } from './service-container'

/** Keeps the observer registered while the view is on screen. Give the same object at each render. */
export function useServiceObserver(name: ServiceName, observer: Observer) {
  useEffect(() => {
    const service = corvane.service(name)
    service.registerObserver(observer)
    return () => service.unregisterObserver(observer)
  }, [name, observer])
}

/**
 * What `read` finds in a service, read again on the service's event. The view is drawn again only for another
 * value, so `read` may not make a new record each time.
 */
export function useServiceValue<Name extends ServiceName, Value>(
  name: Name,
  event: string,
  read: (service: ReturnType<typeof corvane.service<Name>>) => Value,
): Value {
  const subscribe = useCallback(
    (onChange: () => void) => {
      const service = corvane.service(name)
      const observer = { [event]: onChange }
      service.registerObserver(observer)
      return () => service.unregisterObserver(observer)
    },
    [name, event],
  )
  return useSyncExternalStore(subscribe, () => read(corvane.service(name)))
}

export function useAccountFeatures(): AccountFeatures {
  return useSyncExternalStore(observeContext, () => corvane.getAccountFeatures())
}

function observeContext(onContextChanged: () => void) {
  // A second start of the app replaces the container before the old views are gone.
  const container = corvane
  const observer = { onContextChanged }
  container.registerObserver(observer)
  return () => container.unregisterObserver(observer)
}

/** Claims the key as long as the view is on screen; who claimed it last has it. */
export function useShortcut(key: string, handler: () => void, disabled = false) {
  const onShortcutKey = useEffectEvent(() => handler())
  useEffect(() => {
    if (disabled) return
    const claimant = { onShortcutKey: () => onShortcutKey() }
    const shortcuts = corvane.service('shortcuts')
    shortcuts.claim(claimant, key)
    return () => shortcuts.unclaim(claimant, key)
  }, [key, disabled])
}

/** The value and its setter, like `useState`; the new value comes back through the service. */
export function usePreference<Name extends string>(name: Name) {
  const [, readAgain] = useReducer((count: number) => count + 1, 0)
  const observer = useMemo(
    () => ({
      onPreferencesReady: readAgain,
      onPreferenceChanged(changed: string) {
        if (changed === name) readAgain()
      },
    }),
    [name],
  )
  useServiceObserver('preferences', observer)

  const preferences = corvane.service('preferences')
  const value = preferences.getPreference(name)
  const setValue = (changed: typeof value) => preferences.setPreference(name, changed)
  return [value, setValue] as const
}
