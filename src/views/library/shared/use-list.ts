import { useEffect } from 'react'
import type { Occasions } from '../../../core/base/hear'
import { useAsked } from '../../../core/base/service-hooks'
import { getErrorMessage } from '../../../model/error-message'

/** Undefined until it is known. One that can't be had is told in a toast, and then the last one stands, or none. */
export function useList<Item>(ask: () => Promise<Item[]>, occasions: Occasions): Item[] | undefined {
  const { answer, error } = useAsked(ask, occasions, '')
  useEffect(() => {
    if (error) corvane.service('toast').showError(getErrorMessage(error))
  }, [error])
  return answer ?? (error ? [] : undefined)
}
