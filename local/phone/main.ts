/*
 * Sets two globals: `phone`, which acts as the person holding the device, and `standIns`, the
 * plugin objects behind which a browser page plays the phone. Both are built on the same `app`,
 * `shareTarget`, `textSelection` and `theme`, so what `phone` raises comes from the very objects
 * that `standIns` offers. Copies, haptics, reviews and shares are also noted in `asked`, which can
 * be read as `phone.asked`.
 */
import type { ShellPlugins } from '../../src/core/shell/plugins'
import { app } from './app'
import { asked } from './asked'
import { AppLauncher, Browser } from './browser'
import { askChoice, showNote } from './dialog'
import { EventPlugin } from './events'
import { Phone, shareTarget, textSelection } from './phone'
import { SessionStore } from './session-store'
import { SignInWithApple, SocialLogin } from './sign-in'
import { hideSplashScreen } from './splash-screen'
import { theme } from './theme'

declare global {
  var phone: Phone
}

const orientation = new EventPlugin()
// A turned phone gives the page a new size, and so does whoever drags the window's corner.
addEventListener('resize', () => orientation.raise('screenOrientationChange'))

// The constructor hands over a launch left in session storage right here, before `standIns` is
// set. That link or text therefore has to wait for its first listener.
globalThis.phone = new Phone()
globalThis.standIns = {
  App: app,
  AppLauncher,
  Browser,
  Clipboard: {
    async write({ string }) {
      // Noted before the copy, so the text counts even where the browser refuses to write it.
      asked.copied.push(string)
      await copy(string)
    },
  },
  Haptics: {
    async impact() {
      asked.haptics++
      // Some browsers have no `vibrate`; the count above goes up all the same.
      navigator.vibrate?.(10)
    },
  },
  InAppReview: {
    async requestReview() {
      asked.reviews++
      showNote('The store may ask for a review now.')
    },
  },
  ScreenOrientation: orientation,
  SessionStore: new SessionStore(),
  Share: {
    async share({ title, url }) {
      asked.shared.push({ title, url })
      const isWanted = await askChoice(title, url, [{ label: 'Copy link', value: true }])
      // Closing the dialog without a choice rejects. The entry in `asked.shared` stays, so it
      // tells what was offered and not what was copied.
      if (!isWanted) throw new Error('Share canceled')
      await copy(url)
    },
  },
  ShareTarget: shareTarget,
  SignInWithApple,
  SocialLogin,
  SplashScreen: { hide: async () => hideSplashScreen() },
  TextSelection: textSelection,
  Theme: theme,
} satisfies ShellPlugins & { SessionStore: SessionStore }

/** A phone never refuses; a browser does while the page has no focus. */
async function copy(text: string) {
  // `clipboard` is undefined on a page without a secure context. A refusal is logged and
  // swallowed, so that a write or a share still resolves.
  await navigator.clipboard?.writeText(text).catch(console.warn)
}
