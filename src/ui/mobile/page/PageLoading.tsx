import type { ReactNode } from 'react'
import type { useAsked } from '../../../core/base/service-hooks'
import { Loading } from '../../kit/display/Loading'
import { PageFailure } from './PageFailure'
import { usePatience } from './use-patience'

interface PageLoadingProps {
  asked: Pick<ReturnType<typeof useAsked>, 'askAgain' | 'error' | 'isAsking'>
  /** What tells that something loads, where it doesn't have the page to itself. */
  children?: ReactNode
}

/** What a page shows until it has what it is about, or why it can't be had. */
export function PageLoading({ asked, children = <Loading pageCentered /> }: PageLoadingProps) {
  const { error, isAsking } = asked
  const { isWaiting, reload } = usePatience(asked)
  if (isWaiting) return children
  return <PageFailure error={isAsking ? 'No answer from Tandro yet' : error} onReload={reload} />
}
