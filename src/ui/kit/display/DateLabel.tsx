import { isValid } from 'date-fns'
import { formatAge, formatDateTime, formatFullDate } from '../../../model/time/dates'
import { useClock } from '../base/use-clock'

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
  const label = useClock(() => {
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
