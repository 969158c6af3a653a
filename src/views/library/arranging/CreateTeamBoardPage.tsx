/*
 * Creates a board for the team, if wanted with a personal board as its model. The picked board is
 * held here, while TeamShelfPage draws the form and hands its draft to askMake, which adds the id
 * of the picked board as importTag.
 */
import { useState } from 'react'
import type { Tag } from '../../../model/library/tag'
import type { PageProps } from '../../../navigation/page-manager'
import { createBoardMaker } from './shelf-maker'
import { TeamShelfPage } from './TeamShelfPage'

export function CreateTeamBoardPage({ initialBoard, pageManager }: PageProps & { initialBoard?: Tag }) {
  const [board, setBoard] = useState(initialBoard)
  // Holds the function that createBoardMaker returns, one for the life of the page.
  const [askMake] = useState(createBoardMaker)

  const pickBoard = () => {
    const tabsManager = corvane.service('tabsManager')
    const onTagSelect = (picked?: Tag | null) => {
      void tabsManager.askBack()
      // Undefined when the user has left without a choice: the last choice stays.
      if (picked !== undefined) setBoard(picked ?? undefined)
    }
    const props = { headerText: 'Select Personal Boards', onTagSelect, showNoneOption: true }
    void tabsManager.askOpenNewPage('selectTag', { helperPage: true, props })
  }

  return (
    <TeamShelfPage
      askMake={(draft) => askMake('team', { ...draft, importTag: board?.id })}
      copied={board?.label}
      copyLabel="Copy Personal Boards"
      descriptionPlaceholder="Describe the purpose of this feed to your teammates"
      pageManager={pageManager}
      title="Create a Team Board"
      onPickCopied={pickBoard}
    />
  )
}
