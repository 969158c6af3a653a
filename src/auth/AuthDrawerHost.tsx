import { uiStore, useUiState } from '../core/base/ui-store'
import { AuthDrawer } from './AuthDrawer'

/** Shows the sign-in drawer while a flow is asked for. */
export function AuthDrawerHost() {
  const signInFlow = useUiState((state) => state.signInFlow)
  if (!signInFlow) return null
  return <AuthDrawer initialFlow={signInFlow} onClose={() => uiStore.set({ signInFlow: undefined })} />
}
