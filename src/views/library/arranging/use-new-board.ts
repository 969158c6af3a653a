import { useState } from 'react'
import { HttpError } from '../../../core/base/http'
import { getErrorMessage } from '../../../model/error-message'
import { getInitialAccess } from './AccessField'
import { createBoardMaker } from './shelf-maker'
import { useName } from './use-name'

interface NewBoard {
  id: string
  label: string
}

interface Options {
  initialName?: string
  isPersonal?: boolean
}

/** A board that somebody is about to make. */
export function useNewBoard({ initialName, isPersonal = false }: Options = {}) {
  const { setError, ...naming } = useName(initialName)
  const [access, setAccess] = useState(() => getInitialAccess(isPersonal))
  const [isWaiting, setIsWaiting] = useState(false)
  const [askMake] = useState(createBoardMaker)

  /** Who has to try again, as something has failed after the board was made, gets no second one. */
  async function create(goOn: (board: NewBoard) => Promise<void>) {
    // A phone's keyboard adds a blank to the words that it completes.
    const label = naming.name.trim()
    setIsWaiting(true)
    try {
      const { id } = await askMake(access, { label })
      await goOn({ id, label })
    } catch (error) {
      setError(describe(error))
      setIsWaiting(false)
    }
  }

  return { ...naming, access, create, isWaiting, setAccess }
}

function describe(error: unknown): string {
  const refusal = error instanceof HttpError ? error.errorMessage : undefined
  return refusal ?? `Error: ${getErrorMessage(error)}`
}
