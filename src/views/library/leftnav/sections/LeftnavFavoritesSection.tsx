/*
 * Lists the favorites in the order in which the preferences service returns their ids. One request
 * loads boards, folders, feeds and priorities together, then each id is classified and looked up
 * in that answer to find its record and its kind of row. The heading is there before the answer,
 * the rows come with it. Without favorites, or when loading has failed, the section is not drawn
 * at all.
 */
import { usePreference } from '../../../../core/base/service-hooks'
import { indexPriorities } from '../../../../model/leftnav/priority-index'
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { LeftnavFeedRow } from '../rows/LeftnavFeedRow'
import { LeftnavPersonalBoardRow } from '../rows/LeftnavPersonalBoardRow'
import { LeftnavPersonalFolderRow } from '../rows/LeftnavPersonalFolderRow'
import { LeftnavPriorityRow } from '../rows/LeftnavPriorityRow'
import { LeftnavReadLaterRow } from '../rows/LeftnavReadLaterRow'
import { LeftnavTeamBoardRow } from '../rows/LeftnavTeamBoardRow'
import { LeftnavTeamFolderRow } from '../rows/LeftnavTeamFolderRow'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import { LeftnavHeading } from './LeftnavHeading'
import { useSectionAnswer } from './LibraryFailures'

/**
 * Derived from what askLibrary returns, so a change to the answer shows up as a type error in
 * FavoriteRow.
 */
type Library = Awaited<ReturnType<typeof askLibrary>>

/** What the user has chosen from all other sections. */
export function LeftnavFavoritesSection() {
  // Draws the section again when the favorites change.
  usePreference('favoritesOrderingId')
  const isEditMode = useLeftnavEditMode()
  const { answer, hasFailed } = useSectionAnswer(askLibrary, {
    personalcollections: ['onCollectionsChanged', 'onFeedsChanged'],
    enterprisecollections: ['onCollectionsChanged', 'onFeedsChanged'],
    personalpriorities: ['onPrioritiesChanged'],
    enterprisepriorities: ['onPrioritiesChanged'],
    personaltags: ['onTagsChanged'],
    enterprisetags: ['onTagsChanged'],
  })
  // Read afresh at each drawing and not held in state, so the list is only as current as the last
  // drawing.
  const favorites = corvane.service('preferences').getFavorites()
  if (favorites.length === 0 || hasFailed) return null
  return (
    <div className="MobileLeftnavList__favorites">
      <LeftnavHeading>Favorites</LeftnavHeading>
      {answer &&
        favorites.map((id) => <FavoriteRow key={id} id={id} isDragDisabled={!isEditMode} library={answer} />)}
    </div>
  )
}

interface FavoriteRowProps {
  id: string
  isDragDisabled: boolean
  library: Library
}

/** Nothing for what has gone from the library. It stays among the favorites, for it may come back. */
function FavoriteRow({ id, isDragDisabled, library }: FavoriteRowProps) {
  const { isCategory, isEnterprise, isEntity, isFeed, isGlobal, isPriority, isReadLater, isTag } =
    classifyStreamId(id)
  const row = { draggableType: LeftnavSectionKeys.favorites, isDragDisabled }
  const { boards, feeds, folders, ranked } = library

  // The order of these cases matters, since the first that fits wins. A record that is not found
  // gives undefined, which React draws as nothing.
  if (isPriority) {
    const priority = ranked.priorities.get(id)
    return priority && <LeftnavPriorityRow {...row} countByLabel={ranked.countByLabel} priority={priority} />
  }
  if (isFeed) return feeds[id] && <LeftnavFeedRow {...row} feed={feeds[id]} />
  if (isReadLater) return <LeftnavReadLaterRow id={id} isDragDisabled={isDragDisabled} />
  // Global tags and categories pass by both of these cases. A global tag that isn't Read Later
  // thus ends at the message below and gets no row.
  if (isTag && !isGlobal) {
    const BoardRow = isEnterprise ? LeftnavTeamBoardRow : LeftnavPersonalBoardRow
    return boards[id] && <BoardRow {...row} board={boards[id]} />
  }
  if (isCategory && !isGlobal) {
    const FolderRow = isEnterprise ? LeftnavTeamFolderRow : LeftnavPersonalFolderRow
    return folders[id] && <FolderRow {...row} frozen collection={folders[id]} />
  }
  // Entities are left out silently, other unsupported ids are logged at each drawing.
  if (!isEntity) console.error(`unsupported favorited stream id ${id}`)
  return null
}

/**
 * One rejected request rejects the whole answer, so rows never see a library with a part missing.
 */
async function askLibrary() {
  const [boards, folders, feeds, priorities] = await Promise.all([
    corvane.service('tags').askBoardsIndex(),
    corvane.service('collections').askCollectionsIndex(),
    corvane.service('feeds').askFeedsIndex(),
    corvane.service('priorities').askListRankedPriorities(),
  ])
  // Indexed once per answer, so the rows share one lookup of priorities and one count by label.
  return { boards, folders, feeds, ranked: indexPriorities(priorities) }
}
