import { useSyncExternalStore } from 'react'
import { Durations } from '../../../model/time/durations'

/** A value that changes with the time, such as an age. It is read again every minute. */
export function useClock<Value extends string | undefined>(read: () => Value): Value {
  return useSyncExternalStore(observeMinutes, read)
}

const minuteListeners = new Set<() => void>()
let timer: ReturnType<typeof setInterval> | undefined

/** A long list has thousands of labels: they share one timer, which rests while the app is out of sight. */
function observeMinutes(onMinute: () => void) {
  if (minuteListeners.size === 0) {
    document.addEventListener('visibilitychange', followVisibility)
    followVisibility()
  }
  minuteListeners.add(onMinute)
  return () => {
    minuteListeners.delete(onMinute)
    if (minuteListeners.size > 0) return
    document.removeEventListener('visibilitychange', followVisibility)
    clearInterval(timer)
  }
}

function followVisibility() {
  clearInterval(timer)
  if (document.hidden) return
  tellMinute()
  timer = setInterval(tellMinute, Durations.minute)
}

function tellMinute() {
  for (const onMinute of minuteListeners) onMinute()
}
