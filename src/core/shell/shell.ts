import { buildSupportMailto } from '../../model/account/support-mail'
import { isOpenable, toContactAddress } from '../../model/address/web-address'
import { type BrowserChoice, BrowserChoices, type MobileTheme } from '../../model/preferences/values'
import { settings } from '../base/settings'
import {
  App,
  AppLauncher,
  Browser,
  Clipboard,
  Haptics,
  InAppReview,
  Share,
  type ShownTheme,
  SignInWithApple,
  SocialLogin,
  SplashScreen,
  Theme,
} from './plugins'

/**
 * Opens a page in the browser that the user prefers, or in the given one. Mails and calls go to the phone's apps for
 * them: the browser inside the app can't show them.
 */
export async function openUrl(url: string, mode: 'auto' | BrowserChoice = 'auto'): Promise<unknown> {
  if (!isOpenable(url)) {
    corvane.service('toast').showError('Invalid url')
    return
  }
  const contact = toContactAddress(url)
  if (contact) return openContact(contact)
  const browser = mode === 'auto' ? corvane.service('preferences').getPreference('browser.mobile') : mode
  return browser === BrowserChoices.system ? AppLauncher.openUrl({ url }) : Browser.open({ url })
}

/** Tablets often have no app for calls, and some phones none for mails. */
async function openContact(url: string) {
  const answer = await AppLauncher.openUrl({ url })
  if (!answer.completed) corvane.service('toast').showError('No app on your phone can open this')
  return answer
}

export async function shareUrl(title: string, url: string): Promise<void> {
  try {
    await Share.share({ title, text: title, url })
  } catch (error) {
    const isCancelled = error instanceof Error && error.message === 'Share canceled'
    if (!isCancelled) throw error
  }
}

export async function copyToClipboard(text: string): Promise<void> {
  return Clipboard.write({ string: text })
}

export async function exitApp(): Promise<void> {
  return App.exitApp()
}

/** Opens the phone's mail app with a message to support, addressed and signed. */
export function openSupportEmail(): void {
  buildSupportMailto()
    .then((link) => openUrl(link))
    .catch((error) => console.error('the support mail could not be prepared', error))
}

export function hapticFeedback(): void {
  void Haptics.impact({ style: 'LIGHT' })
}

/** Called once the first page is open, or when it is clear that none will. */
export async function hideSplashScreen(): Promise<void> {
  announceStart()
  return SplashScreen.hide()
}

let announceStart: () => void
export const appHasStarted = new Promise<void>((resolve) => {
  announceStart = resolve
})

/** Asks the store for its review prompt; whether it shows one is its own decision. */
export async function askStoreReview(): Promise<void> {
  return InAppReview.requestReview()
}

/** Answers the theme now shown: for "auto", the one that follows the phone. */
export async function setNativeTheme(theme: MobileTheme): Promise<ShownTheme> {
  return (await Theme.setTheme({ theme })).theme
}

export async function initSocialLogin(): Promise<void> {
  const { googleWebClientId: webClientId, googleIosClientId: iOSClientId } = settings
  return SocialLogin.initialize({ google: { webClientId, iOSClientId } })
}

/** Never fails: the sign-in service tells the user what went wrong. */
export async function googleNativeLogin(): Promise<void> {
  const auth = corvane.service('auth')
  try {
    const options = { scopes: ['profile', 'email'], forcePrompt: true }
    const { result } = await SocialLogin.login({ provider: 'google', options })
    await auth.finishGoogleNativeAuth({
      auth: result.idToken,
      googleId: result.profile.id,
      userEmail: result.profile.email,
      tokenType: 'idToken',
    })
  } catch (error) {
    auth.finishWithError(error)
  }
}

/** Never fails, as with Google. */
export async function appleNativeLogin(): Promise<void> {
  const auth = corvane.service('auth')
  try {
    const { response } = await SignInWithApple.authorize({
      clientId: settings.appleClientId,
      scopes: 'email name',
    })
    await auth.finishAppleNativeAuth({ idToken: response?.identityToken, user: response?.user })
  } catch (error) {
    auth.finishWithError(error)
  }
}
