import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

declare global {
  /** What the plug-ins find when the app runs in a browser, by plug-in name. */
  var standIns: Record<string, unknown> | undefined
}

/** A plug-in that tells of events: by name, with what comes with each. */
interface RaisesEvents<Events> {
  addListener<Name extends keyof Events>(
    event: Name,
    listener: (data: Events[Name]) => void,
  ): Promise<PluginListenerHandle>
  removeAllListeners(): Promise<void>
}

export type ShownTheme = 'white' | 'black'

/** What the app uses of the shell's plug-ins. */
export interface ShellPlugins {
  App: RaisesEvents<{
    appStateChange: { isActive: boolean }
    appUrlOpen: { url: string }
    backButton: object
  }> & { exitApp(): Promise<void> }
  /** Opens an address in the app that the phone has for it. */
  AppLauncher: { openUrl(options: { url: string }): Promise<{ completed: boolean }> }
  /** The browser inside the app. */
  Browser: { open(options: { url: string }): Promise<void>; close(): Promise<void> }
  Clipboard: { write(options: { string: string }): Promise<void> }
  Haptics: { impact(options: { style: 'LIGHT' }): Promise<void> }
  InAppReview: { requestReview(): Promise<void> }
  ScreenOrientation: RaisesEvents<{ screenOrientationChange: object }>
  Share: { share(options: { title: string; text: string; url: string }): Promise<unknown> }
  /** Takes what other apps share into this one; not every shell has it. */
  ShareTarget: RaisesEvents<{ appContentShare: { extras?: Record<string, unknown> } }>
  SignInWithApple: {
    authorize(options: { clientId: string; scopes: string }): Promise<{
      response?: { identityToken: string; user: string | null }
    }>
  }
  SocialLogin: {
    initialize(options: { google: { webClientId: string; iOSClientId: string } }): Promise<void>
    login(options: {
      provider: 'google'
      options: { scopes: string[]; forcePrompt: boolean }
    }): Promise<{ result: { idToken: string | null; profile: { id: string | null; email: string | null } } }>
  }
  SplashScreen: { hide(): Promise<void> }
  /** The app's own actions in the phone's text-selection menu. */
  TextSelection: RaisesEvents<{ highlightSelection: object; muteSelection: object }>
  Theme: RaisesEvents<{ systemThemeChange: object }> & {
    setTheme(options: { theme: ShownTheme | 'auto' }): Promise<{ theme: ShownTheme }>
  }
}

const plugin = <Name extends keyof ShellPlugins>(name: Name) =>
  registerPlugin<ShellPlugins[Name]>(name, { web: () => globalThis.standIns?.[name] })

export const App = plugin('App')
export const AppLauncher = plugin('AppLauncher')
export const Browser = plugin('Browser')
export const Clipboard = plugin('Clipboard')
export const Haptics = plugin('Haptics')
export const InAppReview = plugin('InAppReview')
export const ScreenOrientation = plugin('ScreenOrientation')
export const Share = plugin('Share')
export const ShareTarget = plugin('ShareTarget')
export const SignInWithApple = plugin('SignInWithApple')
export const SocialLogin = plugin('SocialLogin')
export const SplashScreen = plugin('SplashScreen')
export const TextSelection = plugin('TextSelection')
export const Theme = plugin('Theme')
