import { StrictMode } from 'react'
import { createRoot, type Root } from 'react-dom/client'
import { clientType, clientVersion } from '../core/base/client'
import { startCrashReports } from '../core/base/crash-reports'
import { getCachedNativeSession, loadNativeSession } from '../core/base/native-session'
import { createServiceContainer } from '../core/base/service-container'
import { settings } from '../core/base/settings'
import { registerShellListeners } from '../core/shell/listeners'
import { hideSplashScreen, initSocialLogin } from '../core/shell/shell'
import { pageRegistry } from '../navigation/page-registry'
import { queryClient } from '../services/queries/query-client'
import { App } from './App'
import { RootErrorBoundary } from './RootErrorBoundary'
import { serviceTable } from './services'

declare global {
  var BACKEND: string
  var AUTH_BACKEND: string
  var tandroApplicationType: string
  var tandroApplicationVersion: string
  /** Defined by the host page. */
  var askShowOfflineEmptyState: (() => void) | undefined
}

globalThis.BACKEND = settings.cloudBase
globalThis.AUTH_BACKEND = settings.authBase
globalThis.tandroApplicationType = clientType
globalThis.tandroApplicationVersion = clientVersion

let root: Root | undefined

/** Brings the app up: session, services, root view, and only then the phone's events. */
export async function bootApp(startUrl?: string) {
  try {
    startCrashReports()
    // Nobody needs it before they sign in, and some phones don't answer.
    initSocialLogin().catch((error) => console.warn('native sign-in is not available', error))
    await loadNativeSession()
    if (!getCachedNativeSession()) fetchWelcomePage()
    await renderApp(startUrl)
  } catch (error) {
    console.error('failed to boot app - 1', error)
    globalThis.askShowOfflineEmptyState?.()
    await hideSplashScreen()
    return
  }
  await registerShellListeners()
}

/** While the cloud answers that nobody is here. */
function fetchWelcomePage() {
  pageRegistry.askPage('welcome').catch(() => undefined)
}

async function renderApp(startUrl?: string) {
  root?.unmount()
  globalThis.corvane = createServiceContainer(serviceTable)
  await corvane.askSyncIdentity()
  render(startUrl)
  // Signing out starts over: nothing that the last user saw or asked for may stay.
  corvane.onAfterIdentitySync = () => {
    root?.unmount()
    queryClient.clear()
    render(startUrl)
  }
}

function render(startUrl?: string) {
  const element = document.getElementById('app')
  if (!element) throw new Error('The host page has no element "app"')
  root = createRoot(element)
  // Before the app is drawn: the page then comes with the first frame.
  const startPage = corvane.isOffline()
    ? undefined
    : corvane.service('tabsManager').askOpenStartPage(startUrl ?? corvane.service('auth').takeNextUri())
  root.render(
    <StrictMode>
      <RootErrorBoundary>
        <App startPage={startPage} />
      </RootErrorBoundary>
    </StrictMode>,
  )
}
