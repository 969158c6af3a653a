import { settings } from '../core/base/settings'

interface SocialWidgets {
  _e?: (() => void)[]
  ready?: (callback: () => void) => void
  widgets?: { load(element: HTMLElement): void }
}

declare global {
  /** Lays out embedded posts; until its script has come it keeps what it is asked for. */
  var twttr: SocialWidgets | undefined
}

/** What embedded social posts in articles need of the page around them. */
export function supportSocialPosts() {
  window.addEventListener('load', loadWidgets)
  window.addEventListener('message', resizePost)
}

function loadWidgets() {
  const id = 'twitter-wjs'
  if (!settings.socialWidgetsScript) return
  if (document.getElementById(id)) {
    globalThis.twttr ??= {}
    return
  }
  const script = document.createElement('script')
  script.id = id
  script.src = settings.socialWidgetsScript
  document.querySelector('script')?.before(script)

  const waiting: (() => void)[] = []
  globalThis.twttr = { _e: waiting, ready: (callback) => void waiting.push(callback) }
}

/** Post frames tell their height once they are laid out. */
function resizePost({ origin, data }: MessageEvent) {
  if (!settings.postEmbedOrigin || origin !== settings.postEmbedOrigin) return
  const { id, height } = Object(data) as { id?: unknown; height?: unknown }
  if (!id || !height) return
  const frame = document.querySelector<HTMLElement>(`[data-bluesky-id="${CSS.escape(String(id))}"]`)
  if (frame) frame.style.height = `${height}px`
}
