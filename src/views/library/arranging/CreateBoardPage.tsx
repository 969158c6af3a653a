import type { PageProps } from '../../../navigation/page-manager'
import { Field } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { AccessField } from './AccessField'
import { CreatePage } from './CreatePage'
import { useNewBoard } from './use-new-board'

interface CreateBoardProps {
  /** The stream in which the article was found. */
  contextStream?: string
  isPersonal?: boolean
}

/** Creates a board. If the page was opened from an article, the article is saved to it. */
export function CreateBoardPage({
  contextStream,
  isPersonal = false,
  pageInfo,
  pageManager,
}: PageProps & CreateBoardProps) {
  const board = useNewBoard({ isPersonal })

  const create = () =>
    board.create(async (made) => {
      const saving = askSaveEntry(made, pageInfo.key, contextStream)
      // On a personal board, the article appears before the cloud has answered. It is removed again when the cloud
      // refuses.
      if (board.access === 'team') await saving
      else saving.catch((error) => corvane.service('toast').showError(error))
      await pageManager.askLeave()
    })

  return (
    <CreatePage
      canCreate={board.isUsable}
      isWaiting={board.isWaiting}
      pageManager={pageManager}
      title="Create a Board"
      onCreate={create}
    >
      <FormGroup>
        <Field label="Board name">
          <SearchInput
            error={board.error}
            placeholder="e.g. Design Systems"
            value={board.name}
            onChange={board.type}
          />
        </Field>
      </FormGroup>
      <AccessField access={board.access} onChange={board.setAccess} />
    </CreatePage>
  )
}

async function askSaveEntry(
  board: { id: string; label: string },
  entryId: string | undefined,
  contextStream: string | undefined,
) {
  if (entryId) await corvane.service('reader').askTagEntries([entryId], board, { contextStream })
}
