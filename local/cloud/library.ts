import type { Account } from './accounts.ts'
import type { Annotation } from './resources/annotation-seeds.ts'
import type { Board } from './resources/board-seeds.ts'
import type { Folder } from './resources/folder-seeds.ts'
import type { Priority } from './resources/rule-seeds.ts'
import type { World } from './world.ts'

/** Somebody who reads, in their world. */
export interface Reader {
  world: World
  account: Account
}

/** The owner of a stream: `user/<account>` or `enterprise/<team>`. */
export function ownerOf(streamId: string): string {
  return streamId.split('/', 2).join('/')
}

/** The reader, and the reader's team. */
export function spacesOf({ account }: Reader): string[] {
  return [`user/${account.id}`, ...(account.teamId === undefined ? [] : [`enterprise/${account.teamId}`])]
}

export function ownedBy<Thing extends { id: string }>(things: Map<string, Thing>, owner: string): Thing[] {
  return [...things.values()].filter(({ id }) => id.startsWith(`${owner}/`))
}

/** A folder, or all those that a global one stands for. */
export function foldersBehind({ folders }: Pick<World, 'folders'>, streamId: string): Folder[] {
  const [, ownerId = '', , label] = streamId.split('/')
  if (label === 'global.all') return ownedBy(folders, ownerOf(streamId)).filter(isInUse)
  if (label === 'global.enterprise') {
    return [...folders.values()].filter((folder) => isInUse(folder) && isFollowedBy(folder, ownerId))
  }
  const folder = folders.get(streamId)
  return folder ? [folder] : []
}

/** A board, or all those that a global one stands for; Read later is not among them. */
export function boardsBehind({ boards }: Pick<World, 'boards'>, streamId: string): Board[] {
  const [, ownerId = '', , label] = streamId.split('/')
  if (label === 'global.all') {
    return ownedBy(boards, ownerOf(streamId)).filter(
      (board) => isInUse(board) && !board.id.includes('/global.'),
    )
  }
  if (label === 'global.enterprise') {
    return [...boards.values()].filter((board) => isInUse(board) && isFollowedBy(board, ownerId))
  }
  const board = boards.get(streamId)
  return board ? [board] : []
}

/** All that the reader can see: their own and the team's. */
export function foldersOf(reader: Reader): Folder[] {
  return spacesOf(reader).flatMap((owner) => foldersBehind(reader.world, `${owner}/category/global.all`))
}

export function boardsOf(reader: Reader): Board[] {
  return spacesOf(reader).flatMap((owner) => ownedBy(reader.world.boards, owner).filter(isInUse))
}

export function prioritiesOf(reader: Reader): Priority[] {
  return spacesOf(reader).flatMap((owner) => ownedBy(reader.world.priorities, owner))
}

/** Of a person, or of everybody in a team. */
export function annotationsBy({ accounts, annotations }: World, owner: string): Annotation[] {
  return [...annotations.values()].filter(
    ({ author }) => owner === `user/${author}` || owner === `enterprise/${accounts.get(author)?.teamId}`,
  )
}

function isInUse({ collectionArchived, tagArchived }: Partial<Folder & Board>): boolean {
  return !collectionArchived && !tagArchived
}

export function isFollowedBy({ users = [] }: Folder | Board, accountId: string): boolean {
  return users.some(({ userId }) => userId === accountId)
}
