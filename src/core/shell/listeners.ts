import { Capacitor } from '@capacitor/core'
import { IntegrationIds } from '../../model/account/integrations'
import { pageRoute } from '../../model/address/page-route'
import { extractUrl } from '../../model/address/url-in-text'
import { SessionStore, takeNativeSession } from '../base/native-session'
import { App, Browser, ScreenOrientation, ShareTarget, TextSelection, Theme } from './plugins'
import { appHasStarted } from './shell'

/** Hands the phone's events to the services. Called again it starts over, so that no event is handled twice. */
export async function registerShellListeners(): Promise<void> {
  const canBeSharedTo = Capacitor.isPluginAvailable('ShareTarget')
  await askAll([
    App.removeAllListeners(),
    SessionStore.removeAllListeners(),
    ScreenOrientation.removeAllListeners(),
    TextSelection.removeAllListeners(),
    Theme.removeAllListeners(),
    canBeSharedTo && ShareTarget.removeAllListeners(),
  ])
  await askAll([
    App.addListener('appStateChange', ({ isActive }) => onAppStateChange(isActive)),
    App.addListener('appUrlOpen', ({ url }) => onUrlOpened(url)),
    App.addListener('backButton', () => void corvane.service('tabsManager').onBackButton()),
    ScreenOrientation.addListener('screenOrientationChange', () => corvane.service('resize').onResize()),
    TextSelection.addListener('highlightSelection', () => corvane.service('sharedMenu').onHighlight()),
    TextSelection.addListener('muteSelection', () => corvane.service('sharedMenu').onMute()),
    Theme.addListener('systemThemeChange', () => void corvane.service('mobileTheme').applyTheme()),
    SessionStore.addListener('sessionChange', takeNativeSession),
    canBeSharedTo && ShareTarget.addListener('appContentShare', ({ extras }) => onContentShared(extras)),
  ])
}

/** A phone that lacks one of the plug-ins does without its events. */
async function askAll(requests: unknown[]) {
  for (const result of await Promise.allSettled(requests)) {
    if (result.status === 'rejected') console.warn('[shell] no events of a plug-in', result.reason)
  }
}

function onAppStateChange(isActive: boolean) {
  // Who leaves the app may end it: what they have changed last must not be lost, nor wait for another change.
  void corvane.askFlush()
  if (isActive) {
    void askNewerSettings()
    corvane.service('reader').askRefreshUnreadCountsIfOnline().catch(console.warn)
  }
  corvane.service('tabsManager').broadcastAppStateChange(isActive)
}

/** Another device may have changed them, and lists such as the favorites are saved as a whole. */
async function askNewerSettings() {
  try {
    await corvane.service('preferences').askCatchUp()
  } catch (error) {
    console.warn('[shell] the settings of other devices have to wait', error)
    // A phone that wakes up often has no connection for a moment.
    addEventListener('online', askNewerSettings, { once: true })
  }
}

async function onUrlOpened(url: string) {
  // The link comes from the browser inside the app, which would go on covering it. Fails when none is open.
  Browser.close().catch(() => {})
  const integrationId = IntegrationIds.find((id) => url.startsWith(`tandro://oauth/${id}`))
  if (integrationId) return corvane.service('integrations').markAsConnected(integrationId)
  // The link that started the app is here before the start page, which would replace it.
  await appHasStarted
  const tabsManager = corvane.service('tabsManager')
  tabsManager.uncoverPage()
  await tabsManager.askOpenStartPage(url)
}

async function onContentShared(extras: Record<string, unknown> = {}) {
  await appHasStarted
  const toast = corvane.service('toast')
  if (!corvane.getUserId()) return toast.showError('Please log in')
  const tabsManager = corvane.service('tabsManager')
  tabsManager.uncoverPage()
  const url = extractUrl(String(extras['android.intent.extra.TEXT'] ?? ''))
  try {
    await tabsManager.askOpenNewPage(pageRoute('saveEntry', undefined, { fromUrl: true, url }))
  } catch (error) {
    toast.showError(error)
  }
}
