/*
 * Shows who in the team follows a folder or board and lets the user change that. Members and
 * followers are loaded together through useAsked, which asks again when a collection or tag
 * changes. A tap goes through changeFollowers, which marks the row busy, sends the change and then
 * waits for the followers. The stream id decides, in followingServiceOf and askFollowers alike,
 * whether tags or collections are addressed.
 */
import type { Occasions } from '../../../core/base/hear'
import { useAsked } from '../../../core/base/service-hooks'
import { classifyStreamId } from '../../../model/stream/stream-id'
import type { PageProps } from '../../../navigation/page-manager'
import { Icon, MarkAllRead } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { Avatar } from '../../../ui/kit/display/Avatar'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { ToggleRow } from '../shared/ToggleRow'
import { useBusyRows } from '../shared/use-busy-rows'

interface AddToTeamEntityProps {
  /** Replaces the key of the page. */
  streamId?: string
}

const occasions: Occasions = {
  enterprisecollections: ['onCollectionChanged'],
  enterprisetags: ['onTagChanged'],
}

/** Lists the members of the team. A tap makes a member follow the folder or board, or stop following it. */
export function AddToTeamEntityPage({
  pageInfo,
  pageManager,
  streamId = pageInfo.key ?? '',
}: PageProps & AddToTeamEntityProps) {
  const asked = useAsked(
    async () => {
      // Both lists have to arrive before a row is drawn. If either request fails, the whole answer
      // fails, so no member is shown with an unknown state.
      const [members, followers] = await Promise.all([
        corvane.service('enterprise').askListUsers(),
        askFollowers(streamId),
      ])
      return { members, followerIds: new Set(followers.map(({ userId }) => userId)) }
    },
    occasions,
    streamId,
  )
  const { busyIds, change } = useBusyRows()
  /** The row stays busy until the new list of followers is loaded. If that fails, the page shows the error. */
  const changeFollowers = (rowId: string, askChange: () => Promise<void>) =>
    void change(rowId, async () => {
      await askChange()
      // The result is dropped, because the rows are drawn from the answer of useAsked. This call
      // serves as a wait, and its error is swallowed so that a change that did succeed isn't
      // reported as failed.
      await askFollowers(streamId).catch(() => {})
    })

  return (
    <MobilePage
      actionsLeft={<Button importance="tertiary" label="Done" onClick={() => pageManager.askLeave()} />}
      pageManager={pageManager}
      title="Add teammates"
    >
      <div className="AddToTeamEntityPage__menu-items">{drawRows()}</div>
    </MobilePage>
  )

  function drawRows() {
    // The error is tested as well as the answer, so a failed reload replaces the rows even if an
    // older answer is still there.
    if (!asked.answer || asked.error) return <PageLoading asked={asked} />
    const { followerIds, members } = asked.answer
    const service = followingServiceOf(streamId)
    // The id 'all' stands in busyIds beside the user ids. It makes the first row busy and leaves
    // the rows of the members as they are.
    const isAddingAll = busyIds.includes('all')
    const addAll = () =>
      service.askSubscribeUsers(
        streamId,
        members.map(({ userId }) => userId),
      )
    return (
      <>
        <ToggleRow
          isAdded={false}
          isBusy={isAddingAll}
          visual={<Icon glyph={MarkAllRead} color="secondary" />}
          onClick={() => changeFollowers('all', addAll)}
        >
          {isAddingAll ? 'Adding all...' : 'Add all'}
        </ToggleRow>
        {members.map(({ email, name, picture, userId }) => {
          const isAdded = followerIds.has(userId)
          const label = name || email
          // The direction comes from the loaded followers: a member whose id is in followerIds is
          // unsubscribed, another one is subscribed.
          const toggle = () =>
            isAdded
              ? service.askUnsubscribeUser(streamId, userId)
              : service.askSubscribeUser(streamId, userId)
          return (
            <ToggleRow
              key={userId}
              isAdded={isAdded}
              isBusy={busyIds.includes(userId)}
              visual={<Avatar size={20} url={picture} alt={label} className="AddToTeamEntityPage__avatar" />}
              onClick={() => changeFollowers(userId, toggle)}
            >
              {label}
            </ToggleRow>
          )
        })}
      </>
    )
  }
}

/**
 * Works for the changes because both services name those methods alike. Their listing methods have
 * different names, which is why askFollowers makes the same choice by itself.
 */
function followingServiceOf(streamId: string) {
  return corvane.service(classifyStreamId(streamId).isTag ? 'enterprisetags' : 'enterprisecollections')
}

function askFollowers(streamId: string) {
  return classifyStreamId(streamId).isTag
    ? corvane.service('enterprisetags').askListTagSubscribedUsers(streamId)
    : corvane.service('enterprisecollections').askListCollectionSubscribedUsers(streamId)
}
