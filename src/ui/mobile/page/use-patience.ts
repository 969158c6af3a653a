import { useCallback, useEffect, useState } from 'react'
import { stopWaiting } from '../../../core/base/kept-answers'
import type { useAsked } from '../../../core/base/service-hooks'
import { PATIENCE } from '../../../core/base/tell-when-slow'

/** Who has waited long for an answer can ask again; the answer may still come. */
export function usePatience({
  askAgain,
  isAsking,
}: Pick<ReturnType<typeof useAsked>, 'askAgain' | 'isAsking'>) {
  const [isSlow, setIsSlow] = useState(false)
  // The next question has its own time.
  if (isSlow && !isAsking) setIsSlow(false)
  const isWaiting = isAsking && !isSlow
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setIsSlow(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [isWaiting])

  const reload = useCallback(() => {
    stopWaiting()
    setIsSlow(false)
    askAgain()
  }, [askAgain])
  return { isWaiting, reload }
}
