import { isValid } from 'date-fns'
import { useSyncExternalStore } from 'react'
import { formatAge, formatDateTime, formatFullDate } from '../../../model/time/dates'
import { Durations } from '../../../model/time/durations'

interface DateLabelProps {
  className?: string
  date: Date | null | undefined
  fullDate?: boolean
  includeAgo?: boolean
  /** When the article says it was published. Both dates then show on hover. */
  lastModifiedDate?: Date | null
  longLabels?: boolean
}

/** How old an article is, or its date. */
export function DateLabel({
  className,
  date,
  fullDate = false,
  includeAgo = false,
  lastModifiedDate,
  longLabels = false,
}: DateLabelProps) {
  const label = useSyncExternalStore(observeMinutes, () => {
    if (!date || !isValid(date)) return undefined
    return fullDate ? formatDateTime(date) : formatAge(date, { longLabels, includeAgo })
  })
  if (!date || !label) return null
  return (
    <span
      className={className}
      title={
        lastModifiedDate && isValid(lastModifiedDate)
          ? `Published: ${formatFullDate(lastModifiedDate)}\nReceived: ${formatFullDate(date)}`
          : undefined
      }
    >
      {label}
    </span>
  )
}

const minuteListeners = new Set<() => void>()
let timer: ReturnType<typeof setInterval> | undefined

/** A long list has thousands of labels: they share one timer, which rests while the app is out of sight. */
export function observeMinutes(onMinute: () => void) {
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
