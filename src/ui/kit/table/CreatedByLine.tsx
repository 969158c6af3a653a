import { formatShortDate } from '../../../model/time/dates'
import { InheritText } from '../display/InheritText'

interface CreatedByLineProps {
  creator?: string
  timestamp?: number
}

/** "Created by Ada Fenwright on Mar 5, 2024", or what is known of it. */
export function CreatedByLine({ creator, timestamp }: CreatedByLineProps) {
  if (!creator && !timestamp) return null
  const words = ['Created', creator && `by ${creator}`, timestamp && `on ${formatShortDate(timestamp)}`]
  return <InheritText tagName="span">{words.filter(Boolean).join(' ')}</InheritText>
}
