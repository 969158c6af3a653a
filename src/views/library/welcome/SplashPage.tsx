import { useEffect } from 'react'
import { Loading } from '../../../ui/kit/display/Loading'

/** Only a link leads here, and nothing comes after it by itself. */
export function SplashPage() {
  useEffect(() => void corvane.service('tabsManager').askOpenStartPage(), [])
  return <Loading pageCentered />
}
