import { type ReactNode, useEffect, useState } from 'react'
import { PATIENCE } from '../../../core/base/tell-when-slow'
import { Loading } from '../../kit/display/Loading'
import { PageFailure } from './PageFailure'

interface PageLoadingProps {
  /** What tells that something loads, where it doesn't have the page to itself. */
  children?: ReactNode
  onReload: () => void
}

/** What a page shows until it has what it is about. Who has waited long can ask again; the answer may still come. */
export function PageLoading({ children = <Loading pageCentered />, onReload }: PageLoadingProps) {
  const [isSlow, setIsSlow] = useState(false)
  useEffect(() => {
    if (isSlow) return
    const timer = setTimeout(() => setIsSlow(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [isSlow])

  if (!isSlow) return children
  const reload = () => {
    setIsSlow(false)
    onReload()
  }
  return <PageFailure error="No answer from Tandro yet" onReload={reload} />
}
