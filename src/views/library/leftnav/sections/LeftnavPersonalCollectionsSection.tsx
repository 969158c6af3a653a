/*
 * Draws the personal feeds from top to bottom: the row for all, the favorites folder, the user's
 * own folders and the uncategorized feeds. askPersonalFolders splits the ranked list into these
 * parts. Only the user's own folders go through useFolderArrangement, so only they can be moved,
 * while the others keep their places.
 */
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Collection } from '../../../../model/library/collection'
import { getAllCategoryId } from '../../../../model/stream/stream-id'
import { All } from '../../../../ui/icons'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavCollectionsSectionMenu } from '../menus/LeftnavCollectionsSectionMenu'
import { LeftnavFolderMenu } from '../menus/LeftnavFolderMenu'
import { LeftnavFolderRow } from '../rows/LeftnavFolderRow'
import { LeftnavPersonalFolderRow } from '../rows/LeftnavPersonalFolderRow'
import { MobileLeftnavListRow } from '../rows/MobileLeftnavListRow'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import { LeftnavHeading } from './LeftnavHeading'
import { useSectionAnswer } from './LibraryFailures'
import { useFolderArrangement } from './use-arrangement'

/**
 * Must stay the same array between drawings, because useArrangement takes another array for a new
 * list and drops what it shows.
 */
const none: Collection[] = []

/** The user's own folders, between those that every account may have. */
export function LeftnavPersonalCollectionsSection() {
  const isEditMode = useLeftnavEditMode()
  const openSheet = useOpenSheet()
  const { answer } = useSectionAnswer(askPersonalFolders, {
    personalcollections: ['onCollectionsChanged', 'onCollectionsOrderChanged'],
    leftnav: ['onHideCollectionDragDropPlaceholders'],
  })
  // Called before the early returns, since React needs the same hooks in the same order at each
  // drawing.
  const folders = useFolderArrangement(LeftnavSectionKeys.personalCollections, answer?.folders ?? none)
  if (!answer) return null
  const { all, favorites, uncategorized } = answer
  // The row for all doesn't count here: with nothing but that, the section stays away.
  if (folders.length === 0 && !favorites && !uncategorized) return null

  const openMenu = () => openSheet((onClose) => <LeftnavCollectionsSectionMenu onClose={onClose} />)
  const openFolderMenu = (folder: Collection) =>
    openSheet((onClose) => <LeftnavFolderMenu collection={folder} onClose={onClose} />)
  // For the two folders with a fixed place. No drag settings are passed, and the menu is the same
  // as for the row of all.
  const drawFixedFolder = (folder: Collection) => (
    <LeftnavFolderRow
      expandableId={folder.id}
      feeds={folder.feeds}
      id={folder.id}
      label={folder.label}
      uri={folder.uri}
      onMoreClick={() => openFolderMenu(folder)}
    />
  )
  return (
    <div className="MobileLeftnavList__feed-list">
      <LeftnavHeading onClick={openMenu}>
        {corvane.hasBusinessAccess() ? 'Personal Feeds' : 'Feeds'}
      </LeftnavHeading>
      {all && (
        <MobileLeftnavListRow
          isEditable
          iconComponent={All}
          linkUri={all.uri}
          streamId={all.id}
          onMoreClick={() => openFolderMenu(all)}
        >
          All
        </MobileLeftnavListRow>
      )}
      {favorites && drawFixedFolder(favorites)}
      {folders.map((folder) => (
        <LeftnavPersonalFolderRow key={folder.id} collection={folder} isDragDisabled={!isEditMode} />
      ))}
      {uncategorized && drawFixedFolder(uncategorized)}
    </div>
  )
}

async function askPersonalFolders() {
  const service = corvane.service('personalcollections')
  // Without an id there is nothing to look up. Promise.all passes the undefined through, and the
  // row is left out.
  const allId = getAllCategoryId()
  const [all, ranked] = await Promise.all([
    allId ? service.askLookupCollection(allId) : undefined,
    service.askListRankedCollections(),
  ])
  // Each ranked folder goes to one part at most. From must, A, an empty uncategorized and B come
  // favorites = must, uncategorized = undefined and folders = A, B. The empty one is dropped
  // entirely, as the filter for folders excludes it whether or not it has feeds.
  return {
    all,
    favorites: ranked.find(({ isGlobalMust }) => isGlobalMust),
    // Nobody has made it, and nobody can delete it once it is empty.
    uncategorized: ranked.find((folder) => folder.isGlobalUncategorized && folder.feeds.length > 0),
    folders: ranked.filter(
      ({ isGlobalMust, isGlobalUncategorized }) => !isGlobalMust && !isGlobalUncategorized,
    ),
  }
}
