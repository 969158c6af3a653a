/*
 * Finds out which folders hold a source, asks the user to confirm, and then removes it. While the
 * folders are unknown, a loading drawer is shown; if they can't be had, a toast tells why and the
 * drawer closes. The same answer feeds both the wording of the question and the removal, so the
 * user confirms the folders that were found.
 */
import pluralize from 'pluralize'
import { useEffect, useEffectEvent, useState } from 'react'
import { askWithin } from '../../../core/base/ask-within'
import { useAsked } from '../../../core/base/service-hooks'
import { failWhenSlow, PATIENCE } from '../../../core/base/tell-when-slow'
import type { Collection } from '../../../model/library/collection'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { joinList } from '../../../model/text/joined-list'
import { Loading } from '../../../ui/kit/display/Loading'
import { Checkbox } from '../../../ui/kit/form/Checkbox'
import { ConfirmationDrawer } from '../../../ui/mobile/drawer/ConfirmationDrawer'
import { Drawer } from '../../../ui/mobile/drawer/Drawer'
import { askRemoveSource, askSourceHolders, type SourceHolders } from './source-holders'

interface UnfollowSourceDrawerProps {
  /** The only folder that holds it, where that is known. */
  lastFolder?: Collection
  onClose: () => void
  streamId: string
  streamLabel?: string
}

/** Asks before a source leaves all folders that hold it: those of the user, or else those of the team. */
export function UnfollowSourceDrawer({
  lastFolder,
  onClose,
  streamId,
  streamLabel = 'this source',
}: UnfollowSourceDrawerProps) {
  // A known lastFolder needs no request, and the async function makes a promise of it all the
  // same. Otherwise a slow lookup counts as failed and ends in giveUp.
  const { answer, error } = useAsked(
    async () => (lastFolder ? holdIn(lastFolder) : failWhenSlow(askSourceHolders(streamId))),
    {},
    streamId,
  )
  const [isTeamIncluded, setIsTeamIncluded] = useState(false)
  // As an effect event it sees the latest onClose, so the effect can depend on the error alone and
  // a new onClose doesn't repeat the toast.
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

  const { alsoInTeam, folders, isOwn } = answer
  // With lastFolder the source leaves just that folder. The checkbox plays no part then, as holdIn
  // reports no further team folders.
  const remove = () =>
    lastFolder
      ? corvane.service('collections').askRemoveFeed(lastFolder.id, streamId)
      : askRemoveSource(streamId, answer, isTeamIncluded)
  // The count is part of the title: two own folders give "from 2 Folders", a single team folder
  // "from 1 Team Folder". The checkbox is drawn only when alsoInTeam has entries, and it starts
  // unticked, so team folders stay as they are unless the user agrees.
  return (
    <ConfirmationDrawer
      title={`Remove '${streamLabel}' from ${pluralize(isOwn ? 'Folder' : 'Team Folder', folders.length, true)}?`}
      description={`It will be removed from ${nameFolders(folders)}.`}
      body={
        alsoInTeam.length > 0 && (
          <Checkbox checked={isTeamIncluded} onChange={() => setIsTeamIncluded(!isTeamIncluded)}>
            {`Also remove it from ${pluralize('Team Folder', alsoInTeam.length, true)}, `}
            {alsoInTeam.length > 1 && 'including '}
            {nameFolders(alsoInTeam)}.
          </Checkbox>
        )
      }
      actionLabel="Yes, Remove"
      // A toast tells how it went, so nobody is held here by a slow connection.
      onClick={() => askWithin(PATIENCE, tellRemoval(remove))}
      onCloseDrawer={onClose}
    />
  )
}

/**
 * Gives a single folder the shape that askSourceHolders returns, so the drawer needs no second way
 * to draw it.
 */
function holdIn(folder: Collection): SourceHolders {
  return { folders: [folder], isOwn: classifyStreamId(folder.id).isPersonal, alsoInTeam: [] }
}

/**
 * Catches the failure of the removal and shows it as a toast, so the promise passed to askWithin
 * doesn't reject because of it.
 */
async function tellRemoval(ask: () => Promise<unknown>) {
  const toast = corvane.service('toast')
  try {
    await ask()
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
