import type { HtmlTagDescriptor } from 'vite'

const id = 'splash-screen'

/** Stands in the host page itself, so that it is there before any script; touches and measurements pass through it. */
export const splashScreen: HtmlTagDescriptor = {
  tag: 'div',
  attrs: { id },
  injectTo: 'body-prepend',
  children: `
    <style>
      #${id} { position: fixed; inset: 0; z-index: 20000; display: grid; place-items: center; pointer-events: none; background: #fffdfa; color: #1c1a17 }
      @media (prefers-color-scheme: dark) { #${id} { background: #141312; color: #f3f0ea } }
    </style>
    <svg width="96" height="96" viewBox="0 0 32 32" role="img" aria-label="Tandro">
      <path fill="currentColor" d="M4 5.5A1.5 1.5 0 0 1 5.5 4h21A1.5 1.5 0 0 1 28 5.5V13a1 1 0 0 1-1.95.3C25.3 10.8 24 9.5 21.5 9.5h-11C8 9.5 6.7 10.8 5.95 13.3A1 1 0 0 1 4 13Z" />
      <path fill="#2bb24c" d="M11.5 4h9v23.2a.8.8 0 0 1-1.3.6L16 25.3l-3.2 2.5a.8.8 0 0 1-1.3-.6Z" />
    </svg>`,
}

export function hideSplashScreen() {
  document.getElementById(id)?.remove()
}
