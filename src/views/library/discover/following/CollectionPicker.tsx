/*
 * Loads the user's folders and shows them in sections under headings, filtered by the typed text.
 * `askFolders` gathers three lists: personal folders, followed team folders and other team
 * folders. Joined, they serve the empty state, the suggestion and the hint; for the sections, each
 * is filtered on its own. A click only passes the folder to `onSelect`, so the caller decides
 * between adding and removing. The caller also has to store the last folder, which is just read
 * here.
 */
import { useState } from 'react'
import { jsonLocalStorage } from '../../../../core/base/json-local-storage'
import { useAsked } from '../../../../core/base/service-hooks'
import type { Collection } from '../../../../model/library/collection'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import { normalizeText } from '../../../../model/text/diacritics'
import { Folder, Icon, Team } from '../../../../ui/icons'
import { Text } from '../../../../ui/kit/base/Text'
import { Loading } from '../../../../ui/kit/display/Loading'
import { InputMenu } from '../../../../ui/kit/menu/InputMenu'
import { MenuGroupLabel } from '../../../../ui/kit/menu/MenuGroupLabel'
import { PageLoading } from '../../../../ui/mobile/page/PageLoading'
import { folderOccasions } from '../../shared/folder-occasions'
import { AddRemoveMenuItem } from './AddRemoveMenuItem'
import './CollectionPicker.css'

/** Key in the web storage for the folder into which the user has last followed a source. */
export const LastFolderKey = 'collectionPickerContextId'

interface CollectionPickerProps {
  feedId: string
  inputMenuWidth?: number
  onFilterChange?: (text: string) => void
  onSelect: (folder: Collection) => void
}

/** The folders to which a source can be added, with a search field. */
export function CollectionPicker({
  feedId,
  inputMenuWidth,
  onFilterChange,
  onSelect,
}: CollectionPickerProps) {
  // Read once, so that the suggestion doesn't change while the picker is open.
  const [lastFolderId] = useState(() => jsonLocalStorage.get(LastFolderKey))
  const [filter, setFilter] = useState('')
  const asked = useAsked(askFolders, folderOccasions, feedId)
  const folders = asked.answer
  if (!folders || asked.error) {
    return (
      <div className="CollectionPicker__loading">
        <PageLoading asked={asked}>
          <Loading details="feeds" />
        </PageLoading>
      </div>
    )
  }
  const all = [...folders.personal, ...folders.followed, ...folders.others]
  if (all.length === 0) {
    return (
      <Text size="02" className="CollectionPicker__empty">
        Organize the feeds you want to follow into folders
      </Text>
    )
  }

  // Not filtered, so the suggestion stays whatever is typed. The same folder can appear again in
  // its own section, which is why the row keys below include the heading. An id that matches no
  // folder gives no suggestion.
  const suggested = all.filter(({ id }) => id === lastFolderId)
  // Without team folders, a heading is needed only to set the list apart from the suggestion. An
  // empty heading isn't drawn.
  const personalHeading = suggested.length > 0 ? 'Folders' : ''
  const sections = [
    ['Suggested', suggested],
    ['Team Folders', findFolders(folders.followed, filter)],
    [
      corvane.hasBusinessAccess() ? 'Personal Folders' : personalHeading,
      findFolders(folders.personal, filter),
    ],
    ['Team Feeds You Do Not Follow', findFolders(folders.others, filter)],
  ] as const
  return (
    <InputMenu
      hint={findFolders(all, filter).length === 0 && 'No folders found.'}
      menuItems={sections.flatMap(([heading, section]) => [
        section.length > 0 && heading && <MenuGroupLabel key={heading}>{heading}</MenuGroupLabel>,
        ...section.map((folder) => (
          <AddRemoveMenuItem
            key={`${heading} ${folder.id}`}
            highlightedText={filter}
            label={folder.label}
            selected={folder.containsFeed(feedId)}
            visual={
              <Icon glyph={classifyStreamId(folder.id).isEnterprise ? Team : Folder} color="tertiary" />
            }
            onClick={() => onSelect(folder)}
          />
        )),
      ])}
      onChange={(text) => {
        setFilter(text)
        // The owner gets the text as well, because it may be used for the name of a new folder.
        onFilterChange?.(text)
      }}
      placeholder="Find folder"
      value={filter}
      width={inputMenuWidth}
    />
  )
}

async function askFolders() {
  // Both are asked at the same time. `askTeamFolders` turns failed requests into empty lists, so a
  // failure to list the personal folders is what makes the picker show an error.
  const [personal, team] = await Promise.all([
    corvane.service('personalcollections').askListCollections(),
    askTeamFolders(),
  ])
  return { personal, ...team }
}

/**
 * The folders of the team, which only editors can change. If they can't be loaded, the picker still shows personal
 * folders.
 */
async function askTeamFolders(): Promise<{ followed: Collection[]; others: Collection[] }> {
  const none = { followed: [], others: [] }
  if (!corvane.hasEditorBusinessAccess()) return none
  const team = corvane.service('enterprisecollections')
  try {
    // The two lists come together or not at all: if one request fails, the folders from the other
    // are left out too.
    const [followed, others] = await Promise.all([
      team.askListSubscribedCollections(),
      team.askListNonSubscribedCollections(),
    ])
    return { followed, others }
  } catch (error) {
    corvane.service('toast').showError(error)
    return none
  }
}

/** The folders whose labels contain the text, those with the earliest match first. */
function findFolders(folders: Collection[], text: string): Collection[] {
  // With "ch", "Chéss" matches at 0, "Tech" at 2 and "Search" at 4, so they are shown in that
  // order. An empty text matches every label at 0, and since sorting is stable, the folders then
  // keep the order in which they came.
  const placeOf = ({ label }: Collection) => normalizeText(label).indexOf(normalizeText(text))
  return folders
    .filter((folder) => placeOf(folder) >= 0)
    .toSorted((one, other) => placeOf(one) - placeOf(other))
}
