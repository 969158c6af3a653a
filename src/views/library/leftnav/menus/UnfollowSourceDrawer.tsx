/*
 * Finds out which folders hold a source, asks whether to remove it, and removes it. The answer of
 * askHolders feeds both the wording of the question and askRemove, so what is removed follows from
 * the same lists that the user was shown. Until that answer is in, a loading drawer stands in for
 * the question; an error is told in a toast and closes the drawer.
 */
import pluralize from 'pluralize'
import { useEffect, useEffectEvent, useState } from 'react'
import { useAsked } from '../../../../core/base/service-hooks'
import type { Collection } from '../../../../model/library/collection'
import { joinList } from '../../../../model/text/joined-list'
import { Loading } from '../../../../ui/kit/display/Loading'
import { Checkbox } from '../../../../ui/kit/form/Checkbox'
import { ConfirmationDrawer } from '../../../../ui/mobile/drawer/ConfirmationDrawer'
import { Drawer } from '../../../../ui/mobile/drawer/Drawer'

interface UnfollowSourceDrawerProps {
  onClose: () => void
  streamId: string
  streamLabel?: string
}

interface Holders {
  ownFolders: Collection[]
  /** Only an admin may take it out of these. */
  teamFolders: Collection[]
}

/** Asks before a source leaves all folders that hold it: those of the user, or else those of the team. */
export function UnfollowSourceDrawer({
  onClose,
  streamId,
  streamLabel = 'this source',
}: UnfollowSourceDrawerProps) {
  const { answer, error } = useAsked(() => askHolders(streamId))
  // Stays false where the checkbox isn't rendered; askRemove then decides by the folders alone.
  const [isTeamIncluded, setIsTeamIncluded] = useState(false)
  // As an effect event it sees the current error and onClose without being a dependency, so a new
  // onClose from the parent doesn't show the same error twice.
  const giveUp = useEffectEvent(() => {
    corvane.service('toast').showError(error)
    onClose()
  })
  useEffect(() => {
    if (error) giveUp()
  }, [error])

  if (!answer) {
    return (
      <Drawer aria-label="Unfollow" onClose={onClose}>
        <Loading details="source details" />
      </Drawer>
    )
  }

  const { ownFolders, teamFolders } = answer
  // Own folders come first: with two of them and one of the team, the title counts 2 Folders and
  // the checkbox offers the third. With none of their own and one of the team, the title asks
  // about 1 Team Folder at once.
  const isOwn = ownFolders.length > 0
  const folders = isOwn ? ownFolders : teamFolders
  return (
    <ConfirmationDrawer
      title={`Remove '${streamLabel}' from ${pluralize(isOwn ? 'Folder' : 'Team Folder', folders.length, true)}?`}
      description={`It will be removed from ${nameFolders(folders)}.`}
      body={
        isOwn &&
        teamFolders.length > 0 && (
          <Checkbox checked={isTeamIncluded} onChange={() => setIsTeamIncluded(!isTeamIncluded)}>
            {`Also remove it from ${pluralize('Team Folder', teamFolders.length, true)}, `}
            {teamFolders.length > 1 && 'including '}
            {nameFolders(teamFolders)}.
          </Checkbox>
        )
      }
      actionLabel="Yes, Remove"
      onClick={() => askRemove(streamId, answer, isTeamIncluded)}
      onCloseDrawer={onClose}
    />
  )
}

/**
 * Both lists are asked for together, and one failure fails the whole answer. Who isn't an admin
 * gets an empty team list without a call, so team folders are never offered to them.
 */
async function askHolders(feedId: string): Promise<Holders> {
  const [ownFolders, teamFolders] = await Promise.all([
    corvane.service('personalcollections').askListCollectionsForFeed(feedId),
    corvane.isUserAdmin() ? corvane.service('enterprisecollections').askListCollectionsForFeed(feedId) : [],
  ])
  return { ownFolders, teamFolders }
}

/**
 * Own folders go first and are awaited: if that fails, the team's stay untouched, and if the
 * team's call fails, the own removal still stands. With own folders and no tick only the first
 * call runs; without own folders the second runs whatever the tick says.
 */
async function askRemove(feedId: string, { ownFolders, teamFolders }: Holders, isTeamIncluded: boolean) {
  const toast = corvane.service('toast')
  const isOwn = ownFolders.length > 0
  try {
    if (isOwn) await corvane.service('personalcollections').askRemoveFeedFromAll(feedId)
    if (teamFolders.length > 0 && (isTeamIncluded || !isOwn)) {
      await corvane.service('enterprisecollections').askRemoveFeedFromAll(feedId)
    }
    toast.showMessage('Feed Removed')
  } catch (error) {
    toast.showError(error)
  }
}

function nameFolders(folders: Collection[]): string {
  return joinList(
    folders.map(({ label }) => `'${label}'`),
    { limit: 3 },
  )
}
