/*
 * Stands in for the ways a phone opens addresses, and notes each one in asked. Pages of the same
 * origin appear in a frame inside a dialog; for others a sheet offers a new tab.
 */
import { app } from './app'
import { asked } from './asked'
import { askChoice, element, openDialog } from './dialog'

let shown: HTMLDialogElement | undefined

/** The browser inside the app. It really shows pages of the local cloud, as for signing in. */
export const Browser = {
  async open({ url }: { url: string }) {
    const { origin, protocol } = new URL(url, location.href)
    // Relative addresses are resolved first, so "/cloud/" passes, while "mailto:" is refused
    // before anything is noted.
    if (!/^https?:$/.test(protocol)) throw new Error('Unable to display URL')
    asked.opened.push({ url, browser: 'in-app' })
    if (origin === location.origin) showPage(url)
    else void offerNewTab(url, 'a browser inside the app')
  },

  async close() {
    // Harmless without an open page: closing a closed dialog does nothing.
    shown?.close()
  },
}

/** Every other app that opens addresses: the phone's browser, and those for mails and calls. */
export const AppLauncher = {
  async openUrl({ url }: { url: string }) {
    asked.opened.push({ url, browser: 'system' })
    void offerNewTab(url, /^https?:/i.test(url) ? "the phone's browser" : 'another app')
    return { completed: true }
  },
}

function showPage(url: string) {
  const frame = document.createElement('iframe')
  frame.src = url
  const done = element('button', 'Done')
  const browser = openDialog('browser', done, frame)
  // Closing the previous page also removes its message listener, through its own close handler.
  shown?.close()
  shown = browser

  const takeLink = ({ origin, source, data }: MessageEvent) => {
    // The origin alone is not enough, since the app's own window shares it; the source must be
    // this very frame.
    const isFromPage = origin === location.origin && source === frame.contentWindow
    if (isFromPage && data?.type === 'tandro-open-url')
      app.raise('appUrlOpen', { url: String(data.url) }, true)
  }
  addEventListener('message', takeLink)
  done.addEventListener('click', () => browser.close())
  browser.addEventListener('close', () => removeEventListener('message', takeLink))
}

async function offerNewTab(url: string, place: string) {
  const choices = [{ label: 'Open in a new tab', value: true }]
  // A dismissed sheet resolves with undefined, so no tab opens.
  if (await askChoice(`On a phone, ${place} opens`, url, choices)) window.open(url, '_blank', 'noopener')
}
