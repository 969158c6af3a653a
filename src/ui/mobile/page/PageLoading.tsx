import { type ReactNode, useEffect, useState } from 'react'
import { stopWaiting } from '../../../core/base/kept-answers'
import type { useAsked } from '../../../core/base/service-hooks'
import { PATIENCE } from '../../../core/base/tell-when-slow'
import { Loading } from '../../kit/display/Loading'
import { PageFailure } from './PageFailure'

interface PageLoadingProps {
  asked: Pick<ReturnType<typeof useAsked>, 'askAgain' | 'error' | 'isAsking'>
  /** What tells that something loads, where it doesn't have the page to itself. */
  children?: ReactNode
}

/**
 * What a page shows until it has what it is about, or why it can't be had. Who has waited long can ask again; the answer
 * may still come.
 */
export function PageLoading({ asked, children = <Loading pageCentered /> }: PageLoadingProps) {
  const { askAgain, error, isAsking } = asked
  const [isSlow, setIsSlow] = useState(false)
  const isWaiting = isAsking && !isSlow
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setIsSlow(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [isWaiting])

  if (isWaiting) return children
  const reload = () => {
    stopWaiting()
    setIsSlow(false)
    askAgain()
  }
  return <PageFailure error={isAsking ? 'No answer from Tandro yet' : error} onReload={reload} />
}
