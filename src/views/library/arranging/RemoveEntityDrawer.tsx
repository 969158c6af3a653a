/*
 * Asks for confirmation and then removes the stream, with wording that depends on its kind.
 * `describe` builds the question from the holders of the entity, and `remove` starts the removal
 * and waits for it, but no longer than `PATIENCE`. The removal itself goes on after that, and
 * `isLate` decides whether a failure still needs a toast.
 */
import pluralize from 'pluralize'
import { useState } from 'react'
import { PATIENCE, tellWhenSlow } from '../../../core/base/tell-when-slow'
import type { Collection } from '../../../model/library/collection'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { joinList } from '../../../model/text/joined-list'
import { sleep } from '../../../model/time/sleep'
import type { PageManager } from '../../../navigation/page-manager'
import { Checkbox } from '../../../ui/kit/form/Checkbox'
import { ConfirmationDrawer } from '../../../ui/mobile/drawer/ConfirmationDrawer'
import type { Entity } from './entity'
import { askRemoveEntity, getRemovalWord } from './removal'

interface RemoveEntityDrawerProps {
  entity: Entity
  onClose: () => void
  pageManager: PageManager
}

/** Asks before a stream is deleted or unfollowed. */
export function RemoveEntityDrawer({ entity, onClose, pageManager }: RemoveEntityDrawerProps) {
  const { streamId } = entity
  const { alsoInTeam } = entity.holders
  // Starts unticked, so the team folders in `alsoInTeam` keep the source unless the user asks
  // otherwise.
  const [isTeamIncluded, setIsTeamIncluded] = useState(false)
  // While the cloud hangs, the question lets people go, and a toast tells them about a late failure.
  const remove = async () => {
    let isLate = false
    const userId = corvane.getUserId()
    const removal = tellWhenSlow(askRemoveEntity(entity, isTeamIncluded, pageManager))
    // This handler sits on a branch of its own. An early failure therefore still rejects the race
    // below and reaches the drawer, while a late one is already handled here and does not end as
    // an unhandled rejection.
    removal.catch((error) => {
      console.error('Failed to remove entity:', error)
      const word = getRemovalWord(streamId).toLowerCase()
      // Somebody else may have signed in since.
      if (isLate && userId === corvane.getUserId())
        corvane.service('toast').showError(`Failed to ${word} ${entity.label}`)
    })
    const patience = sleep(PATIENCE).then(() => {
      isLate = true
    })
    // The race settles with whichever comes first; losing it does not cancel the removal.
    await Promise.race([removal, patience])
  }
  return (
    <ConfirmationDrawer
      {...describe(entity)}
      body={
        alsoInTeam.length > 0 && (
          <Checkbox checked={isTeamIncluded} onChange={() => setIsTeamIncluded(!isTeamIncluded)}>
            {`Also remove it from ${pluralize('team folder', alsoInTeam.length, true)}, `}
            {alsoInTeam.length > 1 && 'including '}
            {nameFolders(alsoInTeam)}.
          </Checkbox>
        )
      }
      actionLabel={`Yes, ${getRemovalWord(streamId).toLowerCase()}`}
      onClick={remove}
      onCloseDrawer={onClose}
    />
  )
}

function describe({ holders, label, streamId }: Entity): { title: string; description: string } {
  const { isEnterprise, isFeed, isTag } = classifyStreamId(streamId)
  if (isFeed) {
    const { folders, isOwn } = holders
    // With two own folders this gives "2 folders", with one team folder "1 team folder".
    const where = pluralize(isOwn ? 'folder' : 'team folder', folders.length, true)
    return {
      title: `Remove ${label} from ${where}?`,
      description: `It will be removed from ${nameFolders(folders)}.`,
    }
  }
  // An own folder gives "Delete Cities folder" with the warning that it can't be undone; team
  // streams get the question without that warning.
  const word = getRemovalWord(streamId)
  const kind = isTag ? 'board' : 'folder'
  return {
    title: `${word} ${label} ${kind}`,
    description: `Are you sure you want to ${word.toLowerCase()} this ${kind}?${isEnterprise ? '' : ' This action cannot be undone.'}`,
  }
}

function nameFolders(folders: Collection[]): string {
  return joinList(
    folders.map(({ label }) => label),
    { limit: 3 },
  )
}
