import { useEffect, useState } from 'react'
import { PATIENCE } from '../../../core/base/tell-when-slow'
import { Loading } from '../../kit/display/Loading'
import { PageFailure } from './PageFailure'

/** What a page shows until it has what it is about. Who has waited long can ask again; the answer may still come. */
export function PageLoading({ onReload }: { onReload: () => void }) {
  const [isSlow, setIsSlow] = useState(false)
  useEffect(() => {
    if (isSlow) return
    const timer = setTimeout(() => setIsSlow(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [isSlow])

  if (!isSlow) return <Loading pageCentered />
  const reload = () => {
    setIsSlow(false)
    onReload()
  }
  return <PageFailure error="No answer from Tandro yet" onReload={reload} />
}
