/*
 * Creates a folder for the team, if wanted with the sources of a personal folder. The picker page
 * returns the folder through a callback and this page keeps it. Its sources are read when the form
 * is sent and not when the folder is picked, so they are as current as the request.
 */
import { useState } from 'react'
import type { Collection } from '../../../model/library/collection'
import type { PageProps } from '../../../navigation/page-manager'
import type { PickedCollection } from '../saving/SelectCollectionPage'
import { toFiledFeed } from './follow-in'
import { createFolderMaker } from './shelf-maker'
import { TeamShelfPage } from './TeamShelfPage'

export function CreateTeamCollectionPage({
  initialCollection,
  pageManager,
}: PageProps & { initialCollection?: Collection }) {
  const [folder, setFolder] = useState<PickedCollection | undefined>(initialCollection)
  const [askMake] = useState(createFolderMaker)

  const pickFolder = () => {
    const tabsManager = corvane.service('tabsManager')
    const onCollectionSelect = (picked?: PickedCollection) => {
      void tabsManager.askBack()
      // A call without a folder clears the choice, and the new folder then gets no copied sources.
      setFolder(picked)
    }
    const props = {
      hasNoneOption: true,
      onCollectionSelect,
      showPersonalCollections: true,
      title: 'Select Folder',
    }
    void tabsManager.askOpenNewPage('selectCollection', { helperPage: true, props })
  }

  return (
    <TeamShelfPage
      askMake={async (draft) => askMake('team', { ...draft, feeds: await askFeeds(folder) })}
      copied={folder?.label}
      copyLabel="Copy Personal Folders"
      descriptionPlaceholder="Describe the purpose of this folder to your teammates"
      pageManager={pageManager}
      title="Create a Team Folder"
      onPickCopied={pickFolder}
    />
  )
}

/**
 * Runs before askMake, so if the sources can't be read no team folder is made. No folder gives
 * undefined, whereas a folder without sources gives an empty list.
 */
async function askFeeds(folder: PickedCollection | undefined) {
  if (!folder) return undefined
  const feeds = await corvane.service('personalcollections').askListCollectionFeeds(folder.id)
  return feeds.map(toFiledFeed)
}
