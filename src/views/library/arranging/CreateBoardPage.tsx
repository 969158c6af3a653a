import { useState } from 'react'
import { HttpError } from '../../../core/base/http'
import { getErrorMessage } from '../../../model/error-message'
import type { PageProps } from '../../../navigation/page-manager'
import { Field } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { AccessField, getInitialAccess } from './AccessField'
import { CreatePage } from './CreatePage'
import { createBoardMaker } from './shelf-maker'
import { useName } from './use-name'

interface CreateBoardProps {
  /** The stream in which the article was found. */
  contextStream?: string
  isPersonal?: boolean
}

/** Makes a board, and puts the article on it from which the page was opened. */
export function CreateBoardPage({
  contextStream,
  isPersonal = false,
  pageInfo,
  pageManager,
}: PageProps & CreateBoardProps) {
  const { error, isUsable, name, setError, type } = useName()
  const [access, setAccess] = useState(() => getInitialAccess(isPersonal))
  const [isWaiting, setIsWaiting] = useState(false)
  const [askMake] = useState(createBoardMaker)

  async function create() {
    setIsWaiting(true)
    try {
      const { id } = await askMake(access, { label: name })
      const saving = askSaveEntry({ id, label: name }, pageInfo.key, contextStream)
      // On an own board the article shows at once, and is taken off again if the cloud refuses it.
      if (access === 'team') await saving
      else saving.catch((error) => corvane.service('toast').showError(error))
      await pageManager.askClose()
    } catch (error) {
      setError(describe(error))
      setIsWaiting(false)
    }
  }

  return (
    <CreatePage
      canCreate={isUsable}
      isWaiting={isWaiting}
      pageManager={pageManager}
      title="Create a Board"
      onCreate={create}
    >
      <FormGroup>
        <Field label="Board name">
          <SearchInput error={error} placeholder="e.g. Design Systems" value={name} onChange={type} />
        </Field>
      </FormGroup>
      <AccessField access={access} onChange={setAccess} />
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

function describe(error: unknown): string {
  const refusal = error instanceof HttpError ? error.errorMessage : undefined
  return refusal ?? `Error: ${getErrorMessage(error)}`
}
