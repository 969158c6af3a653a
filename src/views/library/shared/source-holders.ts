import type { Collection } from '../../../model/library/collection'

/** Where a source lies that is about to be unfollowed. */
export interface SourceHolders {
  /** What it leaves: all own folders, or where there are none, all of the team. */
  folders: Collection[]
  isOwn: boolean
  /** Those of the team beside own ones. Only an admin may take it out of these. */
  alsoInTeam: Collection[]
}

export async function askSourceHolders(feedId: string): Promise<SourceHolders> {
  const [ownFolders, teamFolders] = await Promise.all([
    corvane.service('personalcollections').askListCollectionsForFeed(feedId),
    corvane.isUserAdmin() ? corvane.service('enterprisecollections').askListCollectionsForFeed(feedId) : [],
  ])
  return ownFolders.length > 0
    ? { folders: ownFolders, isOwn: true, alsoInTeam: teamFolders }
    : { folders: teamFolders, isOwn: false, alsoInTeam: [] }
}

export async function askRemoveSource(
  feedId: string,
  { folders, isOwn, alsoInTeam }: SourceHolders,
  isTeamIncluded: boolean,
): Promise<void> {
  if (isOwn) await corvane.service('personalcollections').askRemoveFeedFromAll(feedId)
  const leftInTeam = isOwn ? alsoInTeam : folders
  if (leftInTeam.length > 0 && (isTeamIncluded || !isOwn)) {
    await corvane.service('enterprisecollections').askRemoveFeedFromAll(feedId)
  }
}
