import { AppLauncher, Browser } from '../phone/browser'

/**
 * What is pressed beside the phone leads to a new window, as on any website. Pages for signing in or connecting a
 * service still open on the phone, which waits for their answer.
 */
export function openNewWindows(phone: Element) {
  let isOnPhone = false
  for (const press of ['pointerdown', 'keydown'] as const) {
    addEventListener(press, ({ target }) => (isOnPhone = phone.contains(target as Node)), { capture: true })
  }
  const isForWindow = (url: string) =>
    !isOnPhone && (new URL(url, location.href).origin !== location.origin || url.includes('/media/'))

  const { open } = Browser
  const { openUrl } = AppLauncher
  Browser.open = async (page) => (isForWindow(page.url) ? openWindow(page.url) : open(page))
  AppLauncher.openUrl = async (page) => {
    if (!isForWindow(page.url)) return openUrl(page)
    openWindow(page.url)
    return { completed: true }
  }
}

function openWindow(url: string) {
  open(url, '_blank', 'noopener')
}
