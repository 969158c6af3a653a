import { Loading } from '../../../ui/kit/display/Loading'

export function SplashPage() {
  return <Loading pageCentered />
}
