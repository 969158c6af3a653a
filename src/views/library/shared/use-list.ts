import { useEffect } from 'react'
import type { Occasions } from '../../../core/base/hear'
import { useAsked } from '../../../core/base/service-hooks'
import { failWhenSlow } from '../../../core/base/tell-when-slow'
import { getErrorMessage } from '../../../model/error-message'

/** Undefined until it has loaded. After a failure, which a toast tells, it is the last known list, or an empty one. */
export function useList<Item>(ask: () => Promise<Item[]>, occasions: Occasions): Item[] | undefined {
  const { answer, error } = useAsked(() => failWhenSlow(ask()), occasions, '')
  useEffect(() => {
    if (error) corvane.service('toast').showError(getErrorMessage(error))
  }, [error])
  return answer ?? (error ? [] : undefined)
}
