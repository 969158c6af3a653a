import { formatShortDate } from '../../../model/time/dates'
import { InheritText } from '../display/InheritText'

interface CreatedByLineProps {
  creator?: string
  timestamp?: number
}

/** "Created by Ada Fenwright on Mar 5, 2024", or what is known of it. */
export function CreatedByLine({ creator, timestamp }: CreatedByLineProps) {
  if (!creator && !timestamp) return null
  return (
    <InheritText tagName="span">
      Created
      {creator && (
        <>
          {' by '}
          <bdi>{creator}</bdi>
        </>
      )}
      {timestamp && ` on ${formatShortDate(timestamp)}`}
    </InheritText>
  )
}
