import { classifyStreamId } from '../../../model/stream/stream-id'

interface Renamable {
  title: string
  /** Takes the title as the user has typed it. */
  askRename: (title: string) => Promise<unknown>
}

/** Finds what can be renamed: a folder, a board, or a source, which has a title in each folder that holds it. */
export async function askRenamable(streamId: string): Promise<Renamable> {
  const { isCategory, isEnterprise, isTag } = classifyStreamId(streamId)
  if (isTag) {
    const boards = corvane.service(isEnterprise ? 'enterprisetags' : 'personaltags')
    const board = orFail(await boards.askMetadata(streamId))
    return { title: board.label, askRename: (label) => boards.askSave({ ...board, label }) }
  }
  if (isCategory) {
    const folders = corvane.service(isEnterprise ? 'enterprisecollections' : 'personalcollections')
    const folder = orFail(await folders.askMetadata(streamId))
    return { title: folder.label, askRename: (label) => folders.askSave({ ...folder, label }) }
  }
  const feeds = corvane.service('feeds')
  const { title } = orFail(await feeds.askLookupFeed(streamId))
  const inTeam = corvane.hasAdminBusinessAccess()
  return { title, askRename: (typed) => feeds.askRenameFeed(streamId, typed.trim(), { inTeam }) }
}

/**
 * Renames it as it is now: another device may have changed it since the lists were loaded, and saving the old record
 * would undo that.
 */
export async function askRename(streamId: string, title: string): Promise<void> {
  const owners = classifyStreamId(streamId).isTag
    ? [corvane.service('personaltags'), corvane.service('enterprisetags')]
    : [corvane.service('personalcollections'), corvane.service('enterprisecollections')]
  await Promise.all(owners.map((owner) => owner.askRefresh()))
  const renamable = await askRenamable(streamId)
  await renamable.askRename(title)
}

function orFail<Found>(found: Found | undefined): Found {
  if (!found) throw new Error('It was not found')
  return found
}
