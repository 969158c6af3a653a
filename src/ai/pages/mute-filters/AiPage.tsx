/*
 * Asks the services for the mute filters of all folders and shows them under up to three headings.
 * `askLists` sends its requests together and shapes the answers into lists, which `AiPage` passes
 * to `MuteRuleLists`, as tables on a tablet and as rows elsewhere. Until there is an answer,
 * `PageLoading` takes their place.
 */
import { useAsked } from '../../../core/base/service-hooks'
import type { PageProps } from '../../../navigation/page-manager'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { useDisplayMode } from '../../../ui/mobile/use-display'
import { AddFilterButton } from './AddFilterButton'
import { type MuteRuleList, MuteRuleLists, muteRuleOccasions } from './MuteRuleLists'

/** Lists the mute filters of all folders, the user's and the team's. */
export function AiPage({ pageManager }: PageProps) {
  const isTablet = useDisplayMode() === 'tablet'
  const lists = useAsked(askLists, muteRuleOccasions, '')
  return (
    <MobilePage
      actionsRight={<AddFilterButton />}
      isPadded={false}
      pageManager={pageManager}
      title="Tandro AI"
    >
      {lists.answer ? (
        <MuteRuleLists isTable={isTablet} lists={lists.answer} />
      ) : (
        <PageLoading asked={lists}>
          <Loading pageCentered details="filters" />
        </PageLoading>
      )}
    </MobilePage>
  )
}

async function askLists(): Promise<MuteRuleList[]> {
  // Only admins can change the team's filters.
  const isAdmin = corvane.hasAdminBusinessAccess()
  // The cloud counts the hidden articles, and no event tells when the counts change.
  const options = { forceRefresh: true }
  // The names on the left must keep the order of the requests. `Promise.all` passes a plain `[]`
  // through as it is, so a member without admin access sends two requests instead of four. If one
  // request fails, the whole answer fails.
  const [ofTeam, own, ...searches] = await Promise.all([
    isAdmin ? corvane.service('enterprisemutefilters').askListFilters(options) : [],
    corvane.service('personalmutefilters').askListFilters(options),
    isAdmin ? corvane.service('enterprisefilters').askListFilters() : [],
    corvane.service('personalfilters').askListFilters(),
  ])
  // Without admin access the team list is empty and has no `emptyText`, so `MuteRuleLists` drops
  // it with its heading. 'Legacy' disappears in the same way when both searches are empty.
  return [
    { heading: 'Team Mute Filters', emptyText: isAdmin ? describeNone('team') : undefined, rules: ofTeam },
    { heading: 'Personal Mute Filters', emptyText: describeNone('personal'), rules: own },
    { heading: 'Legacy', rules: searches.flat() },
  ]
}

function describeNone(kind: string) {
  return `There are no mute filters for your ${kind} feeds right now.`
}
