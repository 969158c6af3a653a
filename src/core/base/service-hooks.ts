import { useEffect, useEffectEvent, useReducer, useState, useSyncExternalStore } from 'react'
import type { Service, ServiceName } from '../../corvane'
import type { AccountFeatures } from './account'
import { type EventOf, type Occasions, observeOccasions } from './hear'
import { type EventsOf, notify, type Observable, type Observer } from './observable'

interface AskedAnswer<Answer> {
  /** The last answer about this subject. It stays while a new one is being loaded. */
  answer?: Answer
  error?: unknown
  isAsking: boolean
  askAgain: () => void
}

/** Observes the events of a service while the component is mounted. */
export function useServiceObserver<Name extends ServiceName>(
  name: Name,
  observer: Observer<EventsOf<Service<Name>>>,
) {
  useObserver(corvane.service(name), observer)
}

/** Observes the events of any observable, such as a page. The observer may be a new object at each render. */
export function useObserver<Subject extends Pick<Observable, 'registerObserver' | 'unregisterObserver'>>(
  subject: Subject,
  observer: Observer<EventsOf<Subject>>,
) {
  const tell = useEffectEvent((event: string, values: unknown[]) => notify(observer, event, values))
  useEffect(() => {
    const relay = (event: string, ...values: unknown[]) => tell(event, values)
    subject.registerObserver(relay)
    return () => subject.unregisterObserver(relay)
  }, [subject])
}

/**
 * Returns what `read` finds in a service, and reads it again on the service's event. The component also renders again
 * when the value is the same record, because the record may have been changed in place.
 */
export function useServiceValue<Name extends ServiceName, Value>(
  name: Name,
  event: EventOf<Name>,
  read: (service: Service<Name>) => Value,
): Value {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  const value = read(corvane.service(name))
  const check = useEffectEvent((mayHaveChanged: boolean) => {
    const next = read(corvane.service(name))
    const isRecord = typeof next === 'object' && next !== null
    if (isRecord ? mayHaveChanged : !Object.is(next, value)) drawAgain()
  })
  useEffect(() => {
    const stop = observeOccasions({ [name]: [event] }, () => check(true))
    // The event may have fired between the render and this effect.
    check(false)
    return stop
  }, [name, event])
  return value
}

/**
 * Returns the answer of a service, and asks again on the given events and for another subject. Outdated answers are
 * dropped. `about` identifies the subject, so that no answer is shown for another one; it is empty where there is only
 * one. Errors are shown in a toast. A view that shows them itself uses `useAsked`.
 */
export function useAnswer<Answer>(
  ask: () => Promise<Answer>,
  occasions: Occasions,
  about: string,
): Answer | undefined {
  const { answer, error } = useAsked(ask, occasions, about)
  useEffect(() => {
    if (error) corvane.service('toast').showError(error)
  }, [error])
  return answer
}

/** Like `useAnswer`, for a view that shows loading and errors itself. */
export function useAsked<Answer>(
  ask: () => Promise<Answer>,
  occasions: Occasions,
  about: string,
): AskedAnswer<Answer> {
  const [asked, setAsked] = useState<{
    about?: string
    answer?: Answer
    error?: unknown
    isAsking: boolean
  }>()
  const [turn, askAgain] = useReducer((count: number) => count + 1, 0)
  const askNow = useEffectEvent(() => ask())
  const listen = useEffectEvent(() => observeOccasions(occasions, askAgain))

  useEffect(() => listen(), [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new `turn` asks again
  useEffect(() => {
    let isOvertaken = false
    const settle = (outcome: { answer?: Answer; error?: unknown }) => {
      if (!isOvertaken)
        setAsked((last) => ({ ...last, about, error: undefined, ...outcome, isAsking: false }))
    }
    setAsked((last) => (last?.about === about ? { ...last, isAsking: true } : undefined))
    askNow().then(
      (answer) => settle({ answer }),
      (error) => {
        console.error('a view got no answer', error)
        settle({ error })
      },
    )
    return () => {
      isOvertaken = true
    }
  }, [about, turn])

  const isCurrent = asked !== undefined && asked.about === about
  return isCurrent ? { ...asked, askAgain } : { isAsking: true, askAgain }
}

export function useAccountFeatures(): AccountFeatures {
  return useSyncExternalStore(observeContext, () => corvane.getAccountFeatures())
}

function observeContext(onContextChanged: () => void) {
  // When the app starts again, the container is replaced before the old views are unmounted.
  const container = corvane
  const observer = { onContextChanged }
  container.registerObserver(observer)
  return () => container.unregisterObserver(observer)
}

/** Claims the key while the component is mounted. The last component that has claimed it gets the key. */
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

/** Returns the value and its setter, like `useState`. A new value is returned once the service has it. */
export function usePreference<Name extends string>(name: Name) {
  const [, readAgain] = useReducer((count: number) => count + 1, 0)
  useServiceObserver('preferences', {
    onPreferencesReady: readAgain,
    onPreferenceChanged(changed) {
      if (changed === name) readAgain()
    },
  })

  const preferences = corvane.service('preferences')
  const value = preferences.getPreference(name)
  const setValue = (changed: typeof value) => preferences.setPreference(name, changed)
  return [value, setValue] as const
}
