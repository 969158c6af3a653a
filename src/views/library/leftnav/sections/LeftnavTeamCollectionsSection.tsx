/*
 * Lists the team folders that the user follows, under a row for all of them and followed by a row
 * that leads to more. askTeamFolders supplies both parts, and useFolderArrangement lays drops and
 * previews over the folders alone. The heading and the rows open their menus through the shared
 * sheet.
 */
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Collection } from '../../../../model/library/collection'
import { getUserEnterpriseCategoryId } from '../../../../model/stream/stream-id'
import { All } from '../../../../ui/icons'
import { Loading } from '../../../../ui/kit/display/Loading'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavCollectionsSectionMenu } from '../menus/LeftnavCollectionsSectionMenu'
import { LeftnavFolderMenu } from '../menus/LeftnavFolderMenu'
import { LeftnavTeamFolderRow } from '../rows/LeftnavTeamFolderRow'
import { MobileLeftnavListRow } from '../rows/MobileLeftnavListRow'
import { useLeftnavEditMode } from '../use-leftnav-edit-mode'
import { LeftnavHeading } from './LeftnavHeading'
import { LeftnavMoreRow } from './LeftnavMoreRow'
import { useSectionAnswer } from './LibraryFailures'
import { useFolderArrangement } from './use-arrangement'

/**
 * The same array each time, or a preview shown before the answer would be lost at the next
 * drawing.
 */
const none: Collection[] = []

/** The folders of the team that the user follows. */
export function LeftnavTeamCollectionsSection() {
  const isEditMode = useLeftnavEditMode()
  const openSheet = useOpenSheet()
  const { answer, hasFailed } = useSectionAnswer(askTeamFolders, {
    profile: ['onProfileChanged'],
    enterprisecollections: ['onCollectionsChanged', 'onCollectionsOrderChanged'],
    leftnav: ['onHideCollectionDragDropPlaceholders'],
  })
  // Also takes in folders from the personal space. When one has been moved here with a position,
  // its id goes into the saved order even if the list doesn't hold it yet.
  const folders = useFolderArrangement(LeftnavSectionKeys.teamCollections, answer?.folders ?? none)
  // Only after the hooks, which have to run at each drawing whatever the access is.
  if (!corvane.hasBusinessAccess()) return null
  // Loading and failure are told apart by hasFailed, as the answer is undefined in both. A failure
  // leaves the section empty, since its message and the reload button stand above all sections.
  if (!answer)
    return hasFailed ? null : <Loading className="MobileLeftnavList__loading" details="Team Folders" />

  const { all } = answer
  const openMenu = () => openSheet((onClose) => <LeftnavCollectionsSectionMenu team onClose={onClose} />)
  return (
    <>
      <div className="MobileLeftnavList__feed-list">
        <LeftnavHeading onClick={openMenu}>Team Feeds</LeftnavHeading>
        {all && (
          <MobileLeftnavListRow
            isEditable
            iconComponent={All}
            linkUri={all.uri}
            streamId={all.id}
            onMoreClick={() =>
              openSheet((onClose) => <LeftnavFolderMenu team collection={all} onClose={onClose} />)
            }
          >
            All
          </MobileLeftnavListRow>
        )}
        {folders.map((folder) => (
          <LeftnavTeamFolderRow key={folder.id} collection={folder} isDragDisabled={!isEditMode} />
        ))}
      </div>
      <LeftnavMoreRow route="discoverCollections">More Feeds</LeftnavMoreRow>
    </>
  )
}

async function askTeamFolders() {
  const service = corvane.service('enterprisecollections')
  // Asked side by side. If either fails there is no answer at all, so the folders are not drawn
  // without the lookup having succeeded.
  const [all, folders] = await Promise.all([
    service.askLookupCollection(getUserEnterpriseCategoryId() ?? ''),
    service.askListRankedSubscribedCollections(),
  ])
  return { all, folders }
}
