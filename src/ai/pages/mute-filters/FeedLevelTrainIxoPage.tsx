/*
 * Shows the mute filters of one folder, once it is clear that the member may see them.
 * `FeedLevelTrainIxoPage` decides this before `FolderFilters` is drawn, so nothing is requested
 * for a missing folder, or for a team folder without admin access. `FolderFilters` then gets the
 * label and both lists as one answer from `askFolder`.
 */
import { useAsked } from '../../../core/base/service-hooks'
import { deletedFolderLabel } from '../../../model/library/normalize-rules'
import { classifyStreamId } from '../../../model/stream/stream-id'
import type { PageProps } from '../../../navigation/page-manager'
import { ownerOf } from '../../../services/filters/own-mute-filters'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PhoneTabs } from '../../../ui/mobile/tabs/PhoneTabs'
import { PendingPage } from '../../../views/streams/PendingPage'
import { AddFilterButton } from './AddFilterButton'
import './FeedLevelTrainIxoPage.css'
import { MuteRuleLists, muteRuleOccasions } from './MuteRuleLists'

interface FeedLevelTrainIxoProps {
  /** Missing when a link has opened the page. */
  streamId?: string
}

/** Lists the mute filters of one folder. */
export function FeedLevelTrainIxoPage({ streamId, ...page }: PageProps & FeedLevelTrainIxoProps) {
  // This runs before `streamId` is checked, so `classifyStreamId` has to cope with undefined.
  const { isEnterprise } = classifyStreamId(streamId)
  // Only admins can change the team's filters.
  if (streamId && (!isEnterprise || corvane.hasAdminBusinessAccess())) {
    return <FolderFilters {...page} streamId={streamId} />
  }
  return (
    <MobilePage pageManager={page.pageManager} title="Tandro AI">
      <MobilePageMessage>
        {streamId ? 'Only admins can change the filters of your team' : 'No folder chosen'}
      </MobilePageMessage>
    </MobilePage>
  )
}

/**
 * This is a component of its own because `useAsked` is a hook, and hooks must not be called only
 * in some renders of `FeedLevelTrainIxoPage`.
 */
function FolderFilters({ streamId, ...page }: PageProps & { streamId: string }) {
  const folder = useAsked(() => askFolder(streamId), muteRuleOccasions, streamId)
  if (!folder.answer) return <PendingPage {...page} asked={folder} />
  // `label` is undefined when the index of labels does not contain the folder. The title then uses
  // `deletedFolderLabel`, while the add button receives the undefined label.
  const { label, lists } = folder.answer
  return (
    <MobilePage
      actionsRight={<AddFilterButton streamId={streamId} streamLabel={label} />}
      isPadded={false}
      pageManager={page.pageManager}
      title={`${label ?? deletedFolderLabel} by Tandro AI`}
    >
      <PhoneTabs
        className="FeedLevelTrainIxoPage__tabs"
        active="filters"
        items={[{ id: 'filters', label: 'Mute Filters' }]}
        onChange={() => {}}
      />
      <MuteRuleLists lists={lists} streamId={streamId} />
    </MobilePage>
  )
}

async function askFolder(streamId: string) {
  const { isEnterprise } = classifyStreamId(streamId)
  // Mute filters come from the service that `ownerOf` picks for the folder, older filters from the
  // one that matches `isEnterprise`. All three requests must succeed, or the page gets no answer.
  const [labels, filters, searches] = await Promise.all([
    corvane.service('collections').askLabelsIndex(),
    // The cloud counts the hidden articles, and no event tells when the counts change.
    ownerOf(streamId).askListFiltersForFeed(streamId, { forceRefresh: true }),
    corvane.service(isEnterprise ? 'enterprisefilters' : 'personalfilters').askListFiltersForFeed(streamId),
  ])
  // When both lists are empty, `MuteRuleLists` draws its empty state instead, so this `emptyText`
  // is seen only above older filters. 'Legacy' has no such text and is left out when empty.
  return {
    label: labels[streamId],
    lists: [
      {
        heading: isEnterprise ? 'Team' : 'Personal',
        emptyText: 'There are no filters for this feed yet.',
        rules: filters,
      },
      { heading: 'Legacy', rules: searches },
    ],
  }
}
