import type { PreferenceValues } from '../../services/preferences/preference-values'
import { unbuilt } from '../base/unbuilt'
import {
  App,
  AppLauncher,
  Browser,
  Clipboard,
  Haptics,
  InAppReview,
  Share,
  type ShownTheme,
  SplashScreen,
  Theme,
} from './plugins'

/** Opens an address outside the app, in the browser that the user prefers or in the given one. */
export async function openUrl(
  url: string,
  mode: 'auto' | PreferenceValues['browser.mobile'] = 'auto',
): Promise<unknown> {
  const browser = mode === 'auto' ? corvane.service('preferences').getPreference('browser.mobile') : mode
  return browser === 'system' ? AppLauncher.openUrl({ url }) : Browser.open({ url })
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
  await App.exitApp()
}

export function openSupportEmail(): void {
  unbuilt()
}

export function hapticFeedback(): void {
  void Haptics.impact({ style: 'LIGHT' })
}

export async function hideSplashScreen(): Promise<void> {
  await SplashScreen.hide()
}

/** Asks the store for its review prompt; whether it shows one is its own decision. */
export async function askStoreReview(): Promise<void> {
  await InAppReview.requestReview()
}

/** Answers the theme now shown: for "auto", the one that follows the phone. */
export async function setNativeTheme(theme: PreferenceValues['theme.mobile']): Promise<ShownTheme> {
  const applied = await Theme.setTheme({ theme })
  return applied.theme
}

export async function initSocialLogin(): Promise<void> {
  unbuilt()
}

export async function googleNativeLogin(): Promise<void> {
  unbuilt()
}

export async function appleNativeLogin(): Promise<void> {
  unbuilt()
}

/** Replaces every listener for the shell's events. */
export async function registerShellListeners(): Promise<void> {
  unbuilt()
}
