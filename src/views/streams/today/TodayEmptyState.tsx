/*
 * Fills the Today page when it has no articles. Without sections it leads to the page for adding
 * content; with sections it says that all is read and leads to the All section.
 */
import { getAllCategoryId, streamIdToUri } from '../../../model/stream/stream-id'
import { EmptyStateWithActions } from '../../../ui/mobile/page/EmptyStateWithActions'

/** There is no news, or nobody to bring any. */
export function TodayEmptyState({ hasSections }: { hasSections: boolean }) {
  const open = (route: string | undefined) => void corvane.service('tabsManager').askOpenPage(route)
  // This comes first because being caught up means nothing to somebody who has no sections yet.
  if (!hasSections) {
    return (
      <EmptyStateWithActions
        header="Personalize your Tandro"
        description="Keep up with the topics, feeds, and trends that matter to you. All in one place."
        actions={[{ label: 'Add content', onClick: () => open('discover') }]}
      />
    )
  }
  return (
    <EmptyStateWithActions
      header="You're all caught up"
      description="No articles newer than two days."
      illustration="/images/illustrations/all-done-day.svg"
      illustrationDark="/images/illustrations/all-done-night.svg"
      actions={[
        { label: 'Jump to All section', onClick: () => open(streamIdToUri(getAllCategoryId() ?? '')) },
      ]}
    />
  )
}
