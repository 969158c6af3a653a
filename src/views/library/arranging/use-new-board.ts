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
  isPersonal?: boolean
  /** False while its form is closed. */
  isShown?: boolean
}

/** The state of a form that creates a board. */
export function useNewBoard({ isPersonal = false, isShown = true }: Options = {}) {
  const { setError, ...naming } = useName()
  const [access, setAccess] = useState(() => getInitialAccess(isPersonal))
  const [isWaiting, setIsWaiting] = useState(false)
  const [askMake, setAskMake] = useState(createBoardMaker)
  const isSeen = useRef(isShown)
  useEffect(() => {
    isSeen.current = isShown
    return () => {
      isSeen.current = false
    }
  }, [isShown])

  /** Does not create a second board when the user tries again after `goOn` has failed. */
  async function create(goOn: (board: NewBoard) => Promise<void>) {
    // Phone keyboards add a blank after a completed word.
    const label = naming.name.trim()
    setIsWaiting(true)
    try {
      await tellWhenSlow(askMake(access, { label }).then(({ id }) => goOn({ id, label })))
    } catch (error) {
      if (!isSeen.current) corvane.service('toast').showError(describe(error))
      setError(describe(error))
      setIsWaiting(false)
    }
  }

  /** Resets a form that stays open after its board was created. */
  function startAnew() {
    setAskMake(createBoardMaker)
    setIsWaiting(false)
  }

  return { ...naming, access, create, isWaiting, setAccess, startAnew }
}

function describe(error: unknown): string {
  const refusal = error instanceof HttpError ? error.errorMessage : undefined
  return refusal ?? `Error: ${getErrorMessage(error)}`
}
