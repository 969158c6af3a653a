import type { HtmlTagDescriptor } from 'vite'
import { drawLogo } from './logo.ts'

const id = 'splash-screen'

/** Part of the host page itself, so that it shows before any script runs. Touches pass through it. */
export const splashScreen: HtmlTagDescriptor = {
  tag: 'div',
  attrs: { id, role: 'img', 'aria-label': 'Tandro' },
  injectTo: 'body-prepend',
  children: `
    <style>
      #${id} { position: fixed; inset: 0; z-index: 1000; display: grid; place-items: center; pointer-events: none; background: #fffdfa; color: #1c1a17 }
      #${id} svg { width: 96px }
      @media (prefers-color-scheme: dark) { #${id} { background: #141312; color: #f3f0ea } }
    </style>
    ${drawLogo('currentColor', '#2bb24c')}`,
}

export function hideSplashScreen() {
  document.getElementById(id)?.remove()
}
