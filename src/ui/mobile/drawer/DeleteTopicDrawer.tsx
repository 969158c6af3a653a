import type { MuteTerm } from '../../../model/library/mute-filter'
import { ConfirmationDrawer } from './ConfirmationDrawer'

interface DeleteTopicDrawerProps<Topic> {
  ixoTopicToDelete: Topic
  isFilter?: boolean
  /** A saved search from before there were mute filters. */
  isLegacy?: boolean
  isPriority?: boolean
  onCloseDeleteDrawer: () => void
  onDeleteConfirmClick: (topic: Topic) => void
}

/** What names a priority, a mute filter or a saved search. */
interface NamedTopic {
  label?: string
  searchQuery?: string
  term?: MuteTerm
}

/** Asks before a mute filter or a priority is deleted. It doesn't wait for that: the page tells how it went. */
export function DeleteTopicDrawer<Topic extends NamedTopic>({
  ixoTopicToDelete: topic,
  isFilter = false,
  isLegacy = false,
  isPriority = false,
  onCloseDeleteDrawer,
  onDeleteConfirmClick,
}: DeleteTopicDrawerProps<Topic>) {
  const filterName = isLegacy ? topic.searchQuery : topic.term?.label || topic.term?.text
  return (
    <ConfirmationDrawer
      title={`Are you sure you want to delete ${(isFilter && filterName) || topic.label}?`}
      description="This is permanent and can't be undone."
      actionLabel="Delete"
      cancelLabel={`No, keep this ${isPriority ? 'Priority' : 'Filter'}`}
      onClick={() => {
        onDeleteConfirmClick(topic)
      }}
      onCloseDrawer={onCloseDeleteDrawer}
    />
  )
}
