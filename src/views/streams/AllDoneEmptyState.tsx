/*
 * Tells the reader that the list is finished and offers one button, which hands over to the caller
 * to show all articles.
 */
import { EmptyStateWithActions } from '../../ui/mobile/page/EmptyStateWithActions'

/** Nothing is left to read. */
export function AllDoneEmptyState({ onShowAll }: { onShowAll: () => void }) {
  // The 30 days are fixed text, not derived from a setting here.
  return (
    <EmptyStateWithActions
      header="All done!"
      description="All articles have either been read by you or are more than 30 days old."
      illustration="/images/illustrations/all-done-day.svg"
      illustrationDark="/images/illustrations/all-done-night.svg"
      actions={[{ label: 'View all articles', onClick: onShowAll }]}
    />
  )
}
