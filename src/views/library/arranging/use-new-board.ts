import { useEffect, useRef, useState } from 'react'
import { HttpError } from '../../../core/base/http'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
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
  const isClosed = useRef(false)
  useEffect(() => {
    isClosed.current = false
    return () => {
      isClosed.current = true
    }
  }, [])

  /** Who has to try again, as something has failed after the board was made, gets no second one. */
  async function create(goOn: (board: NewBoard) => Promise<void>) {
    // A phone's keyboard adds a blank to the words that it completes.
    const label = naming.name.trim()
    setIsWaiting(true)
    try {
      await tellWhenSlow(askMake(access, { label }).then(({ id }) => goOn({ id, label })))
    } catch (error) {
      if (isClosed.current) corvane.service('toast').showError(describe(error))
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
