import type { JSONEntry } from '../../model/entry/entry'
import type { PriorityMatch } from '../../model/entry/entry-json'
import type { Priority } from '../../model/library/priority'

interface PriorityExplanationProps {
  entry: JSONEntry
  /** What has flagged the article. */
  priority: PriorityMatch
  onPauseClick: (priority: Priority) => void
  onResumeClick: (priority: Priority) => void
  /** Also receives the names of the team's members by their ids. */
  onDeleteClick: (priority: Priority, usernames: Record<string, string | undefined>) => void
}

/** Says in a sentence why the assistant has flagged an article. */
export function PriorityExplanation(_props: PriorityExplanationProps) {
  return null
}
