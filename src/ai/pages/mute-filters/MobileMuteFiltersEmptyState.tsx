/*
 * Offers to add a first filter for the given folder, or for none in particular, and links to a
 * tutorial when the settings name one.
 */
import { settings } from '../../../core/base/settings'
import { pageRoute } from '../../../model/address/page-route'
import { EmptyStateWithActions } from '../../../ui/mobile/page/EmptyStateWithActions'
import { muteInFolder } from '../../mute-filters/rule-actions'

/** Shown in place of an empty list of mute filters. */
export function MobileMuteFiltersEmptyState({ streamId }: { streamId?: string }) {
  // Without a value for `muteFilterTutorial`, the second action is left out of the array, so
  // `openTutorial` cannot be reached without an entry to open.
  const { muteFilterTutorial } = settings
  const openTutorial = () =>
    void corvane.service('tabsManager').askOpenNewPage(pageRoute('entry', muteFilterTutorial))
  return (
    <EmptyStateWithActions
      illustration="/images/illustrations/ixo-reading-day.svg"
      illustrationDark="/images/illustrations/ixo-reading-night.svg"
      description="Fine-tune your feeds by hiding mentions of unwanted topics or keywords."
      actions={[
        { label: 'Add your first filter', onClick: () => muteInFolder(streamId) },
        ...(muteFilterTutorial
          ? [{ label: 'See tutorial', importance: 'secondary' as const, onClick: openTutorial }]
          : []),
      ]}
    />
  )
}
