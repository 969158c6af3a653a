/*
 * Loads the details of the priority that an article matched, then shows a sentence about it above
 * a menu of actions. The sentence takes its search terms from the match, but its folders and
 * author from the loaded details. Pausing, resuming and deleting are left to the parent, whose
 * callbacks receive those details and not the match. A priority that no longer exists gets a
 * message in place of both.
 */
import { useAsked } from '../../core/base/service-hooks'
import { settings } from '../../core/base/settings'
import { isOwnTeam, isSudoSession } from '../../model/account/sudo-session'
import { buildQueryString } from '../../model/address/query-string'
import type { JSONEntry } from '../../model/entry/entry'
import type { PriorityMatch } from '../../model/entry/entry-json'
import type { Priority } from '../../model/library/priority'
import { Data, Delete, Icon, Pause, Play } from '../../ui/icons'
import { Text } from '../../ui/kit/base/Text'
import { Loading } from '../../ui/kit/display/Loading'
import { Listbox } from '../../ui/kit/menu/Listbox'
import { MobileMenuItem } from '../../ui/mobile/menu/MobileMenuItem'
import { PageLoading } from '../../ui/mobile/page/PageLoading'
import { staffUrl } from '../services/staff-tools'
import './PriorityExplanation.css'
import { PrioritySentence } from './PrioritySentence'

interface PriorityExplanationProps {
  entry: JSONEntry
  /** The priority that the article matches. */
  priority: PriorityMatch
  /**
   * Called while the priority is active; otherwise the same menu item calls onResumeClick.
   */
  onPauseClick: (priority: Priority) => void
  onResumeClick: (priority: Priority) => void
  /** Also receives the names of the team's members by their ids. */
  onDeleteClick: (priority: Priority, usernames: Usernames) => void
}

/**
 * Values may be undefined, so a reader needs a fallback for members without a known name.
 */
type Usernames = Record<string, string | undefined>

/** Explains in a sentence which priority has found the article. */
export function PriorityExplanation({
  entry,
  priority,
  onPauseClick,
  onResumeClick,
  onDeleteClick,
}: PriorityExplanationProps) {
  // The id is the key of the question, so that another priority is asked about anew.
  const asked = useAsked(() => askDetails(priority), {}, priority.id ?? '')
  const { answer } = asked
  if (!answer) {
    return (
      <PageLoading asked={asked}>
        <Loading />
      </PageLoading>
    )
  }
  const { details, usernames } = answer
  // Here the request has succeeded but found no priority, unlike above, where there is no answer
  // yet.
  if (!details) return <div className="PriorityExplanation__message">This priority has been deleted.</div>

  const { active, createdBy, streamLabels } = details
  // A priority without a creator counts as the user's own and reads "You". For someone else's, the
  // sentence shows the username, or "Your team" if there is none for the id.
  const isOwn = !createdBy || createdBy === corvane.getUserId()
  // Depends on the same flag as the item's icon and label, so what is shown and what is called
  // stay in step.
  const toggle = active ? onPauseClick : onResumeClick
  const debugUrl = getDebugUrl(entry, priority)
  return (
    <div className="PriorityExplanation">
      <Text tagName="div" size="02" className="PriorityExplanation__description">
        <PrioritySentence
          author={isOwn ? 'You' : usernames[createdBy] || 'Your team'}
          priority={priority}
          folders={streamLabels}
        />
      </Text>
      <Listbox deselectable aria-label="Priority" className="PriorityExplanation__menu">
        {debugUrl && (
          <MobileMenuItem onClick={() => void corvane.service('tabsManager').askOpenExternalUrl(debugUrl)}>
            <Icon glyph={Data} color="secondary" />
            Debug Priority
          </MobileMenuItem>
        )}
        <MobileMenuItem onClick={() => toggle(details)}>
          <Icon glyph={active ? Pause : Play} color="secondary" />
          {active ? 'Pause' : 'Resume'}
        </MobileMenuItem>
        <MobileMenuItem danger onClick={() => onDeleteClick(details, usernames)}>
          <Icon glyph={Delete} color="danger" />
          Delete Priority
        </MobileMenuItem>
      </Listbox>
    </div>
  )
}

async function askDetails({ id = '' }: PriorityMatch) {
  // Both requests run at the same time. If either fails, the whole question fails, and neither the
  // sentence nor the menu is drawn.
  const [usernames, details] = await Promise.all([
    corvane.service('enterprise').askListUsernames(),
    corvane.service('priorities').askPriority(id),
  ])
  return { details, usernames }
}

/** For our staff: the page that shows how the priority learns from its boards. */
function getDebugUrl(entry: JSONEntry, { searchTerms, streamId }: PriorityMatch): string | undefined {
  // The link covers a single board, so the first one is taken and others are ignored.
  const [board] = searchTerms?.likeBoards ?? []
  const isStaff = isSudoSession() || isOwnTeam()
  // The menu item needs all three: a board, a configured base address and a staff member.
  // Undefined leaves it out.
  if (!board || !settings.aiStaffBase || !isStaff) return undefined
  const query = { streamId, categoryId: streamId, boardId: board.id, entryId: entry.id }
  return staffUrl(`/personalized-topics/demo/stats?${buildQueryString(query)}`)
}
